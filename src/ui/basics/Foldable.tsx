import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '../styles/motion';

interface Props {
  readonly isOpen: boolean;
  readonly children: ReactNode;
}

/**
 * Slides its content open and shut. While shut, the content isn't rendered, so neither touches nor keys nor screen
 * readers reach it.
 */
export function Foldable({ isOpen, children }: Props): ReactNode {
  const [progress] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const [isDrawn, setDrawn] = useState(isOpen);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const toValue = isOpen ? 1 : 0;
    const settle = () => setDrawn(isOpen);
    if (isMotionReduced()) {
      progress.setValue(toValue);
      settle();
      return undefined;
    }
    // The native driver can't animate a height.
    const motion = Animated.spring(progress, { toValue, overshootClamping: true, useNativeDriver: false });
    motion.start(({ finished }) => finished && settle());
    return () => motion.stop();
  }, [isOpen, progress]);

  if (!isOpen && !isDrawn) return null;
  return (
    <Animated.View
      aria-hidden={!isOpen}
      style={[
        styles.window,
        !isOpen && styles.leaving,
        { opacity: progress, height: progress.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) },
      ]}
    >
      <View style={styles.content} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  leaving: { pointerEvents: 'none' },
  content: { position: 'absolute', top: 0, start: 0, end: 0 },
});
