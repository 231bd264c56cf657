import { ScreensName } from '#/app/ScreensName';
import { findNextScreen } from './DefineCustomerScreen';

const {
  userEnrollmentDetails,
  defineCustomerInformation,
  inaugurateDeposit,
  signUpCustomer: signUp,
} = ScreensName.defineCustomer;
const failed = { requestState: 'FAILED', error: 'CustomerAgeLimitException' };

test.each([
  [{ state: 'CREATE_CUSTOMER', ...failed }, userEnrollmentDetails],
  [{ state: 'CREATE_CUSTOMER', ...failed, error: 'SayahException' }, defineCustomerInformation],
  [{ state: 'SIGN_UP', ...failed }, signUp],
  [{ state: 'INAUGURATE_DEPOSIT', requestState: 'SUCCESSFUL' }, inaugurateDeposit],
  [{}, defineCustomerInformation],
])('the customer’s state %j at the bank leads to the screen %s', (details, screenName) => {
  expect(findNextScreen(details).screenName).toBe(screenName);
});
