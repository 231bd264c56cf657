import { type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { isMotionReduced, useNativeDriver } from '../styles/motion';

const WINDOW = 200;
const SWEEP = { duration: 750, easing: Easing.inOut(Easing.ease), useNativeDriver, isInteraction: false };

export interface ScannerOverlayProps {
  /** A square frame, for QR codes; barcodes have a wide one. */
  readonly isSquare: boolean;
  /** Tells the customer what to hold in front of the camera; by default "a code". */
  readonly hint?: string;
  readonly onClose: () => void;
}

/** Covers the camera's picture with a dark mask that leaves a frame free, a moving line, a hint and a close button. */
export function ScannerOverlay({
  isSquare,
  hint = i18n.messages.barcodeInfo,
  onClose,
}: ScannerOverlayProps): ReactNode {
  const insets = useContext(SafeAreaInsetsContext);
  const width = isSquare ? WINDOW : Constants.screenWidth - 50;
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay]}>
      <View style={styles.mask} />
      <View style={styles.band}>
        <View style={styles.mask} />
        <View style={[styles.window, { width }, !isSquare && styles.frame]}>
          {isSquare && CORNERS.map((corner, index) => <View key={index} style={[styles.corner, corner]} />)}
          <ScanLine width={0.8 * width} />
        </View>
        <View style={styles.mask} />
      </View>
      <View style={styles.mask} />
      <CustomText fontWeight="bold" style={styles.hint}>
        {hint}
      </CustomText>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={i18n.general.close}
        hitSlop={50}
        onPress={onClose}
        style={[styles.close, { top: 20 + (insets?.top ?? 0) }]}
      >
        <Icon icon={Icons.generalMedium.close} size={Constants.topBarIconSize()} color="#FFFFFF" />
      </Pressable>
    </View>
  );
}

function ScanLine({ width }: { width: number }): ReactNode {
  const [translateY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return undefined;
    translateY.setValue(-50);
    const sweep = Animated.loop(
      Animated.sequence([
        Animated.timing(translateY, { toValue: 50, ...SWEEP }),
        Animated.timing(translateY, { toValue: -50, ...SWEEP }),
      ]),
    );
    sweep.start();
    return () => sweep.stop();
  }, [translateY]);
  return <Animated.View style={[styles.line, { width, transform: [{ translateY }] }]} />;
}

/** The corner marks extend a little beyond the frame. */
const EDGE = -3;
const STROKE = 6;
const CORNERS = [
  { top: EDGE, start: EDGE, borderTopWidth: STROKE, borderStartWidth: STROKE },
  { top: EDGE, end: EDGE, borderTopWidth: STROKE, borderEndWidth: STROKE },
  { bottom: EDGE, start: EDGE, borderBottomWidth: STROKE, borderStartWidth: STROKE },
  { bottom: EDGE, end: EDGE, borderBottomWidth: STROKE, borderEndWidth: STROKE },
];

const styles = StyleSheet.create({
  overlay: { overflow: 'hidden' },
  mask: { flex: 1, backgroundColor: '#000000dd' },
  // Above the dark mask, into which the corner marks extend.
  band: { height: WINDOW, flexDirection: 'row', zIndex: 1 },
  window: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  frame: { borderWidth: 2, borderColor: '#FFFFFF' },
  corner: { position: 'absolute', width: 30, height: 30, borderColor: '#FFFFFF' },
  line: { height: 4, borderRadius: 2, backgroundColor: '#F39710AA' },
  hint: { position: 'absolute', start: 30, end: 30, bottom: '10%', textAlign: 'center', color: '#FFFFFF' },
  close: { position: 'absolute', end: 20 },
});
