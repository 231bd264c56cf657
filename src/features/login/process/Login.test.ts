import { ConnectedApp } from '../../../../demo-bank/connectApp';
import { waitFor } from '@testing-library/react-native';
import { System } from '#/app/System';
import { User } from '#/models/User';
import { logInAs } from '#/testing/logInAs';
import { Services } from '#/network/Services';
import { session } from '#/network/session';
import { SessionManager } from '#/network/SessionManager';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';
import * as sheets from '#/ui/sheets/openSheet';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { listenToTopics } from '#/utils/events/topicBus';
import { FirstLogin } from './FirstLogin';
import { type LoginCredentials, type LoginState, type LoginView, START } from './Login';
import { RenewedLogin } from './RenewedLogin';
import { StepwiseLogin } from './StepwiseLogin';

jest.mock('#/platform/credentials');
const openSheet = jest.spyOn(sheets, 'openSheet').mockReturnValue(undefined as never);

const PASSWORD = 'Demo-1234';
let app: ConnectedApp;
beforeAll(async () => (app = await ConnectedApp.open()));
afterAll(() => app.close());

let state: LoginState;
const view = {
  show: (next: LoginState) => void (state = next),
  reportProblem: jest.fn(),
  reportMistake: jest.fn(),
  forgetPassword: jest.fn(),
  onBiometricDisabled: jest.fn(),
  onComplete: jest.fn(),
  logOut: jest.fn(),
} satisfies LoginView & { logOut: () => void };

const typed = (username: string): LoginCredentials => ({
  username,
  password: PASSWORD,
  type: 'usernamePassword',
});
const until = (step: LoginState['step']) =>
  waitFor(() => expect(state).toMatchObject({ step, isLoading: false }), { timeout: 10_000 });
const countRequests = async (path: string): Promise<number> =>
  (await app.control<{ url: string }[]>('log')).filter(({ url }) => url.startsWith(`/bank/${path}`)).length;

async function readCode(): Promise<string> {
  const messages = await app.control<{ text: string }[]>('messages');
  return /\d+/.exec(messages.at(-1)?.text ?? '')?.[0] ?? '';
}

beforeEach(async () => {
  jest.clearAllMocks();
  app.logOut();
  state = START;
  await app.control('reset', {});
  await OtpUtils.resetAllOtpConfigs();
});

test.each([
  ['the first login', () => new FirstLogin(view)],
  ['the login after an expired session', () => new RenewedLogin(view)],
])('in %s a stored password that was changed elsewhere is tried once', async (_name, create) => {
  const changed = jest.fn();
  const listener = listenToTopics(['biometric_change_state'], changed);
  await BiometricsUtils.activateBiometric('demo', 'Old-password1');
  await create().logIn({
    ...(await BiometricsUtils.getBiometricData()),
    type: 'usernamePassword',
    isBiometric: true,
  });
  expect(state).toEqual(START);
  await expect(BiometricsUtils.isBiometricActivate()).rejects.toThrow();
  expect([changed, openSheet, view.onBiometricDisabled].map((call) => call.mock.calls.length)).toEqual([
    1, 1, 1,
  ]);
  expect(view.onComplete).not.toHaveBeenCalled();
  listener.remove();
});

test.each<[string, typeof FirstLogin, LoginState['step']]>([
  ['the first in the order of the bank', StepwiseLogin, 'noCertificate'],
  ['a code before a signature', FirstLogin, 'ticket'],
])('a login chooses a second factor that it supports: %s', async (_name, Layout, step) => {
  class CuriousLogin extends Layout {
    protected override async signIn(credentials: LoginCredentials) {
      const answer = await super.signIn(credentials);
      return { ...answer, data: { ...answer.data, constraints: ['voice', 'digitalSignature', 'ticket'] } };
    }
  }
  System.getInstance().mivoServerConfigs.loginWithLumoraAuthentication = true;
  const login = new CuriousLogin(view);
  void login.logIn(typed('sign'));
  await until(step);
  login.abandon();
  expect(state).toEqual(START);
  expect(User.getInstance().cif).toBeUndefined();
});

test('after the bank has refused a code from the phone’s generator of one-time passwords, a code from an SMS is accepted and not asked for again on a retry', async () => {
  System.getInstance().mivoServerConfigs.internalOtpEnabled = true;
  await OtpUtils.addNewOtp(undefined, 'MODERN_FIRST_PASSWORD', undefined, 5, 30_000, '31323334');
  await app.control('fault', { path: 'customers/permissions', kind: 'refuse', key: 'service_error' });
  const login = new StepwiseLogin(view);
  void login.logIn({ ...typed('ticket'), isBiometric: true });
  await until('ticket');
  expect(state.needsSms).toBe(true);
  await Services.generateCheckedTicket({ serviceInfo: { type: 'TWO_PHASE_LOGIN' } });
  login.submitTicket(await readCode());
  await waitFor(() => expect(state).toMatchObject({ isProven: true, isLoading: false }));
  expect(view.reportProblem).toHaveBeenCalledTimes(2);
  expect(view.onComplete).not.toHaveBeenCalled();
  login.submitTicket('');
  await waitFor(() => expect(view.onComplete).toHaveBeenCalledTimes(1));
  expect(await countRequests('login/signin/twoFactor')).toBe(2);
});

test('the login starts over when the bank has accepted a code but its answer got lost', async () => {
  const login = new FirstLogin(view);
  void login.logIn(typed('ticket'));
  await until('ticket');
  await Services.generateCheckedTicket({ serviceInfo: { type: 'TWO_PHASE_LOGIN' } });
  const code = await readCode();
  await app.control('fault', { path: 'login/signin/twoFactor', kind: 'executed', delay: 50 });
  login.submitTicket(code);
  await waitFor(() => expect(view.reportProblem).toHaveBeenCalledTimes(1));
  await until('ticket');
  login.submitTicket(code);
  await until('credentials');
  expect(view.reportProblem).toHaveBeenLastCalledWith('Please login again');
  expect(view.onComplete).not.toHaveBeenCalled();
});

test('a one-time password is not called wrong when the bank has accepted it but its answer got lost', async () => {
  const { code } = await app.control<{ code: string }>('code', { customer: 'reader' });
  const credentials: LoginCredentials = { username: 'reader', password: code, type: 'otp' };
  await app.control('fault', { path: 'login/signin', kind: 'executed', delay: 50 });
  const login = new FirstLogin(view);
  await login.logIn(credentials);
  expect(view.reportProblem).toHaveBeenCalledTimes(1);
  expect(openSheet).not.toHaveBeenCalled();
  expect(view.forgetPassword).not.toHaveBeenCalled();
  await login.logIn(credentials);
  expect(view.reportProblem).toHaveBeenCalledTimes(1);
  expect(openSheet).toHaveBeenCalledTimes(1);
  expect(view.forgetPassword).toHaveBeenCalledTimes(1);
});

test('a customer who declines the login by finger on a retry does not get it', async () => {
  jest.spyOn(BiometricsUtils, 'isBiometricSensorAvailable').mockResolvedValueOnce(true);
  await app.control('fault', { path: 'customers/permissions', kind: 'refuse', key: 'service_error' });
  const login = new StepwiseLogin(view);
  void login.logIn(typed('demo'));
  await until('biometricOffer');
  login.answerBiometricOffer(true);
  await waitFor(() => expect(view.reportProblem).toHaveBeenCalledTimes(1));
  await until('biometricOffer');
  login.answerBiometricOffer(false);
  await waitFor(() => expect(view.onComplete).toHaveBeenCalledTimes(1));
  await expect(BiometricsUtils.isBiometricActivate()).rejects.toThrow();
});

test('a session that expires while the login by finger is offered ends the login instead of retrying for ever', async () => {
  jest.spyOn(BiometricsUtils, 'isBiometricSensorAvailable').mockResolvedValueOnce(true);
  const login = new StepwiseLogin(view);
  void login.logIn(typed('many'));
  await until('biometricOffer');
  await app.control('session/expire', {});
  login.answerBiometricOffer(true);
  await until('credentials');
  expect(view.reportProblem.mock.calls).toEqual([['Please login again']]);
  await expect(BiometricsUtils.isBiometricActivate()).rejects.toThrow();
});

test.each<[string, string | undefined, string[][]]>([
  ['ends without an error when no certificate is chosen', undefined, []],
  ['starts over when the session expires before the choice', 'NAMAD', [['Please login again']]],
])('a login by signature %s', async (_name, choice, told) => {
  jest.spyOn(LumoraBridge, 'isEnroll').mockResolvedValue(true);
  openSheet.mockImplementationOnce(
    () => ({ answer: app.control('session/expire', {}).then(() => choice) }) as never,
  );
  const login = new StepwiseLogin(view);
  await login.logIn(typed('sign'));
  expect([state, view.reportProblem.mock.calls]).toEqual([START, told]);
});

test.each([
  ['first', false],
  ['renewed', true],
])(
  'a %s login that the customer leaves before the bank answers is ended at the bank too',
  async (_name, isRenewed) => {
    const isOpen = (expected: boolean) =>
      waitFor(async () => expect((await app.control<unknown[]>('sessions')).length > 0).toBe(expected));
    if (isRenewed) {
      logInAs();
      session.expire();
    }
    const login = isRenewed ? new RenewedLogin(view) : new FirstLogin(view);
    await app.control('fault', { path: 'login/signin', kind: 'late', delay: 500 });
    void login.logIn(typed('demo'));
    await isOpen(true);
    if (isRenewed) SessionManager.clearData();
    login.abandon();
    await isOpen(false);
  },
);
