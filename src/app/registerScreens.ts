import { Navigation, type ScreenLoader } from '#/platform/navigation';
import { overlayScreens } from '#/ui/overlays/overlayScreens';
import { ScreensName } from './ScreensName';
import { Splash2 } from './splash/Splash2';

/** Where each name meets its screen. The code of a screen is fetched when it is first opened. */
const screens: Readonly<Record<string, ScreenLoader>> = {
  ...overlayScreens,
  [ScreensName.splash]: async () => (await import('./splash/Splash')).Splash,
  // What most customers see first comes with the page itself.
  [ScreensName.splash2]: () => Splash2,
  [ScreensName.customerOrNotScreen]: async () =>
    (await import('./splash/CustomerOrNotScreen')).CustomerOrNotScreen,
  [ScreensName.loginModal]: async () => (await import('#/features/login/LoginModal')).LoginModal,
  [ScreensName.login]: async () => (await import('#/features/login/LoginScreen')).LoginScreen,
  [ScreensName.home]: async () => (await import('#/features/home/HomeScreen')).HomeScreen,
  [ScreensName.drawer]: async () => (await import('#/features/home/DrawerScreen')).DrawerScreen,
  [ScreensName.newHome]: async () => (await import('#/features/home/HomeScreenNew')).HomeScreenNew,
  [ScreensName.login2]: async () => (await import('#/features/login/LoginScreen2')).LoginScreen2,
  [ScreensName.loginOrSignupScreen]: async () =>
    (await import('#/features/login/signUp/LoginOrSignupScreen')).LoginOrSignupScreen,
  [ScreensName.faceLoginAuthentication]: async () =>
    (await import('#/features/login/FaceLoginAuthentication')).FaceLoginAuthentication,
  [ScreensName.changeUserPassInFirstLogin.main]: async () =>
    (await import('#/features/login/firstLogin/ChangeUserPassInFirstLoginScreen'))
      .ChangeUserPassInFirstLoginScreen,
  [ScreensName.changeUserPassInFirstLogin.changeDefaultUsername]: async () =>
    (await import('#/features/login/firstLogin/ChangeDefaultUsernameScreen')).ChangeDefaultUsernameScreen,
  [ScreensName.changeUserPassInFirstLogin.changeDefaultPassword]: async () =>
    (await import('#/features/login/firstLogin/ChangeDefaultPasswordScreen')).ChangeDefaultPasswordScreen,
  [ScreensName.signupUserMobile.main]: async () =>
    (await import('#/features/login/mobileUser/SignupUserMobileScreen')).SignupUserMobileScreen,
  [ScreensName.signupUserMobile.ticket]: async () =>
    (await import('#/features/login/mobileUser/SignupUserMobileTicketScreen')).SignupUserMobileTicketScreen,
  [ScreensName.integratedReceipt]: async () =>
    (await import('#/features/receipt/IntegratedReceipt')).IntegratedReceipt,
  [ScreensName.settings.main]: async () =>
    (await import('#/features/home/settings/SettingsAndConfigurations')).SettingsAndConfigurations,
  [ScreensName.settings.changeUsername]: async () =>
    (await import('#/features/home/settings/ChangeUsername')).ChangeUsername,
  [ScreensName.settings.changePassword]: async () =>
    (await import('#/features/home/settings/ChangePassword')).ChangePassword,
  [ScreensName.settings.changeSecondPassword]: async () =>
    (await import('#/features/home/settings/ChangeSecondPassword')).ChangeSecondPassword,
  [ScreensName.settings.fingerPrint]: async () =>
    (await import('#/features/home/settings/FingerPrintEnable')).FingerPrintEnable,
  [ScreensName.settings.changeCalender]: async () =>
    (await import('#/features/home/settings/ChangeCalenderScreen')).ChangeCalenderScreen,
  [ScreensName.settings.checkUpdate]: async () =>
    (await import('#/features/home/settings/UpdateInfoScreen')).UpdateInfoScreen,
  [ScreensName.bpms]: async () => (await import('#/features/home/bpms/BpmsScreen')).BpmsScreen,
  [ScreensName.inboxScreen]: async () => (await import('#/features/home/bpms/InboxScreen')).InboxScreen,
  [ScreensName.pfm.dashboard]: async () =>
    (await import('#/features/transactions/dashboard/DashboardScreen')).DashboardScreen,
  [ScreensName.accountInfo.transactionsScreen]: async () =>
    (await import('#/features/transactions/TransactionsScreen')).TransactionsScreen,
  [ScreensName.accountInfo.filterTransaction]: async () =>
    (await import('#/features/transactions/FilterTransactionScreen')).FilterTransactionScreen,
  [ScreensName.accountInfo.transactionItemDetails]: async () =>
    (await import('#/features/transactions/TransactionItemDetails')).TransactionItemDetails,
  [ScreensName.digitalSigning.selector]: async () =>
    (await import('#/security/certificates/DigitalSigningEnrollmentSelector'))
      .DigitalSigningEnrollmentSelector,
  [ScreensName.digitalSigning.enrollment]: async () =>
    (await import('#/security/certificates/DigitalSigningEnrollment')).DigitalSigningEnrollment,
  [ScreensName.digitalSigning.commissionAgreement]: async () =>
    (await import('#/security/certificates/CommissionAgreement')).CommissionAgreement,
  [ScreensName.digitalSigning.lumoraEnrollmentPhoneNumber]: async () =>
    (await import('#/security/certificates/LumoraEnrollmentPhoneNumber')).LumoraEnrollmentPhoneNumber,
  [ScreensName.digitalSigning.commissionPayment]: async () =>
    (await import('#/security/certificates/CommissionPayment')).CommissionPayment,
  [ScreensName.digitalSigning.message]: async () =>
    (await import('#/security/certificates/DigitalSigningCommissionMessage')).DigitalSigningCommissionMessage,
  [ScreensName.digitalSigning.revoke]: async () =>
    (await import('#/security/certificates/RevokeDigitalSigning')).RevokeDigitalSigning,
  [ScreensName.accountInfo.main]: async () =>
    (await import('#/features/accounts/AccountInfoScreen')).AccountInfoScreen,
  [ScreensName.accountInfo.cardSecondPinState]: async () =>
    (await import('#/features/accounts/CardSecondPinStateScreen')).CardSecondPinStateScreen,
  [ScreensName.accountInfo.changeCardsMainDeposit]: async () =>
    (await import('#/features/accounts/mainDeposit/ChangeCardsMainDepositScreen'))
      .ChangeCardsMainDepositScreen,
  [ScreensName.accountInfo.changeMainDepositOfCardPreview]: async () =>
    (await import('#/features/accounts/mainDeposit/ChangeCardsMainDepositPreviewScreen'))
      .ChangeCardsMainDepositPreviewScreen,
  [ScreensName.accountInfo.changeCardsMainDepositConfirm]: async () =>
    (await import('#/features/accounts/mainDeposit/ChangeCardsMainDepositConfirm'))
      .ChangeCardsMainDepositConfirm,
  [ScreensName.accountInfo.closeDepositAgreement]: async () =>
    (await import('#/features/accounts/closeDeposit/CloseDepositAgreement')).CloseDepositAgreement,
  [ScreensName.accountInfo.closeDepositPreview]: async () =>
    (await import('#/features/accounts/closeDeposit/CloseDepositPreview')).CloseDepositPreview,
  [ScreensName.accountInfo.closeDepositConfirm]: async () =>
    (await import('#/features/accounts/closeDeposit/CloseDepositConfirm')).CloseDepositConfirm,
  [ScreensName.accountInfo.sortDepositOrCards]: async () =>
    (await import('#/features/accounts/SortDepositOrCards')).SortDepositOrCards,
  [ScreensName.calculateIban.menu]: async () =>
    (await import('#/features/accounts/iban/CalculateIbanMenu')).CalculateIbanMenu,
  [ScreensName.calculateIban.type]: async () =>
    (await import('#/features/accounts/iban/CalculateIbanType')).CalculateIbanType,
  [ScreensName.calculateIban.withDeposit]: async () =>
    (await import('#/features/accounts/iban/CalculateIbanWithDeposit')).CalculateIbanWithDeposit,
  [ScreensName.calculateIban.withCard]: async () =>
    (await import('#/features/accounts/iban/CalculateIbanWithCard')).CalculateIbanWithCard,
  [ScreensName.calculateIban.depositWithIban]: async () =>
    (await import('#/features/accounts/iban/CalculateDepositWithIban')).CalculateDepositWithIban,
  [ScreensName.transfer.transferAmount]: async () =>
    (await import('#/features/transfer/TransferAmountScreen')).TransferAmountScreen,
  [ScreensName.transfer.transferDestination]: async () =>
    (await import('#/features/transfer/destination/TransferDestinationScreen')).TransferDestinationScreen,
  [ScreensName.transfer.transferSource]: async () =>
    (await import('#/features/transfer/source/TransferSourceScreen')).TransferSourceScreen,
  [ScreensName.transfer.sortDepositOrCardOrIban]: async () =>
    (await import('#/features/transfer/destination/SortDepositOrCardOrIban')).SortDepositOrCardOrIban,
  [ScreensName.transfer.cardToCard]: async () =>
    (await import('#/features/transfer/CardToCardScreen')).CardToCardScreen,
  [ScreensName.transfer.favorite]: async () =>
    (await import('#/features/transfer/favourites/FavoriteTransfersScreen')).FavoriteTransfersScreen,
  [ScreensName.transfer.transferExceptionScreen]: async () =>
    (await import('#/features/transfer/TransferExceptionScreen')).TransferExceptionScreen,
  [ScreensName.loan.list]: async () => (await import('#/features/loans/LoanManagement')).LoanManagement,
  [ScreensName.loan.filter]: async () => (await import('#/features/loans/LoanListFilter')).LoanListFilter,
  [ScreensName.loan.detail]: async () => (await import('#/features/loans/LoanDetailScreen')).LoanDetailScreen,
  [ScreensName.loan.pay]: async () => (await import('#/features/loans/PayScreen')).PayScreen,
  [ScreensName.loan.autoPay]: async () =>
    (await import('#/features/loans/AutomaticPaymentDepositNumberScreen'))
      .AutomaticPaymentDepositNumberScreen,
  [ScreensName.creditDossier.list]: async () =>
    (await import('#/features/loans/CreditDossierManagement')).CreditDossierManagement,
  [ScreensName.creditDossier.listFilter]: async () =>
    (await import('#/features/loans/CreditDossierListFilter')).CreditDossierListFilter,
  [ScreensName.creditDossier.billList]: async () =>
    (await import('#/features/loans/BillListScreen')).BillListScreen,
  [ScreensName.creditDossier.billListFilter]: async () =>
    (await import('#/features/loans/BillListFilter')).BillListFilter,
  [ScreensName.creditDossier.billTransaction]: async () =>
    (await import('#/features/loans/BillTransactionScreen')).BillTransactionScreen,
  [ScreensName.creditDossier.transactionListFilter]: async () =>
    (await import('#/features/loans/TransactionListFilter')).TransactionListFilter,
};

export function registerScreens(): void {
  for (const [name, load] of Object.entries(screens)) Navigation.register(name, load);
}
