import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { GeneralUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { isMotionReduced, useNativeDriver } from '#/ui/styles/motion';

interface HorizontalWipeAnimationProps {
  /** The text that the animation reveals. The animation runs again when the text changes. */
  readonly text: string;
  readonly backgroundColor?: string;
  readonly children: ReactNode;
}

/** Reveals a line of text from its beginning to its end. */
export function HorizontalWipeAnimation({
  text,
  backgroundColor = Colors.panelBackgroundColor,
  children,
}: HorizontalWipeAnimationProps): ReactNode {
  const [progress] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);

  useEffect(() => {
    progress.setValue(0);
    const slide = Animated.timing(progress, {
      toValue: 1,
      duration: 1000,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver,
      isInteraction: false,
    });
    if (text) slide.start();
    return () => slide.stop();
  }, [text, progress]);

  const distance = GeneralUtils.isRtl() ? -width : width;
  const motion = isMotionReduced()
    ? { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) }
    : {
        transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [0, distance] }) }],
      };
  return (
    <View style={styles.window} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {children}
      <Animated.View aria-hidden style={[styles.cover, { backgroundColor }, motion]} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
