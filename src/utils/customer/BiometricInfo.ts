import { i18n } from '#/i18n';
import type { BiometryKind } from '#/platform/credentials';
import { Icons } from '#/theme/Icons';

/**
 * The texts and the icon for the device's fingerprint or face sensor. They are empty until `init` is called, and keep
 * the language of that moment.
 */
export class BiometricInfo {
  private static instance?: BiometricInfo;

  title?: string;
  icon?: string;
  info?: string;
  disableTitle?: string;
  enableTitle?: string;
  isFaceID?: boolean;
  authenticationChaneErrorDescription?: string;
  loginError?: string;

  static getInstance(): BiometricInfo {
    return (BiometricInfo.instance ??= new BiometricInfo());
  }

  init(kind: BiometryKind | null): void {
    const { biometricType, login } = i18n;
    if (kind === 'face') {
      this.title = biometricType.faceId;
      this.icon = Icons.faceID;
      this.info = login.faceIDInfo;
      this.disableTitle = login.faceIDDisabled;
      this.enableTitle = login.faceIDEnable;
      this.isFaceID = true;
      this.authenticationChaneErrorDescription = login.faceAuthenticationChaneErrorDescription;
      this.loginError = login.faceIDLoginError;
    } else if (kind === 'fingerprint') {
      this.title = biometricType.fingerPrint;
      this.icon = Icons.fingerPrint;
      this.info = login.fingerPrintInfo;
      this.disableTitle = login.fingerPrintDisabled;
      this.enableTitle = login.fingerPrintEnable;
      this.isFaceID = false;
      this.authenticationChaneErrorDescription = login.fingerPrintChangeErrorDescription;
      this.loginError = login.fingerPrintLoginError;
    }
  }
}
