import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomText, CustomTextInput } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { PasswordHints, UsernameHints } from '#/ui/basics/FormHints';
import { PasswordFields, type Passwords } from '#/ui/inputs/PasswordFields';

interface NewUsernameProps {
  /** The user name that the bank has on record. It can't be changed here. */
  readonly known?: string;
  readonly username: string;
  readonly onChange: (username: string) => void;
  readonly placeholder?: string;
  readonly isNumeric?: boolean;
}

/** The name under which the customer will log in. */
export function NewUsername({
  known,
  username,
  onChange,
  placeholder,
  isNumeric,
}: NewUsernameProps): ReactNode {
  const { username: label } = i18n.login;
  if (known) return <CustomText fontWeight="bold">{`${label} : ${known}`}</CustomText>;
  return (
    <>
      <CustomText fontWeight="bold">{label}</CustomText>
      <UsernameHints isNumeric={isNumeric} />
      <CustomTextInput
        value={username}
        onChangeText={onChange}
        placeholder={placeholder ?? label}
        testID={AccessibilityLabels.NEW_USERNAME}
        required
        icon={Icons.user}
        autoComplete="username"
        autoCapitalize="none"
      />
    </>
  );
}

interface NewPasswordProps {
  readonly passwords: Passwords;
  readonly onChange: (passwords: Passwords) => void;
  readonly labels: Passwords;
  /** The shortest password that the bank accepts for this channel. */
  readonly minLength?: number;
  readonly isNumeric?: boolean;
}

export function NewPassword({
  passwords,
  onChange,
  labels,
  minLength,
  isNumeric,
}: NewPasswordProps): ReactNode {
  return (
    <>
      <CustomText fontWeight="bold">{i18n.login.password}</CustomText>
      <PasswordHints minLength={minLength} isNumeric={isNumeric} />
      <PasswordFields
        passwords={passwords}
        onChange={(change) => onChange({ ...passwords, ...change })}
        labels={labels}
        asksOldPassword={false}
        withPasswordStrengthBar={!isNumeric}
        isNumeric={isNumeric}
      />
    </>
  );
}
