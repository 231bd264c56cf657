import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { afterInteractions } from '#/platform/appLife';
import { BaseComponent, closeModal } from '#/ui/base/BaseComponent';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomText } from '#/ui/basics/CustomText';
import { CustomTextInput } from '#/ui/inputs/CustomTextInput';
import { Loader } from '#/ui/basics/Loader';
import { openSheet, type SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import { themedStyles } from '#/ui/styles/themedStyles';
import { BiometricInfo } from '#/utils/customer/BiometricInfo';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { KeyStoreUtils } from '#/utils/customer/KeyStoreUtils';
import { findPinProblem } from '#/utils/otp/findPinProblem';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { OtpActivationOfferView } from './OtpActivationOfferView';
import { OtpItem } from './OtpItem';
import { OtpPasswordMinimized } from './OtpPasswordMinimized';
import { VerificationCodeContent } from './VerificationCodeContent';

const { OTP } = AppConstants.APP_TYPE;
const { OTP_LOGIN_PASSWORD } = AppConstants.KEY_STORE_ITEMS;

/** `locked`: waits for the generator's PIN. `inactive`: this phone has no such generator. */
export type GeneratorStatus = 'loading' | 'locked' | 'open' | 'inactive';

export interface OtpGeneratorProps {
  readonly type: 'MODERN_FIRST_PASSWORD' | 'CARD_SECOND_PASSWORD';
  readonly unlockText: string;
  readonly inactiveText: string;
  readonly hint: string;
  /** False: works on unseen, because its status decides what else is offered. */
  readonly visible?: boolean;
  readonly suggestActivation?: boolean;
  readonly onStatus: (status: GeneratorStatus) => void;
  /** Each new code; `isUsed`: the bank would refuse it, the next one will come soon. */
  readonly onCode: (code: string, isUsed: boolean) => void;
}

interface State {
  readonly status: GeneratorStatus;
  readonly pin: string;
  readonly hasBiometrics: boolean;
  readonly isOfSomebodyElse: boolean;
  readonly otpGenerationPeriod: number;
  readonly isUsed: boolean;
}

interface ActivationSheetProps extends SheetProps {
  readonly type: OtpGeneratorProps['type'];
  /** The sheet waits for it. */
  readonly onSuccess: () => Promise<void>;
}

function ActivationSheet({ sheet, type, onSuccess }: ActivationSheetProps): ReactNode {
  const [isBusy, setBusy] = useState(false);
  const finish = async (): Promise<void> => {
    setBusy(true);
    await onSuccess();
    sheet.close();
  };
  return (
    <Sheet sheet={sheet} title={i18n.otp.types[type]} loading={isBusy}>
      <VerificationCodeContent
        type={type}
        parentRef={{
          showLoading: () => setBusy(true),
          hideLoading: () => setBusy(false),
          close: sheet.dismiss,
        }}
        isSelfActivation
        needConfirmButton
        onSuccessful={() => void finish()}
      />
    </Sheet>
  );
}

/** One of the phone's generators inside a form: unlocks it, shows its codes, or helps to activate it. */
export class OtpGenerator extends BaseComponent<OtpGeneratorProps, State> {
  override state: State = {
    status: 'loading',
    pin: '',
    hasBiometrics: false,
    isOfSomebodyElse: false,
    otpGenerationPeriod: 0,
    isUsed: false,
  };
  private isUnlocked = false;

  override componentDidMount(): void {
    void this.load();
  }

  private enter(status: GeneratorStatus, rest: Partial<State> = {}): void {
    if (this.isClosed) return;
    this.setState({ ...this.state, ...rest, status });
    this.props.onStatus(status);
  }

  private async load(): Promise<void> {
    const { type } = this.props;
    this.enter('loading');
    // The sheet around the form is still opening.
    await new Promise<void>((resolve) => void afterInteractions(resolve));
    try {
      if (await OtpUtils.isOfSomebodyElse(type)) {
        this.enter('inactive', { isOfSomebodyElse: true });
        return;
      }
      const { otpGenerationPeriod } = await OtpUtils.getOtpConfig(type);
      // A phone restored from a backup knows of its generator, but not the seed.
      await OtpUtils.getNewOtp(type);
      if (!this.isUnlocked && !OtpUtils.noNeedToAuthenticate()) {
        const hasBiometrics = await BiometricsUtils.isEligibleLoginWithBiometric(OTP).catch(() => false);
        this.enter('locked', { hasBiometrics, pin: '' });
        return;
      }
      const isUsed =
        type === 'MODERN_FIRST_PASSWORD' &&
        (await OtpUtils.isLastOtpUsageLessThanOtpPeriod().catch(() => false));
      this.enter('open', { otpGenerationPeriod, isUsed });
    } catch {
      this.enter('inactive');
    }
  }

  private unlock(): void {
    this.isUnlocked = true;
    this.setState({ pin: '' });
    void this.load();
  }

  private readonly checkPin = async (): Promise<void> => {
    const { pin } = this.state;
    if (!pin) return;
    const stored = await KeyStoreUtils.get(OTP_LOGIN_PASSWORD).catch(() => '');
    if (!stored) {
      this.enter('inactive');
      return;
    }
    const problem = await findPinProblem(pin, i18n.paymentScreen.invalidOtpLoginPassword);
    if (problem) this.showError('', problem);
    else this.unlock();
  };

  private readonly checkBiometrics = (): void =>
    void BiometricsUtils.getBiometricData(OTP).then(
      () => this.unlock(),
      // The prompt has told the customer; the PIN still opens the generator.
      () => undefined,
    );

  private readonly activate = async (): Promise<void> => {
    // The bank must know whose phone it is: before login the generator has its own way in.
    if (!OtpUtils.noNeedToAuthenticate()) {
      closeModal();
      System.getInstance().screenScope?.navigateToOtpLoginScreen();
      return;
    }
    const hasPin = Boolean(await KeyStoreUtils.get(OTP_LOGIN_PASSWORD).catch(() => ''));
    if (hasPin || (await openSheet(OtpPasswordMinimized).answer)) {
      openSheet(ActivationSheet, { type: this.props.type, onSuccess: () => this.load() });
    }
  };

  private readonly takeCode = (code: string, isUsed: boolean): void => {
    this.setState({ isUsed });
    this.props.onCode(code, isUsed);
  };

  private renderLock(): ReactNode {
    const { pin, hasBiometrics } = this.state;
    const { icon, title } = BiometricInfo.getInstance();
    return (
      <>
        <CustomText kind="caption" quiet>
          {this.props.unlockText}
        </CustomText>
        <View style={styles.row}>
          <CustomTextInput
            value={pin}
            onChangeText={(text) => this.setState({ pin: text })}
            placeholder={i18n.paymentScreen.otpLoginPassword}
            keyboardType="numeric"
            secureTextEntry
            maxLength={15}
            backgroundStyles={styles.fill}
            buttons={
              hasBiometrics ? [{ icon, accessibilityLabel: title, onPress: this.checkBiometrics }] : undefined
            }
            onSubmitEditing={() => void this.checkPin()}
          />
          <CustomButton title={i18n.general.confirm} onPress={() => void this.checkPin()} />
        </View>
      </>
    );
  }

  private renderCode(): ReactNode {
    const { type, hint } = this.props;
    const { otpGenerationPeriod, isUsed } = this.state;
    return (
      <View style={styles.row}>
        <CustomText kind="caption" quiet style={styles.fill}>
          {isUsed ? i18n.modernFirstOtp.pleaseWaitForNewOtp : hint}
        </CustomText>
        <View style={styles.code}>
          <OtpItem
            briefMode
            otpType={type}
            otpGenerationPeriod={otpGenerationPeriod}
            otpUsageLessThanPeriod={isUsed}
            otpFontSize={16}
            onOtpUpdate={this.takeCode}
          />
        </View>
      </View>
    );
  }

  override render(): ReactNode {
    const { visible = true, suggestActivation = true, inactiveText } = this.props;
    const { status, isOfSomebodyElse } = this.state;
    if (!visible) return null;
    if (status === 'loading') return <Loader loading width={60} height={20} />;
    if (status === 'locked') return <View style={styles.lock}>{this.renderLock()}</View>;
    if (status === 'open') return this.renderCode();
    // Another one would take the place of his, behind a PIN that he knows.
    if (isOfSomebodyElse || !suggestActivation) return null;
    return <OtpActivationOfferView text={inactiveText} onPress={() => void this.activate()} />;
  }
}

const styles = themedStyles(() => ({
  lock: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  code: { width: 80 },
}));
