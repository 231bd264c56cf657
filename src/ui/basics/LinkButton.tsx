import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { CustomText } from './CustomText';
import { ForwardIcon } from './ForwardIcon';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

interface LinkButtonProps {
  readonly title?: string;
  readonly icon?: string;
  /** What screen readers say, for an icon without a title. */
  readonly accessibilityLabel?: string;
  /** Shows an arrow after the title, which means that a press opens something else. */
  readonly leadsOn?: boolean;
  readonly isDanger?: boolean;
  readonly disabled?: boolean;
  readonly testID?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly onPress: () => void;
}

/** A button without a frame, with text and icon, for an action on the thing beside it. */
export function LinkButton({
  title,
  icon,
  accessibilityLabel = title,
  leadsOn = false,
  isDanger = false,
  disabled = false,
  testID,
  style,
  onPress,
}: LinkButtonProps): ReactNode {
  const shade = isDanger ? Tones.wrongText : CustomerColors.primaryShade;
  const color = disabled ? Tones.quiet : shade;
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      disabled={disabled}
      testID={testID}
      onPress={() => onPress()}
      style={[styles.button, !title && styles.alone, style]}
    >
      {icon && <Icon icon={icon} size={20} color={color} />}
      {title && (
        <CustomText kind="note" fontWeight="bold" style={[styles.title, { color }]}>
          {title}
        </CustomText>
      )}
      {leadsOn && <ForwardIcon size={14} color={color} />}
    </Touchable>
  );
}

const styles = themedStyles(() => ({
  button: {
    flexShrink: 1,
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  alone: { justifyContent: 'center' },
  title: { flexShrink: 1 },
}));
