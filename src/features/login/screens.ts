import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { signupAndForgetPassword: signUp, mobileNumberManagement: mobileNumber } = ScreensName;

export const loginScreens = {
  [ScreensName.loginModal]: () => import('./renewal/LoginModal').then((file) => file.LoginModal),
  [ScreensName.login]: () => import('./v1v2/LoginScreen').then((file) => file.LoginScreen),
  [ScreensName.login2]: () => import('./v3/LoginScreen2').then((file) => file.LoginScreen2),
  [ScreensName.loginOrSignupScreen]: () =>
    import('./signUp/LoginOrSignupScreen').then((file) => file.LoginOrSignupScreen),
  [signUp.chooseSignUpMethod]: () =>
    import('./signUp/ChooseSignUpMethod').then((file) => file.ChooseSignUpMethod),
  [signUp.chooseResetPasswordMethod]: () =>
    import('./signUp/ChooseResetPasswordMethod').then((file) => file.ChooseResetPasswordMethod),
  [ScreensName.defineCustomer.enrollment]: () =>
    import('./signUp/DefineCustomerScreen').then((file) => file.DefineCustomerScreen),
  [ScreensName.defineCustomer.signUpCustomer]: () =>
    import('./signUp/SignUpCustomer').then((file) => file.SignUpCustomer),
  [signUp.chooseChannel]: () => import('./signUp/ChooseChannel').then((file) => file.ChooseChannel),
  [signUp.personalIdAndCardNumberForm]: () =>
    import('./signUp/road/PersonalIdAndCardNumberForm').then((file) => file.PersonalIdAndCardNumberForm),
  [signUp.acceptTermsAndConditions]: () =>
    import('./signUp/road/AcceptTermsAndConditions').then((file) => file.AcceptTermsAndConditions),
  [signUp.validateTicketForm]: () =>
    import('./signUp/road/ValidateTicketForm').then((file) => file.ValidateTicketForm),
  [signUp.validateCardForm]: () =>
    import('./signUp/road/ValidateCardForm').then((file) => file.ValidateCardForm),
  [signUp.signUpAndPasswordForm]: () =>
    import('./signUp/road/SignUpAndPasswordForm').then((file) => file.SignUpAndPasswordForm),
  [signUp.signUpSuccess]: () => import('./signUp/road/SignUpSuccess').then((file) => file.SignUpSuccess),
  [ScreensName.faceLoginAuthentication]: () =>
    import('./steps/FaceLoginAuthentication').then((file) => file.FaceLoginAuthentication),
  [ScreensName.changeUserPassInFirstLogin.main]: () =>
    import('./firstLogin/ChangeUserPassInFirstLoginScreen').then(
      (file) => file.ChangeUserPassInFirstLoginScreen,
    ),
  [ScreensName.changeUserPassInFirstLogin.changeDefaultUsername]: () =>
    import('./firstLogin/ChangeDefaultUsernameScreen').then((file) => file.ChangeDefaultUsernameScreen),
  [ScreensName.changeUserPassInFirstLogin.changeDefaultPassword]: () =>
    import('./firstLogin/ChangeDefaultPasswordScreen').then((file) => file.ChangeDefaultPasswordScreen),
  [mobileNumber.nationalIdAndPanForm]: () =>
    import('./mobileNumber/NationalIdAndPanForm').then((file) => file.NationalIdAndPanForm),
  [mobileNumber.validateUserCardInfo]: () =>
    import('./mobileNumber/ValidateUserCardInfo').then((file) => file.ValidateUserCardInfo),
  [mobileNumber.userMobileNumber]: () =>
    import('./mobileNumber/UserMobileNumber').then((file) => file.UserMobileNumber),
  [mobileNumber.validateTicket]: () =>
    import('./mobileNumber/ValidateUserMobileNumberTicket').then(
      (file) => file.ValidateUserMobileNumberTicket,
    ),
  [ScreensName.signupUserMobile.main]: () =>
    import('./mobileUser/SignupUserMobileScreen').then((file) => file.SignupUserMobileScreen),
  [ScreensName.signupUserMobile.ticket]: () =>
    import('./mobileUser/SignupUserMobileTicketScreen').then((file) => file.SignupUserMobileTicketScreen),
} satisfies ScreenTable;
