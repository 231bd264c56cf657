import { buildConfig } from '#/platform/buildConfig';

/**
 * How the app reads codes from SMS messages. With CONSENT the customer agrees to each message; with RETRIEVER the
 * message must contain the app's hash.
 */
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
