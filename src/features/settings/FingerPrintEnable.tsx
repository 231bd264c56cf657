import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, openSheet, PanelContainer, ScreenView, showFailure } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { User } from '#/models/User';
import { session } from '#/network/session';
import { BrandSwitch } from '#/ui/inputs/BrandSwitch';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { BiometricActivationForm } from './BiometricActivationForm';

interface State {
  readonly fingerPrintSwitch: boolean;
}

/** Turns the login with finger or face on and off. */
export class FingerPrintEnable extends BaseScreen<object, State> {
  override state: State = { fingerPrintSwitch: false };
  private readonly username = User.getInstance().username ?? '';
  private readonly info = BiometricInfo.getInstance();

  override componentDidMount(): void {
    BiometricsUtils.isEligibleLoginWithBiometric().then(
      (fingerPrintSwitch) => this.setState({ fingerPrintSwitch }),
      // `isEligibleLoginWithBiometric` rejects if no biometric login is stored. The switch is already drawn as off, so
      // nothing has to change.
      () => undefined,
    );
  }

  private readonly change = (isOn: boolean): void => {
    if (isOn) this.askForPassword();
    else void this.deactivate();
  };

  private async deactivate(): Promise<void> {
    this.setState({ fingerPrintSwitch: false });
    try {
      await BiometricsUtils.resetBiometric();
      this.showSuccess(this.info.disableTitle);
    } catch {
      // The stored biometric login couldn't be deleted, so the customer can still use it.
      this.setState({ fingerPrintSwitch: true });
      this.showError(i18n.general.error);
    }
  }

  private askForPassword(): void {
    openSheet(BiometricActivationForm, {
      title: this.info.enableTitle ?? i18n.login.activate,
      username: this.username,
      onActivate: this.activate,
    });
  }

  private readonly activate = async (password: string): Promise<boolean> => {
    try {
      const { headers } = await Services.login(this.username, password);
      session.dismiss(headers['set-cookie']);
    } catch (error) {
      showFailure(error, 'exceptions.login');
      return false;
    }
    try {
      await BiometricsUtils.activateBiometric(this.username, password);
    } catch {
      this.showError(i18n.general.error);
      return false;
    }
    this.setState({ fingerPrintSwitch: true });
    return true;
  };

  override render(): ReactNode {
    const { fingerPrintSwitch } = this.state;
    const label = `${i18n.login.activate} ${this.info.title ?? ''}`;
    return (
      <ScreenView>
        <PanelContainer hasMargin={false} style={styles.panel}>
          <View style={styles.row}>
            <CustomText style={styles.label}>{label}</CustomText>
            <BrandSwitch accessibilityLabel={label} value={fingerPrintSwitch} onValueChange={this.change} />
          </View>
          <CustomText kind="note" quiet>
            {this.info.info}
          </CustomText>
        </PanelContainer>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { gap: 10 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 15 },
  label: { flex: 1 },
}));
