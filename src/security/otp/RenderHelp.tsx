import { Component, createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { CustomText } from '#/ui/basics/CustomText';
import { themedStyles } from '#/ui/styles/themedStyles';
import { replacePlaceholders } from '#/utils/text/masks';
import { CountDownTimer } from '#/ui/basics/CountDownTimer';

export interface RenderHelpProps {
  /** True if the customer requested the activation code in the app; false if he scanned a QR code. */
  readonly selfActivation?: boolean;
  readonly isLinkActivationMethod?: boolean;
  readonly onTryAgainPress: () => void;
}

/** Tells the customer what to do if no SMS with the activation code arrives. */
export class RenderHelp extends Component<RenderHelpProps, { readonly showTimer: boolean }> {
  override state = { showTimer: true };
  private readonly timer = createRef<CountDownTimer>();

  override componentDidMount(): void {
    this.timer.current?.start();
  }

  private readonly tryAgain = (): void => {
    this.setState({ showTimer: true }, () => this.timer.current?.start());
    this.props.onTryAgainPress();
  };

  private renderLinkHelp(): ReactNode {
    if (this.state.showTimer) {
      return (
        <CountDownTimer
          ref={this.timer}
          seconds={System.getInstance().mivoServerConfigs.ticket.timeout}
          fontSize={16}
          onFinish={() => this.setState({ showTimer: false })}
        />
      );
    }
    return (
      <CustomButton
        title={i18n.otp.verificationCodeEntryScreen.sendAgain}
        backgroundStyles={CustomButtonStyles.link}
        textStyles={CustomButtonStyles.textLink}
        onPress={this.tryAgain}
      />
    );
  }

  override render(): ReactNode {
    const { selfActivation = false, isLinkActivationMethod = false } = this.props;
    const texts = i18n.otp.verificationCodeEntryScreen;
    if (!selfActivation)
      return (
        <CustomText kind="note" quiet style={styles.text}>
          {texts.codeNotReceivedWithQR}
        </CustomText>
      );
    const text = isLinkActivationMethod
      ? texts.linkNotReceivedWithSelfActivation
      : texts.codeNotReceivedWithSelfActivation;
    const advice = this.state.showTimer ? texts.pleaseWait : texts.pressSendAgain;
    return (
      <View style={styles.help}>
        <CustomText kind="note" quiet style={styles.text}>
          {replacePlaceholders(text, advice)}
        </CustomText>
        {isLinkActivationMethod && this.renderLinkHelp()}
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  help: { alignItems: 'center', gap: 5 },
  text: { textAlign: 'center' },
}));
