import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { otp } = ScreensName;

export const otpScreens: ScreenTable = {
  [otp.loginScreen]: async () => (await import('./OtpLoginScreen')).OtpLoginScreen,
  [otp.repeatPasswordScreen]: async () => (await import('./OtpRepeatPasswordScreen')).OtpRepeatPasswordScreen,
  [otp.activateBiometric]: async () => (await import('./ActivateBiometricScreen')).ActivateBiometricScreen,
  [otp.main]: async () => (await import('./OtpMainScreen')).OtpMainScreen,
  [otp.settings]: async () => (await import('./OtpSettingsScreen')).OtpSettingsScreen,
  [otp.activationMethod]: async () => (await import('./ActivationMethodScreen')).ActivationMethodScreen,
  [otp.channelAuthentication]: async () =>
    (await import('./ChannelAuthenticationScreen')).ChannelAuthenticationScreen,
  [otp.type]: async () => (await import('./OtpTypeScreen')).OtpTypeScreen,
  [otp.qrType]: async () => (await import('./QrTypeScreen')).QrTypeScreen,
  [otp.cardUsageGuide]: async () => (await import('./CardUsageGuide')).CardUsageGuide,
  [otp.verificationCodeEntry]: async () =>
    (await import('./VerificationCodeEntryScreen')).VerificationCodeEntryScreen,
  [otp.migration]: async () => (await import('./OtpMigrationScreen')).OtpMigrationScreen,
};
