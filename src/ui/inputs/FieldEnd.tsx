import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { FieldButton, type FieldButtonRecord } from './FieldButton';
import { Unpictured } from './Unpictured';

export interface FieldEndOptions {
  postfix?: string;
  buttons?: readonly FieldButtonRecord[];
  clearButton?: boolean;
  onClearButtonPress?: () => void;
  secureTextEntry?: boolean;
  showSecureCharacter?: boolean;
  withPasswordStrengthBar?: boolean;
  /** Makes the whole text area a button, so that the text is never focused: for pickers. */
  onPress?: () => void;
  /** Shown at the end of the frame, before `buttons`. */
  end?: ReactNode;
}

interface FieldEndProps extends FieldEndOptions {
  readonly isEmpty: boolean;
  readonly isDisabled: boolean;
  readonly isHidden: boolean;
  readonly onToggleHidden: () => void;
}

/** What follows the text of a field: its unit and its buttons. */
export function FieldEnd({
  postfix,
  buttons = [],
  clearButton = false,
  onClearButtonPress,
  secureTextEntry,
  showSecureCharacter = false,
  withPasswordStrengthBar = false,
  onPress,
  end,
  isEmpty,
  isDisabled,
  isHidden,
  onToggleHidden,
}: FieldEndProps): ReactNode {
  return (
    <>
      {postfix ? (
        <CustomText kind="note" quiet style={styles.postfix}>
          {postfix}
        </CustomText>
      ) : null}
      {clearButton && !isEmpty && !withPasswordStrengthBar && (
        <FieldButton
          icon={Icons.clear}
          iconSize={15}
          color={Tones.quiet}
          accessibilityLabel={i18n.general.clear}
          onPress={onClearButtonPress}
        />
      )}
      {secureTextEntry && !isHidden && <Unpictured />}
      {secureTextEntry && showSecureCharacter && (
        <FieldButton
          icon={isHidden ? Icons.eye : Icons.underlinedEye}
          color={Tones.quiet}
          accessibilityLabel={isHidden ? i18n.general.showPassword : i18n.general.hidePassword}
          onPress={onToggleHidden}
        />
      )}
      {end}
      {buttons.map((button, index) => (
        <FieldButton key={index} {...button} isEcho={Boolean(onPress) && button.onPress === onPress} />
      ))}
      {isDisabled && buttons.length === 0 && <Icon icon={Icons.lock} size={18} color={Colors.textDark2} />}
    </>
  );
}

const styles = themedStyles(() => ({ postfix: { marginStart: 10 } }));
