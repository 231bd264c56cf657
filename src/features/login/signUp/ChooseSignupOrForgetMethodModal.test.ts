import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { Navigation } from '#/platform/navigation';
import type { DigitalSigningUtils } from '#/security/certificates/DigitalSigningUtils';
import { BaseComponent } from '#/ui/base/BaseComponent';
import type { BaseScreen } from '#/ui/base/BaseScreen';
import * as signUpMethods from '#/utils/login/signUpMethods';
import { ChooseSignupOrForgetMethodModal } from './ChooseSignupOrForgetMethodModal';

jest.mock('#/security/certificates/DigitalSigningUtils', () => ({
  DigitalSigningUtils: {
    getUser: async () => ({ nationalCode: '1', phoneNumber: '0912' }),
    sign: async () => 'signed',
    checkDigitalSigningCertificate: async ({ onExist }: { onExist: () => void }) => onExist(),
  } satisfies Partial<Record<keyof typeof DigitalSigningUtils, unknown>>,
}));

const { defineCustomer, signupAndForgetPassword } = ScreensName;
const navigateTo = jest.fn();
const showError = jest.spyOn(BaseComponent.prototype, 'showError').mockReturnValue();
const showOverlay = jest.spyOn(Navigation, 'showOverlay').mockResolvedValue('');
const offer = jest.spyOn(signUpMethods, 'getSignUpMethods');
const inquire = jest.spyOn(Services, 'stateInquiryDetails') as jest.Mock;

const choose = async (actionType: 'signup' | 'forget') => {
  new ChooseSignupOrForgetMethodModal({ actionType }).showChooseMethodOrNavigate();
  await new Promise(setImmediate);
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(BaseComponent.prototype, 'showOverLayLoading').mockReturnValue();
  jest.spyOn(BaseComponent.prototype, 'hideOverlayLoading').mockReturnValue();
  System.getInstance().screenScope = { navigateTo } as unknown as BaseScreen;
});

test('a single method to replace a forgotten password opens at once, and two are offered in a menu', async () => {
  offer.mockReturnValue(['card']);
  await choose('forget');
  expect(navigateTo).toHaveBeenCalledWith(
    expect.objectContaining({ screenName: signupAndForgetPassword.personalIdAndCardNumberForm }),
  );
  expect(System.getInstance().mobileBankSignupOrResetPass).toBe('forget');
  offer.mockReturnValue(['card', 'certificate']);
  await choose('forget');
  expect(showOverlay).toHaveBeenCalledTimes(1);
});

test.each([
  ['RESET_PASSWORD', { screenName: defineCustomer.signUpCustomer, passProps: { isResetPassword: true } }],
  ['SIGN_UP', { screenName: defineCustomer.signUpCustomer, passProps: { isResetPassword: false } }],
  ['CREATE_CUSTOMER', undefined],
])(
  'the customer’s state %s at the bank decides what comes next, whatever he chose',
  async (state, target) => {
    offer.mockReturnValue(['certificate']);
    inquire.mockResolvedValue({ data: { state } });
    await choose('signup');
    if (target) expect(navigateTo.mock.lastCall[0]).toMatchObject(target);
    else expect(showError.mock.lastCall?.[0]).toMatch(/You have not signup in .* before/);
  },
);

test('a request to become a customer that the bank is still processing is shown with its status, not as an error', async () => {
  offer.mockReturnValue(['certificate']);
  const key = 'define_customer_process_in_progress_error';
  inquire.mockRejectedValue(new ServiceCallError({ data: { error: { key } } }));
  await choose('signup');
  expect(navigateTo.mock.lastCall[0].screenName).toBe(defineCustomer.userEnrollmentDetails);
  expect(showError).not.toHaveBeenCalled();
});
