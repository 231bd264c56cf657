import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '#/theme/Icons';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';

export interface Passwords {
  readonly oldPassword: string;
  readonly newPassword: string;
  readonly repNewPassword: string;
}

export const NO_PASSWORDS: Passwords = { oldPassword: '', newPassword: '', repNewPassword: '' };

interface PasswordFieldsProps {
  readonly passwords: Passwords;
  readonly onChange: (change: Partial<Passwords>) => void;
  /** The label of each field. */
  readonly labels: Passwords;
  readonly withPasswordStrengthBar?: boolean;
  /** The passwords consist of digits only. */
  readonly isNumeric?: boolean;
  /** False when the phone has the current password stored. */
  readonly asksOldPassword?: boolean;
  /** One test ID for all three fields; when absent, each has its own. */
  readonly testID?: string;
}

const PASSWORD: CustomTextInputProps = {
  icon: Icons.lock,
  required: true,
  secureTextEntry: true,
  showSecureCharacter: true,
  allowSecureCharacters: true,
};
const LEADS_ON: CustomTextInputProps = { returnKeyType: 'next', blurOnSubmit: false };

/** Fields for the current password and, twice, for the new one. */
export function PasswordFields({
  passwords,
  onChange,
  labels,
  withPasswordStrengthBar = false,
  isNumeric = false,
  asksOldPassword = true,
  testID,
}: PasswordFieldsProps): ReactNode {
  const field: CustomTextInputProps = isNumeric ? { ...PASSWORD, keyboardType: 'numeric' } : PASSWORD;
  const newPassword = useRef<CustomTextInput>(null);
  const repNewPassword = useRef<CustomTextInput>(null);
  return (
    <View style={styles.fields}>
      {asksOldPassword && (
        <CustomTextInput
          {...field}
          {...LEADS_ON}
          value={passwords.oldPassword}
          onChangeText={(text) => onChange({ oldPassword: text })}
          placeholder={labels.oldPassword}
          testID={testID ?? AccessibilityLabels.CURRENT_PASSWORD}
          autoComplete="current-password"
          onSubmitEditing={() => newPassword.current?.focus()}
        />
      )}
      <CustomTextInput
        {...field}
        {...LEADS_ON}
        ref={newPassword}
        value={passwords.newPassword}
        onChangeText={(text) => onChange({ newPassword: text })}
        placeholder={labels.newPassword}
        testID={testID ?? AccessibilityLabels.NEW_PASSWORD}
        withPasswordStrengthBar={withPasswordStrengthBar}
        autoComplete="new-password"
        onSubmitEditing={() => repNewPassword.current?.focus()}
      />
      <CustomTextInput
        {...field}
        ref={repNewPassword}
        value={passwords.repNewPassword}
        onChangeText={(text) => onChange({ repNewPassword: text })}
        placeholder={labels.repNewPassword}
        testID={testID ?? AccessibilityLabels.REPEAT_NEW_PASSWORD}
        autoComplete="new-password"
      />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 15 } });
