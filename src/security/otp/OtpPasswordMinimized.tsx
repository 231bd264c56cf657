import type { ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { CustomText } from '#/ui/basics/CustomText';
import { CustomTextInput } from '#/ui/inputs/CustomTextInput';
import type { SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getGeneratorName } from '#/utils/otp/getGeneratorName';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { replacePlaceholders } from '#/utils/text/masks';
import { vibrateForError } from './vibrateForError';

interface State {
  readonly pin: string;
  readonly repeated: string;
}

/**
 * Sheet on which the customer chooses the PIN that protects the phone's generators of one-time passwords. Its answer is
 * true once there is a PIN.
 */
export class OtpPasswordMinimized extends BaseComponent<SheetProps<true>, State> {
  override state: State = { pin: '', repeated: '' };

  private readonly confirm = async (): Promise<void> => {
    const { pin, repeated } = this.state;
    if (!pin) {
      this.showMistake(i18n.payCheque.validations.pleaseFillRequiredFields);
    } else if (pin.length !== System.getInstance().mivoServerConfigs.otpPasswordLength) {
      vibrateForError();
      this.showError('', i18n.otp.exceptions.short_password);
    } else if (pin !== repeated) {
      vibrateForError();
      this.showError('', i18n.otp.authenticationScreen.loginConfig.passwordAndRepeatMismatch);
    } else {
      await this.save(pin);
    }
  };

  private async save(pin: string): Promise<void> {
    try {
      await OtpUtils.setPassword(pin);
    } catch {
      this.showError();
      return;
    }
    this.props.sheet.close(true);
  }

  private renderField(name: keyof State, placeholder: string): ReactNode {
    return (
      <CustomTextInput
        value={this.state[name]}
        onChangeText={(text) => this.setState({ ...this.state, [name]: text })}
        placeholder={placeholder}
        keyboardType="numeric"
        secureTextEntry
        required
        maxLength={System.getInstance().mivoServerConfigs.otpPasswordLength}
      />
    );
  }

  override render(): ReactNode {
    const { login, loginConfig } = i18n.otp.authenticationScreen;
    return (
      <Sheet sheet={this.props.sheet} title={login.password}>
        <View style={styles.form}>
          <CustomText>{replacePlaceholders(login.description, getGeneratorName())}</CustomText>
          {this.renderField('pin', login.password)}
          {this.renderField('repeated', loginConfig.enterRepeatPassword)}
          <CustomButton
            title={i18n.general.confirm}
            backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
            onPress={() => void this.confirm()}
          />
        </View>
      </Sheet>
    );
  }
}

const styles = themedStyles(() => ({
  form: { gap: 15 },
}));
