import type { Animated } from 'react-native';
import { isMotionReduced } from '#/ui/styles/motion';

const WAY = 20;

/**
 * Lets the logo take a text's place in the top row while the page is scrolled so far. One goes before the other comes:
 * whoever stops on the way doesn't find both in one place.
 */
export function turnOver(scrolled: Animated.Value, distance: number) {
  const middle = distance / 2;
  const follow = (inputRange: number[], outputRange: number[]) =>
    scrolled.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const part = (range: number[], opacities: number[], places: number[]) => ({
    opacity: follow(range, opacities),
    transform: isMotionReduced() ? undefined : [{ translateY: follow(range, places) }],
  });
  return {
    leaving: part([0, middle], [1, 0], [0, WAY]),
    coming: part([middle, distance], [0, 1], [-WAY, 0]),
  };
}
