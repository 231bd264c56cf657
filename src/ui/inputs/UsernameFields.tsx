import { useRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';

export interface Usernames {
  readonly currentUsername: string;
  readonly newUsername: string;
}

/** Returns both names without the blank that keyboards add after a completed word. */
export const readUsernames = ({ currentUsername, newUsername }: Usernames): Usernames => ({
  currentUsername: currentUsername.trim(),
  newUsername: newUsername.trim(),
});

interface UsernameFieldsProps extends Usernames {
  readonly onChange: (names: Usernames) => void;
  readonly maxLength?: number;
}

const NAME: CustomTextInputProps = {
  icon: Icons.user,
  required: true,
  autoCapitalize: 'none',
  autoCorrect: false,
};

/** Fields for the current user name and the new one. */
export function UsernameFields({
  currentUsername,
  newUsername,
  onChange,
  maxLength,
}: UsernameFieldsProps): ReactNode {
  const newName = useRef<CustomTextInput>(null);
  return (
    <>
      <CustomTextInput
        {...NAME}
        maxLength={maxLength}
        value={currentUsername}
        onChangeText={(text) => onChange({ currentUsername: text, newUsername })}
        placeholder={i18n.login.oldUsername}
        testID={AccessibilityLabels.CURRENT_USERNAME}
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => newName.current?.focus()}
      />
      <CustomTextInput
        {...NAME}
        ref={newName}
        maxLength={maxLength}
        value={newUsername}
        onChangeText={(text) => onChange({ currentUsername, newUsername: text })}
        placeholder={i18n.login.newUsername}
        testID={AccessibilityLabels.NEW_USERNAME}
      />
    </>
  );
}
