import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { ENTER, isMotionReduced } from '#/ui/styles/motion';

interface EntranceProps {
  /** The row's index. Each row appears a little later than the one before. */
  readonly place?: number;
  readonly children: ReactNode;
}

const STEP = 40;
/**
 * The last row that appears later than the one before. Rows further down are off screen, so they needn't wait any
 * longer.
 */
const LAST_PLACE = 8;
const WAY = 12;

/** Moves its children up into place when they appear. */
export function Entrance({ place = 0, children }: EntranceProps): ReactNode {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const delay = Math.min(place, LAST_PLACE) * STEP;
    const entrance = Animated.timing(progress, { ...ENTER, toValue: 1, delay, isInteraction: false });
    entrance.start();
    return () => entrance.stop();
  }, [place, progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [WAY, 0] });
  return (
    <Animated.View style={{ opacity: progress, transform: isMotionReduced() ? [] : [{ translateY }] }}>
      {children}
    </Animated.View>
  );
}
