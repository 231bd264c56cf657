import { ScreensName } from './ScreensName';

const { signupAndForgetPassword, accountInfo, transfer, pfm, pushNotificationReport } = ScreensName;

/**
 * What is built whole, from its first screen to its last. Menus, tabs and buttons show a way in only to what stands
 * here, so a single screen that is ready opens no door. Once everything is built, this file goes.
 */
const BUILT: readonly (string | Readonly<Record<string, string>>)[] = [
  signupAndForgetPassword.chooseChannel,
  signupAndForgetPassword.chooseSignUpMethod,
  signupAndForgetPassword.chooseResetPasswordMethod,
  signupAndForgetPassword.personalIdAndCardNumberForm,
  ScreensName.defineCustomer,
  ScreensName.mobileNumberManagement,
  ScreensName.home,
  ScreensName.newHome,
  ScreensName.settings,
  ScreensName.bpms,
  ScreensName.inboxScreen,
  ScreensName.digitalSigning,
  accountInfo.main,
  accountInfo.transactionsScreen,
  accountInfo.changeCardsMainDeposit,
  accountInfo.openDeposit,
  accountInfo.cardReplicationInfo,
  accountInfo.depositsToChoose,
  accountInfo.closeDepositAgreement,
  accountInfo.closeDepositPreview,
  ScreensName.calculateIban,
  pfm,
  transfer.transferAmount,
  transfer.cardToCard,
  transfer.favorite,
  transfer.automateTransferMenu,
  transfer.automateTransferListScreen,
  ScreensName.loan,
  ScreensName.creditDossier,
  ScreensName.billPayment,
  ScreensName.topUp,
  ScreensName.paymentServices,
  ScreensName.cardlessCash,
  ScreensName.report,
  ScreensName.digitalReceipt,
  ScreensName.newGiftCard,
  ScreensName.chargeGiftCard,
  ScreensName.giftCard,
  ScreensName.virtualGiftCard,
  ScreensName.cheque.chequeManagementMenu,
  ScreensName.chequeManagement.management,
  ScreensName.payCheque.main,
  ScreensName.kartabl,
  ScreensName.signableKartabl,
  ScreensName.notificationCenter,
  ScreensName.bankNote,
  pushNotificationReport,
  ScreensName.smartKestro,
  ScreensName.otp,
  ScreensName.widgetPage,
  ScreensName.contact,
  ScreensName.map,
  ScreensName.branchList,
  ScreensName.depositRate,
  ScreensName.polpay,
];

const names = new Set(BUILT.flatMap((entry) => (typeof entry === 'string' ? entry : Object.values(entry))));

/** By the screen that comes first. */
export const isOffered = (screenName: string): boolean => names.has(screenName);
