import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, PanelContainer, publish, ScreenLoader, ScreenView } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { type OtpQrContent, VerificationCodeContent } from '#/security/otp/VerificationCodeContent';
import type { OtpType } from '#/utils/otp/otpItems';

export interface CodeEntryProps {
  /** The bank is asked for its code. */
  readonly type?: OtpType;
  /** The bank has sent its code already. */
  readonly qrContent?: OtpQrContent;
}

const { main } = ScreensName.otp;

/** The last step of an activation: the code that the bank sends to the customer's own number. */
export class VerificationCodeEntryScreen extends BaseScreen<CodeEntryProps> {
  private readonly loader = createRef<ScreenLoader>();
  private readonly content = createRef<VerificationCodeContent>();

  private readonly host = {
    showLoading: () => this.loader.current?.setLoading(true),
    hideLoading: () => this.loader.current?.setLoading(false),
    // Without a code nothing goes on here, and an expired login has to start anew.
    close: () => this.returnTo(main),
    isQrModeActivation: () => Boolean(this.props.qrContent),
  };

  private readonly finish = (): void => {
    publish([AppConstants.OBSERVER_TOPICS.OTP_ADD_ITEM]);
    this.returnTo(main);
  };

  override render(): ReactNode {
    const { type, qrContent } = this.props;
    return (
      <ScreenView
        footerButtons={[{ text: i18n.general.confirm, onPress: () => this.content.current?.confirmCode() }]}
      >
        <PanelContainer hasMargin={false}>
          <VerificationCodeContent
            ref={this.content}
            type={type}
            qrContent={qrContent}
            parentRef={this.host}
            isSelfActivation={!qrContent}
            onSuccessful={this.finish}
          />
        </PanelContainer>
        <ScreenLoader ref={this.loader} />
      </ScreenView>
    );
  }
}
