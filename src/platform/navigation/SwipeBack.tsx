import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, PanResponder, Platform, StyleSheet } from 'react-native';
import { pressBack } from './backButton';
import { isRTL } from './direction';
import { isEdgeSwipe } from './edgeSwipe';
import { phoneWidth } from './phoneWidth';
import { getState, openPages, update } from './store';

interface SwipeBackProps {
  readonly pageKey: string;
  readonly enabled: boolean;
  readonly children: ReactNode;
}

const QUICK = 0.5;

/**
 * Only on iOS: a swipe from the starting edge moves the page with the finger. At its end it acts like the back button,
 * so the screen's own back listeners apply. If the screen stays open, it slides back into place.
 */
export function SwipeBack({ pageKey, enabled, children }: SwipeBackProps): ReactNode {
  const [offset] = useState(() => new Animated.Value(0));

  const { handlers, letGo } = useMemo(() => {
    const settle = (toValue: number, then: () => void) =>
      Animated.timing(offset, { toValue, duration: 200, useNativeDriver: true, isInteraction: false }).start(
        ({ finished }) => finished && then(),
      );
    const letGo = () => settle(0, () => void update({ pulled: undefined }));
    const side = () => (isRTL() ? -1 : 1);
    const { panHandlers: handlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, move) => isEdgeSwipe(isRTL() ? 'right' : 'left', move),
      onPanResponderGrant: () => void update({ pulled: pageKey }),
      // Called after the grant if the finger is already scrolling a list, which keeps the touch.
      onPanResponderReject: () => void update({ pulled: undefined }),
      onPanResponderMove: (_, { dx }) => offset.setValue(side() * Math.max(0, dx * side())),
      onPanResponderRelease: (_, { dx, vx }) => {
        const isFar = dx * side() > phoneWidth() / 3 || vx * side() > QUICK;
        if (!isFar) return letGo();
        settle(side() * phoneWidth(), () => {
          pressBack();
          if (openPages().some(({ key }) => key === pageKey)) letGo();
        });
      },
      onPanResponderTerminate: letGo,
    });
    return { handlers, letGo };
  }, [offset, pageKey]);

  // If another page opens during a swipe, this one doesn't learn when the finger is lifted.
  useLayoutEffect(() => {
    if (!enabled && getState().pulled === pageKey) letGo();
  }, [enabled, letGo, pageKey]);

  return (
    <Animated.View
      {...(enabled && Platform.OS === 'ios' ? handlers : undefined)}
      pointerEvents="box-none"
      style={[styles.fill, { transform: [{ translateX: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
