import { accountInfoScreen } from './accountInfoScreen';
import { agreementComponent } from './agreementComponent';
import { assistant } from './assistant';
import { bankNote } from './bankNote';
import { banks } from './banks';
import { bill } from './bill';
import { billPaymentScreen } from './billPaymentScreen';
import { biometricType } from './biometricType';
import { bottomTabs } from './bottomTabs';
import { bpms } from './bpms';
import { branch } from './branch';
import { calculateIban } from './calculateIban';
import { calendarMonths } from './calendarMonths';
import { cardEPaymentStatusTypes } from './cardEPaymentStatusTypes';
import { cardInProgressStatus } from './cardInProgressStatus';
import { cardServicesScreen } from './cardServicesScreen';
import { cardStatusTypes } from './cardStatusTypes';
import { cardType } from './cardType';
import { cardlessCash } from './cardlessCash';
import { changeCardsMainDeposit } from './changeCardsMainDeposit';
import { changeFirstPin } from './changeFirstPin';
import { changeSecondPassword } from './changeSecondPassword';
import { changeUserPassInFirstLogin } from './changeUserPassInFirstLogin';
import { channels } from './channels';
import { cheque } from './cheque';
import { commercial_deposit } from './commercial_deposit';
import { contact } from './contact';
import { crashReporter } from './crashReporter';
import { creditDossier } from './creditDossier';
import { currency } from './currency';
import { dashboard } from './dashboard';
import { depositGroupTypes } from './depositGroupTypes';
import { depositRate } from './depositRate';
import { depositStatusTypes } from './depositStatusTypes';
import { digitalSignatureConfirm } from './digitalSignatureConfirm';
import { digitalSigning } from './digitalSigning';
import { digits } from './digits';
import { drawer } from './drawer';
import { exceptions } from './exceptions';
import { favorite } from './favorite';
import { gender } from './gender';
import { general } from './general';
import { giftCard } from './giftCard';
import { greeting } from './greeting';
import { homeScreen } from './homeScreen';
import { integratedReceipt } from './integratedReceipt';
import { intros } from './intros';
import { kartabl } from './kartabl';
import { listCalculate } from './listCalculate';
import { loan } from './loan';
import { login } from './login';
import { login2 } from './login2';
import { map } from './map';
import { messages } from './messages';
import { modernFirstOtp } from './modernFirstOtp';
import { months } from './months';
import { notificationCenter } from './notificationCenter';
import { otp } from './otp';
import { otpNames } from './otpNames';
import { otpScreenTitles } from './otpScreenTitles';
import { password } from './password';
import { payCheque } from './payCheque';
import { paymentDestination } from './paymentDestination';
import { paymentScreen } from './paymentScreen';
import { paymentSource } from './paymentSource';
import { pfm } from './pfm';
import { polpay } from './polpay';
import { receipt } from './receipt';
import { settingMenus } from './settingMenus';
import { share } from './share';
import { signupUserMobile } from './signupUserMobile';
import { splash2 } from './splash2';
import { thirdPartyPayments } from './thirdPartyPayments';
import { topUp } from './topUp';
import { tours } from './tours';
import { transactionReceipt } from './transactionReceipt';
import { transfer } from './transfer';
import { transferReport } from './transferReport';
import { update } from './update';
import { validation } from './validation';
import { weekDays } from './weekDays';

export const texts = {
  exceptions,
  validation,
  homeScreen,
  update,
  bankNote,
  drawer,
  banks,
  otpNames,
  otpScreenTitles,
  messages,
  general,
  channels,
  share,
  billPaymentScreen,
  cardServicesScreen,
  bill,
  paymentScreen,
  cardType,
  currency,
  topUp,
  paymentSource,
  paymentDestination,
  crashReporter,
  login,
  changeUserPassInFirstLogin,
  signupUserMobile,
  weekDays,
  months,
  polpay,
  accountInfoScreen,
  cardStatusTypes,
  cardInProgressStatus,
  cardEPaymentStatusTypes,
  depositStatusTypes,
  depositGroupTypes,
  commercial_deposit,
  greeting,
  transfer,
  calendarMonths,
  bpms,
  loan,
  depositRate,
  cheque,
  changeSecondPassword,
  changeFirstPin,
  otp,
  biometricType,
  calculateIban,
  listCalculate,
  thirdPartyPayments,
  branch,
  map,
  kartabl,
  creditDossier,
  cardlessCash,
  receipt,
  transferReport,
  contact,
  digits,
  modernFirstOtp,
  giftCard,
  digitalSigning,
  payCheque,
  settingMenus,
  gender,
  bottomTabs,
  dashboard,
  favorite,
  digitalSignatureConfirm,
  notificationCenter,
  integratedReceipt,
  assistant,
  pfm,
  agreementComponent,
  tours,
  intros,
  password,
  changeCardsMainDeposit,
  transactionReceipt,
  splash2,
  login2,
};
