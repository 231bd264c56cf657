import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { otp } = ScreensName;

export const otpScreens = {
  [otp.loginScreen]: () => import('./OtpLoginScreen').then((file) => file.OtpLoginScreen),
  [otp.repeatPasswordScreen]: () =>
    import('./OtpRepeatPasswordScreen').then((file) => file.OtpRepeatPasswordScreen),
  [otp.activateBiometric]: () =>
    import('./ActivateBiometricScreen').then((file) => file.ActivateBiometricScreen),
  [otp.main]: () => import('./OtpMainScreen').then((file) => file.OtpMainScreen),
  [otp.settings]: () => import('./OtpSettingsScreen').then((file) => file.OtpSettingsScreen),
  [otp.activationMethod]: () =>
    import('./ActivationMethodScreen').then((file) => file.ActivationMethodScreen),
  [otp.channelAuthentication]: () =>
    import('./ChannelAuthenticationScreen').then((file) => file.ChannelAuthenticationScreen),
  [otp.type]: () => import('./OtpTypeScreen').then((file) => file.OtpTypeScreen),
  [otp.qrType]: () => import('./QrTypeScreen').then((file) => file.QrTypeScreen),
  [otp.cardUsageGuide]: () => import('./CardUsageGuide').then((file) => file.CardUsageGuide),
  [otp.verificationCodeEntry]: () =>
    import('./VerificationCodeEntryScreen').then((file) => file.VerificationCodeEntryScreen),
  [otp.migration]: () => import('./OtpMigrationScreen').then((file) => file.OtpMigrationScreen),
} satisfies ScreenTable;
