import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { TearLine } from './TearLine';

/** iPhones draw dashes as one line around the whole view. If it has no height inside, the way back fills the gaps. */
test('the perforated line of a receipt has gaps on iPhones too', () => {
  render(<TearLine />);
  const dashed = screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten<ViewStyle>(props.style))
    .filter((style) => style?.borderStyle === 'dashed');
  expect(dashed).toHaveLength(1);
  expect(dashed[0]?.height).toBeGreaterThan(2 * Number(dashed[0]?.borderWidth));
});
