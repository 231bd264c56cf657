import type { ReactNode } from 'react';
import { beginErrand } from '#/app/errands';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { OtpUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { QRCodeManager } from '#/ui/camera/QRCodeManager';
import { ChoiceView } from './ChoiceView';
import { openCodeEntry } from './proveActivation';
import { readInvitation } from './readInvitation';

const { otp } = ScreensName;

/** Where the customer chooses how to prove to the bank that this phone may generate his one-time passwords. */
export class ActivationMethodScreen extends BaseScreen {
  /** Tells the app that the customer is back from scanning a QR code; `undefined` while the camera is closed. */
  private endErrand?: () => void;

  override onShow(): void {
    this.endScan();
  }

  override componentWillUnmount(): void {
    this.endScan();
  }

  private endScan(): void {
    this.endErrand?.();
    this.endErrand = undefined;
  }

  private readonly openLogin = (): void =>
    this.navigateTo({
      screenName: otp.channelAuthentication,
      title: i18n.otp.channelAuthenticationScreen.title,
    });

  private readonly scan = (): void => {
    // Android asks for the camera permission in a window of its own. Without `beginErrand`, the app would take that for
    // leaving it, and lock itself.
    this.endErrand ??= beginErrand();
    QRCodeManager.popQrScannerModal({ onBarCodeRead: ({ data }) => this.take(data) });
  };

  private take(text: string): void {
    const invitation = readInvitation(text);
    if (!invitation) {
      this.showError(i18n.otp.qrScannerScreen.scannerFormatError);
      return;
    }
    this.endScan();
    QRCodeManager.close();
    const { serviceChannelOtpType: type } = invitation;
    if (type) openCodeEntry(this, { qrContent: { ...invitation, serviceChannelOtpType: type } });
    else {
      this.navigateTo({
        screenName: otp.qrType,
        title: i18n.otp.qrTypeScreen.title,
        passProps: { invitation },
      });
    }
  }

  override render(): ReactNode {
    const texts = i18n.otp.activationMethodScreen;
    return (
      <ChoiceView
        text={texts.selectMethod}
        choices={[
          {
            icon: Icons.user,
            text: texts.activateByUserAndPass,
            description: texts.activateByUserAndPassDescription,
            hide: !OtpUtils.isSelfActivationFeatureEnabled(),
            onPress: this.openLogin,
          },
          {
            icon: Icons.bpms.barcodeScan,
            text: texts.activateByQr,
            description: texts.activateByQrDescription,
            onPress: this.scan,
          },
        ]}
      />
    );
  }
}
