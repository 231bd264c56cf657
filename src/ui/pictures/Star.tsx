import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface StarProps {
  /** Distance from the centre to a point of the star. */
  radius: number;
  color: string;
}

/** The eight-point star in the app's pictures: two squares, one turned by 45 degrees. */
export function Star({ radius, color }: StarProps): ReactNode {
  const side = radius * Math.SQRT2;
  const square = {
    width: side,
    height: side,
    top: radius - side / 2,
    start: radius - side / 2,
    backgroundColor: color,
  };
  return (
    <View style={{ width: radius * 2, height: radius * 2 }}>
      <View style={[styles.square, square]} />
      <View style={[styles.square, styles.turned, square]} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { position: 'absolute' },
  turned: { transform: [{ rotate: '45deg' }] },
});
