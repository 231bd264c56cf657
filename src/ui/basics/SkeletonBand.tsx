import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isMotionReduced, useNativeDriver } from '../styles/motion';

export interface SkeletonBandProps {
  /** Where the moving band of light starts and ends, in points to the right of its normal position. */
  readonly from: number;
  readonly to: number;
  readonly duration: number;
  readonly style: object;
}

export function SkeletonBand({ from, to, duration, style }: SkeletonBandProps): ReactNode {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver,
        isInteraction: false,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [progress, duration]);
  const motion = isMotionReduced()
    ? { opacity: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] }) }
    : {
        transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
      };
  return <Animated.View style={[style, motion]} />;
}
