import { useContext, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { System } from '#/app/System';

export interface SafeAreaViewContainerProps {
  topStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  bottomStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

export function SafeAreaViewContainer({
  topStyle,
  containerStyle,
  bottomStyle,
  testID,
  children,
}: SafeAreaViewContainerProps): ReactNode {
  const insets = useContext(SafeAreaInsetsContext);
  const top = insets?.top ?? 0;
  const bottom = insets?.bottom ?? 0;
  recordHeights(top, bottom);
  return (
    <View testID={testID} style={[styles.fill, containerStyle]} pointerEvents="box-none">
      <View style={[topStyle, { height: top }]} />
      <View style={styles.fill} pointerEvents="box-none">
        {children}
      </View>
      <View style={[bottomStyle, { height: bottom }]} />
    </View>
  );
}

/**
 * Stores the heights of the safe areas for layout calculations elsewhere. Called before the children render; the first
 * height other than 0 is kept.
 */
function recordHeights(top: number, bottom: number): void {
  const { displaySize } = System.getInstance().themeConfig;
  displaySize.topAreaHeight ||= top;
  displaySize.bottomAreaHeight ||= bottom;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
