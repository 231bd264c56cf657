import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { CustomButton } from '#/ui/CustomButton';
import { CustomButtonStyles } from '#/ui/CustomButtonStyles';
import { CustomText } from '#/ui/CustomText';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { themedStyles } from '#/ui/themedStyles';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';

interface UserPassStepProps {
  readonly onSubmit: (username: string, password: string, loginType: string) => void;
}

export function UserPassStep({ onSubmit }: UserPassStepProps): ReactNode {
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const passwordInput = useRef<CustomTextInput>(null);
  const submit = () => onSubmit(username, password, AppConstants.LOGIN_TYPES.USERNAME_PASSWORD);

  return (
    <View style={styles.step}>
      <CustomText fontWeight="bold" style={styles.title}>
        {i18n.login2.loginToAccount}
      </CustomText>
      <CustomTextInput
        value={username}
        onChangeText={setUsername}
        icon={Icons.user}
        placeholder={i18n.login2.username}
        accessibilityLabel={AccessibilityLabels.LOGIN_FORM_USERNAME}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <CustomTextInput
        ref={passwordInput}
        value={password}
        onChangeText={setPassword}
        icon={Icons.lock}
        placeholder={i18n.login2.password}
        accessibilityLabel={AccessibilityLabels.LOGIN_FORM_PASSWORD}
        allowSecureCharacters
        secureTextEntry
        showSecureCharacter
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={submit}
      />
      <CustomButton
        title={i18n.login2.signIn}
        accessibilityLabel={AccessibilityLabels.CONFIRM_BUTTON}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={submit}
      />
    </View>
  );
}

const styles = themedStyles(() => ({
  step: { gap: 15 },
  title: { fontSize: 18, lineHeight: 28, textAlign: 'center' },
}));
