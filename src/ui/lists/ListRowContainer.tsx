import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';

export interface ListRowContainerProps {
  readonly touchable?: boolean;
  /** Draws a frame that marks the chosen row. */
  readonly active?: boolean;
  readonly onPress?: () => void;
  readonly children?: ReactNode;
}

/** The frame of a row, for lists with gaps between the rows. */
export function ListRowContainer({
  touchable = true,
  active = false,
  onPress,
  children,
}: ListRowContainerProps): ReactNode {
  const frame = [styles.row, active && styles.active];
  if (!touchable) return <View style={frame}>{children}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: active }}
      aria-pressed={active || undefined}
      onPress={() => onPress?.()}
      style={({ pressed }) => [frame, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  row: {
    minHeight: 50,
    marginBottom: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: Colors.transparent,
    borderRadius: Constants.rowItemRadius,
    backgroundColor: Colors.panelBackgroundColor,
  },
  active: { borderColor: CustomerColors.primary },
  pressed: { opacity: 0.9 },
}));
