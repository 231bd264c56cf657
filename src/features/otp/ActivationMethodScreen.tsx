import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { OtpUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { QRCodeManager } from '#/ui/fields/QRCodeManager';
import { ChoiceView } from './ChoiceView';
import { openCodeEntry } from './proveActivation';
import { readInvitation } from './readInvitation';

const { otp } = ScreensName;

/** How the customer proves to the bank that this phone may make his passwords. */
export class ActivationMethodScreen extends BaseScreen {
  private isScanning = false;

  override onShow(): void {
    this.isScanning = false;
    System.getInstance().ignoreAppStateChange = false;
  }

  private readonly openLogin = (): void =>
    this.navigateTo({
      screenName: otp.channelAuthentication,
      title: i18n.otp.channelAuthenticationScreen.title,
    });

  private readonly scan = (): void => {
    this.isScanning = true;
    // Android asks for the camera in a window of its own: that is no leaving.
    System.getInstance().ignoreAppStateChange = true;
    QRCodeManager.popQrScannerModal({ onBarCodeRead: ({ data }) => this.take(data) });
  };

  private take(text: string): void {
    if (!this.isScanning) return;
    const invitation = readInvitation(text);
    if (!invitation) {
      this.showError(i18n.otp.qrScannerScreen.scannerFormatError);
      return;
    }
    this.isScanning = false;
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
