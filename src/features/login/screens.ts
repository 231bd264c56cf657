import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { signupAndForgetPassword: signUp, mobileNumberManagement: mobileNumber } = ScreensName;

export const loginScreens: ScreenTable = {
  [ScreensName.loginModal]: async () => (await import('./renewal/LoginModal')).LoginModal,
  [ScreensName.login]: async () => (await import('./v1v2/LoginScreen')).LoginScreen,
  [ScreensName.login2]: async () => (await import('./v3/LoginScreen2')).LoginScreen2,
  [ScreensName.loginOrSignupScreen]: async () =>
    (await import('./signUp/LoginOrSignupScreen')).LoginOrSignupScreen,
  [signUp.chooseSignUpMethod]: async () => (await import('./signUp/ChooseSignUpMethod')).ChooseSignUpMethod,
  [signUp.chooseResetPasswordMethod]: async () =>
    (await import('./signUp/ChooseResetPasswordMethod')).ChooseResetPasswordMethod,
  [ScreensName.defineCustomer.enrollment]: async () =>
    (await import('./signUp/DefineCustomerScreen')).DefineCustomerScreen,
  [ScreensName.defineCustomer.signUpCustomer]: async () =>
    (await import('./signUp/SignUpCustomer')).SignUpCustomer,
  [signUp.chooseChannel]: async () => (await import('./signUp/ChooseChannel')).ChooseChannel,
  [signUp.personalIdAndCardNumberForm]: async () =>
    (await import('./signUp/road/PersonalIdAndCardNumberForm')).PersonalIdAndCardNumberForm,
  [signUp.acceptTermsAndConditions]: async () =>
    (await import('./signUp/road/AcceptTermsAndConditions')).AcceptTermsAndConditions,
  [signUp.validateTicketForm]: async () =>
    (await import('./signUp/road/ValidateTicketForm')).ValidateTicketForm,
  [signUp.validateCardForm]: async () => (await import('./signUp/road/ValidateCardForm')).ValidateCardForm,
  [signUp.signUpAndPasswordForm]: async () =>
    (await import('./signUp/road/SignUpAndPasswordForm')).SignUpAndPasswordForm,
  [signUp.signUpSuccess]: async () => (await import('./signUp/road/SignUpSuccess')).SignUpSuccess,
  [ScreensName.faceLoginAuthentication]: async () =>
    (await import('./steps/FaceLoginAuthentication')).FaceLoginAuthentication,
  [ScreensName.changeUserPassInFirstLogin.main]: async () =>
    (await import('./firstLogin/ChangeUserPassInFirstLoginScreen')).ChangeUserPassInFirstLoginScreen,
  [ScreensName.changeUserPassInFirstLogin.changeDefaultUsername]: async () =>
    (await import('./firstLogin/ChangeDefaultUsernameScreen')).ChangeDefaultUsernameScreen,
  [ScreensName.changeUserPassInFirstLogin.changeDefaultPassword]: async () =>
    (await import('./firstLogin/ChangeDefaultPasswordScreen')).ChangeDefaultPasswordScreen,
  [mobileNumber.nationalIdAndPanForm]: async () =>
    (await import('./mobileNumber/NationalIdAndPanForm')).NationalIdAndPanForm,
  [mobileNumber.validateUserCardInfo]: async () =>
    (await import('./mobileNumber/ValidateUserCardInfo')).ValidateUserCardInfo,
  [mobileNumber.userMobileNumber]: async () =>
    (await import('./mobileNumber/UserMobileNumber')).UserMobileNumber,
  [mobileNumber.validateTicket]: async () =>
    (await import('./mobileNumber/ValidateUserMobileNumberTicket')).ValidateUserMobileNumberTicket,
  [ScreensName.signupUserMobile.main]: async () =>
    (await import('./mobileUser/SignupUserMobileScreen')).SignupUserMobileScreen,
  [ScreensName.signupUserMobile.ticket]: async () =>
    (await import('./mobileUser/SignupUserMobileTicketScreen')).SignupUserMobileTicketScreen,
};
