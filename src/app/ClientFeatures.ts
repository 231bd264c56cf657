import { buildConfig } from '#/platform/buildConfig';

/** How SMS codes are read: after the customer agrees to each message, or by the app's hash in the message. */
export const SmsHandlerType = { CONSENT: 'CONSENT', RETRIEVER: 'RETRIEVER' } as const;
export type SmsHandlerType = keyof typeof SmsHandlerType;

export class ClientFeatures {
  darkModeEnabled?: boolean;
  checkVPNModuleEnabled?: boolean;
  biometricFeature?: boolean;
  smsInputIsReadonly?: boolean;
  smsInputHandler?: SmsHandlerType;

  init(): void {
    this.checkVPNModuleEnabled = buildConfig.VPN_STATUS_FEATURE === 'true';
    this.biometricFeature = buildConfig.BIOMETRIC_FEATURE === 'true';
  }
}
