import { useRef, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import { CustomTextInput } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

interface PasswordFieldProps {
  readonly ref?: Ref<CustomTextInput>;
  readonly password: string;
  readonly placeholder: string;
  /** True for a one-time password. The phone then suggests the code from the last message, not the stored password. */
  readonly isOneTime: boolean;
  readonly required?: boolean;
  readonly onChange: (password: string) => void;
  readonly onSubmit: () => void;
}

export const PasswordField = ({
  password,
  isOneTime,
  onChange,
  onSubmit,
  ...rest
}: PasswordFieldProps): ReactNode => (
  <CustomTextInput
    {...rest}
    value={password}
    onChangeText={onChange}
    icon={Icons.lock}
    testID={AccessibilityLabels.LOGIN_FORM_PASSWORD}
    allowSecureCharacters
    secureTextEntry
    showSecureCharacter
    autoComplete={isOneTime ? 'one-time-code' : 'current-password'}
    returnKeyType="done"
    onSubmitEditing={onSubmit}
  />
);

export interface Inputs {
  readonly username: string;
  readonly password: string;
}

/** What a login can do with the step that shows these fields. */
export interface CredentialsHandle {
  clearPassword(): void;
}

interface CredentialFieldsProps {
  readonly inputs: Inputs;
  readonly placeholders: Inputs;
  readonly isOneTime: boolean;
  readonly onChange: (change: Partial<Inputs>) => void;
  readonly onSubmit: () => void;
}

/** The fields for user name and password in every layout. */
export function CredentialFields(props: CredentialFieldsProps): ReactNode {
  const { inputs, placeholders, isOneTime, onChange, onSubmit } = props;
  const passwordInput = useRef<CustomTextInput>(null);
  return (
    <View style={styles.fields}>
      <CustomTextInput
        value={inputs.username}
        onChangeText={(username) => onChange({ username })}
        icon={Icons.user}
        placeholder={placeholders.username}
        testID={AccessibilityLabels.LOGIN_FORM_USERNAME}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <PasswordField
        ref={passwordInput}
        password={inputs.password}
        placeholder={placeholders.password}
        isOneTime={isOneTime}
        onChange={(password) => onChange({ password })}
        onSubmit={onSubmit}
      />
    </View>
  );
}

const styles = themedStyles(() => ({ fields: { gap: 10 } }));
