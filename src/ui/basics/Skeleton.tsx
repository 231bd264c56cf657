import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDark } from '#/theme/displaySetting';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { gradient } from '../styles/gradient';
import { SkeletonBand } from './SkeletonBand';

const SWEEP = 1200;

export interface SkeletonProps {
  width?: number;
  /** How far the light band travels, in points. Without it, across the whole parent. */
  transformX?: number;
  /**
   * Colour of the light band ("#rrggbb"). If the band also passes over gaps between the placeholder shapes, pass the
   * colour of the background there.
   */
  color?: string;
}

/** A light band that sweeps over the placeholder shapes beside it while they stand in for data. */
export function Skeleton({ width = 150, transformX, color }: SkeletonProps): ReactNode {
  const [distance, setDistance] = useState(transformX ?? 0);
  const direction = GeneralUtils.isRtl() ? -1 : 1;
  const light = isDark() && !color ? '#FFFFFF1A' : `${color ?? '#FFFFFF'}CC`;
  const clear = `${color ?? '#FFFFFF'}00`;
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={styles.window}
      onLayout={
        transformX === undefined ? ({ nativeEvent }) => setDistance(nativeEvent.layout.width) : undefined
      }
    >
      <SkeletonBand
        from={-width * direction}
        to={distance * direction}
        duration={SWEEP}
        style={[styles.band, { width }, gradient(`linear-gradient(90deg, ${clear}, ${light}, ${clear})`)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 999 },
  band: { position: 'absolute', top: 0, bottom: 0, start: 0 },
});
