import { accountInfoScreen } from './accountInfoScreen';
import { agreementComponent } from './agreementComponent';
import { bankNote } from './bankNote';
import { banks } from './banks';
import { biometricType } from './biometricType';
import { bottomTabs } from './bottomTabs';
import { calculateIban } from './calculateIban';
import { calendarMonths } from './calendarMonths';
import { cardEPaymentStatusTypes } from './cardEPaymentStatusTypes';
import { cardInProgressStatus } from './cardInProgressStatus';
import { cardServicesScreen } from './cardServicesScreen';
import { cardStatusTypes } from './cardStatusTypes';
import { cardType } from './cardType';
import { changeCardsMainDeposit } from './changeCardsMainDeposit';
import { changeFirstPin } from './changeFirstPin';
import { changeSecondPassword } from './changeSecondPassword';
import { changeUserPassInFirstLogin } from './changeUserPassInFirstLogin';
import { channels } from './channels';
import { commercial_deposit } from './commercial_deposit';
import { crashReporter } from './crashReporter';
import { currency } from './currency';
import { depositGroupTypes } from './depositGroupTypes';
import { depositStatusTypes } from './depositStatusTypes';
import { digits } from './digits';
import { drawer } from './drawer';
import { exceptions } from './exceptions';
import { gender } from './gender';
import { general } from './general';
import { greeting } from './greeting';
import { intros } from './intros';
import { listCalculate } from './listCalculate';
import { login } from './login';
import { login2 } from './login2';
import { messages } from './messages';
import { modernFirstOtp } from './modernFirstOtp';
import { months } from './months';
import { otp } from './otp';
import { otpNames } from './otpNames';
import { otpScreenTitles } from './otpScreenTitles';
import { password } from './password';
import { paymentDestination } from './paymentDestination';
import { paymentSource } from './paymentSource';
import { share } from './share';
import { signupUserMobile } from './signupUserMobile';
import { splash2 } from './splash2';
import { tours } from './tours';
import { transfer } from './transfer';
import { update } from './update';
import { validation } from './validation';
import { weekDays } from './weekDays';

export const texts = {
  exceptions,
  validation,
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
  cardServicesScreen,
  cardType,
  currency,
  paymentSource,
  paymentDestination,
  crashReporter,
  login,
  changeUserPassInFirstLogin,
  signupUserMobile,
  weekDays,
  months,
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
  changeSecondPassword,
  changeFirstPin,
  otp,
  biometricType,
  calculateIban,
  listCalculate,
  digits,
  modernFirstOtp,
  gender,
  bottomTabs,
  agreementComponent,
  tours,
  intros,
  password,
  changeCardsMainDeposit,
  splash2,
  login2,
};
