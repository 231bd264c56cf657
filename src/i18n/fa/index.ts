import type { texts as english } from '../en';
import { agreementComponent } from './agreementComponent';
import { bankNote } from './bankNote';
import { banks } from './banks';
import { biometricType } from './biometricType';
import { bottomTabs } from './bottomTabs';
import { calendarMonths } from './calendarMonths';
import { changeUserPassInFirstLogin } from './changeUserPassInFirstLogin';
import { channels } from './channels';
import { crashReporter } from './crashReporter';
import { currency } from './currency';
import { digits } from './digits';
import { drawer } from './drawer';
import { exceptions } from './exceptions';
import { gender } from './gender';
import { general } from './general';
import { greeting } from './greeting';
import { intros } from './intros';
import { login } from './login';
import { login2 } from './login2';
import { messages } from './messages';
import { modernFirstOtp } from './modernFirstOtp';
import { months } from './months';
import { otp } from './otp';
import { otpNames } from './otpNames';
import { otpScreenTitles } from './otpScreenTitles';
import { password } from './password';
import { share } from './share';
import { signupUserMobile } from './signupUserMobile';
import { splash2 } from './splash2';
import { tours } from './tours';
import { update } from './update';
import { validation } from './validation';
import { weekDays } from './weekDays';

export const texts: typeof english = {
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
  currency,
  crashReporter,
  login,
  changeUserPassInFirstLogin,
  signupUserMobile,
  weekDays,
  months,
  greeting,
  calendarMonths,
  otp,
  biometricType,
  digits,
  modernFirstOtp,
  gender,
  bottomTabs,
  agreementComponent,
  tours,
  intros,
  password,
  splash2,
  login2,
};
