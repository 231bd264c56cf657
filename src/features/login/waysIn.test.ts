import { ConnectedApp } from '../../../demo-bank/connectApp';
import { signAs } from '../../../demo-bank/testSignature';
import { configure, waitFor } from '@testing-library/react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { session } from '#/network/session';
import { SessionManager } from '#/network/SessionManager';
import { storage } from '#/platform/storage';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { getInfo } from '#/utils/customer/customerInformation';
import { takePhone } from '#/utils/customer/phoneOwner';
import { type LoginCredentials, type Login, type LoginState, START } from './process/Login';
import { RenewedLogin } from './process/RenewedLogin';
import { StepwiseLogin } from './process/StepwiseLogin';
import { RoadSession } from './proof/RoadSession';
import { enterAtOnce, keepAsOwner, type SignedUp } from './signUp/takeOverLogin';

jest.mock('#/platform/credentials');
// On a busy machine, the demo bank takes longer to answer.
configure({ asyncUtilTimeout: 10_000 });

const PASSWORD = 'Demo-1234';
const NEW_PASSWORD = 'Better-5678';

interface Person {
  readonly username: string;
  readonly cif: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string }[];
}

let app: ConnectedApp;
let people: ReadonlyMap<string, Person>;
beforeAll(async () => {
  app = await ConnectedApp.open();
  const list = await app.control<Person[]>('people');
  // Several people of the demo bank have no user name, and the map keeps the last of them. The list is reversed so that
  // this is the woman with a card, not an applicant.
  people = new Map(list.reverse().map((person) => [person.username, person]));
});
afterAll(async () => {
  await app.close();
  // A timer still has to tell the login screens that the login by finger has changed.
  await new Promise((resolve) => setTimeout(resolve, 1000));
});

const find = (username: string): Person => {
  const person = people.get(username);
  if (!person) throw new Error(`The bank knows no "${username}".`);
  return person;
};

let state: LoginState = START;
const view = {
  show: (next: LoginState) => void (state = next),
  reportProblem: jest.fn(),
  reportMistake: jest.fn(),
  forgetPassword: jest.fn(),
  onComplete: jest.fn(),
  logOut: () => SessionManager.clearData(),
};
const until = (step: LoginState['step']) =>
  waitFor(() => expect(state).toMatchObject({ step, isLoading: false }));

/**
 * After a one-time password, the app delays the customer's next login until there is a new code. This skips the wait.
 */
const waitForNextCode = () => storage.removeMany(['lastOtpUsageTime', 'lastOtpRemainTime']);

const typed = (username: string, password = PASSWORD): LoginCredentials => ({
  username,
  password,
  type: 'usernamePassword',
});

async function readCode(): Promise<string> {
  await Services.generateCheckedTicket({ serviceInfo: { type: 'TWO_PHASE_LOGIN' } });
  const messages = await app.control<{ text: string }[]>('messages');
  return /\d+/.exec(messages.at(-1)?.text ?? '')?.[0] ?? '';
}

/** Logs in up to the second factor, if the bank wants one. */
async function begin(login: Login, credentials: LoginCredentials): Promise<void> {
  void login.logIn(credentials);
  await waitFor(() => expect(state.isWaiting || view.onComplete.mock.calls.length > 0).toBe(true));
}

async function identify(username: string): Promise<RoadSession> {
  const { nationalCode, cards } = find(username);
  const road = new RoadSession();
  await road.open({ nationalCode, panNumber: cards[0]?.pan ?? '' });
  return road;
}

async function signUp(username: string, name: string): Promise<void> {
  const { nationalCode } = find(username);
  const rawData = '09121112233';
  const login = { username: name, password: NEW_PASSWORD };
  const command = Services.signUpCustomerOrResetPassword({
    rawData,
    signature: signAs(nationalCode, rawData + nationalCode),
    ...login,
    affectedChannels: [],
  });
  const outcome = await command.carryOut(() => true);
  if (outcome.is !== 'done') throw new Error(`The bank says "${outcome.is}".`);
  const customer = outcome.answer as SignedUp;
  if (!(await enterAtOnce(customer, login))) await keepAsOwner(customer, login);
}

/** Ways to log in on a phone that belongs to "demo" and stores his login by finger. */
const WAYS: Readonly<Record<string, () => Promise<unknown>>> = {
  'a password': () => begin(new StepwiseLogin(view), typed('demo')),
  'a one-time password': async () => {
    const { code } = await app.control<{ code: string }>('code', { customer: 'demo' });
    await begin(new StepwiseLogin(view), { username: 'demo', password: code, type: 'otp' });
  },
  'a finger': async () =>
    begin(new StepwiseLogin(view), {
      ...typed('demo'),
      ...(await BiometricsUtils.getBiometricData()),
      isBiometric: true,
    }),
  'a face': async () => {
    const login = new StepwiseLogin(view);
    await begin(login, typed('ticket'));
    System.getInstance().screenScope = {
      navigateTo: ({ passProps }: { passProps: { onFaceLoginAuthenticationCompleted: () => void } }) =>
        void Apis.login.signin
          .loginWithFaceAuthentication({ token: `face-${find('ticket').nationalCode}` })
          .then(passProps.onFaceLoginAuthenticationCompleted),
    } as never;
    login.openFaceLogin();
    await until('biometricOffer');
    login.answerBiometricOffer(false);
    await waitFor(() => expect(view.onComplete).toHaveBeenCalled());
  },
  'a code by SMS': async () => {
    const login = new StepwiseLogin(view);
    await begin(login, typed('ticket'));
    login.submitTicket(await readCode());
    await until('biometricOffer');
    login.answerBiometricOffer(true);
    await waitFor(() => expect(view.onComplete).toHaveBeenCalled());
  },
  'a password but no second factor': () => begin(new StepwiseLogin(view), typed('ticket')),
  'a login by certificate': () => signUp('', 'shirin85'),
  'a new password by certificate': () => signUp('demo', 'demo'),
  'a card': () => identify('many'),
};

const EVENTS: Readonly<Record<string, () => Promise<unknown> | void>> = {
  'and stays': () => undefined,
  'and leaves': () => SessionManager.clearData(),
  'and the session expires': expire,
  'and renews the session': async () => {
    await expire();
    const username = session.way?.username ?? '';
    const login = new RenewedLogin(view);
    await begin(login, typed(username, username === 'shirin85' ? NEW_PASSWORD : PASSWORD));
    if (state.step === 'ticket') login.submitTicket(await readCode());
  },
  'and somebody else renews it': async () => {
    await expire();
    view.reportProblem.mockClear();
    void new RenewedLogin(view).logIn(typed('many'));
    await waitFor(() => expect(view.reportProblem).toHaveBeenCalled());
  },
  'and has changed it elsewhere': async () => {
    await Apis.account
      .changeUserPassword({ currentPassword: PASSWORD, newPassword: NEW_PASSWORD })
      .carryOut();
    await expire();
    const login = new RenewedLogin(view);
    await login.logIn({ ...typed('demo'), ...(await BiometricsUtils.getBiometricData()), isBiometric: true });
    await begin(login, typed('demo', NEW_PASSWORD));
  },
  'and a card is shown': () => identify('many').catch(() => undefined),
};

async function expire(): Promise<void> {
  const wasLoggedIn = SessionManager.isLogin() && !SessionManager.isTemporary();
  await app.control('session/expire', {});
  const navigateTo = jest.fn();
  System.getInstance().screenScope = { navigateTo } as never;
  void Apis.deposit.liteList().catch(() => undefined);
  await waitFor(() => expect(session.stage).not.toBe('customer'));
  if (wasLoggedIn) expect(navigateTo.mock.lastCall[0].screenName).toBe(ScreensName.loginModal);
  view.onComplete.mockClear();
  await waitForNextCode();
}

async function look(): Promise<string[]> {
  const owner = (await getInfo()).MOBILE_BANK?.BANK?.nationalCode;
  const name = [...people.values()].find(({ nationalCode }) => nationalCode === owner)?.username;
  const finger = await BiometricsUtils.getBiometricData().catch(() => undefined);
  const open = await app.control<{ stage: string; customer: string }[]>('sessions');
  return [
    `${session.stage} ${session.way?.username ?? ''}`.trim(),
    `${name || 'shirin85'}, ${finger ? `${finger.username} ${finger.password}` : 'no finger'}`,
    open.map(({ stage, customer }) => `${stage} ${customer}`).join(', '),
  ];
}

beforeEach(async () => {
  SessionManager.clearData();
  await app.control('reset', {});
  await waitForNextCode();
  jest.clearAllMocks();
  state = START;
  System.getInstance().mivoServerConfigs.loginWithLumoraAuthentication = true;
  await app.visit();
  await takePhone(find('demo'));
  await BiometricsUtils.activateBiometric('demo', PASSWORD);
});

const HIS = `demo, demo ${PASSWORD}`;
const GUEST = `ticket, ticket ${PASSWORD}`;

// Expected: who is logged in; who owns the phone, and which login his finger opens; which sessions the bank has open.
test.each<[string, string, string, string, string]>([
  ['a password', 'and stays', 'customer demo', HIS, 'customer demo'],
  ['a password', 'and leaves', 'anonymous', HIS, ''],
  ['a password', 'and the session expires', 'expired demo', HIS, ''],
  ['a password', 'and renews the session', 'customer demo', HIS, 'customer demo'],
  ['a password', 'and somebody else renews it', 'anonymous', HIS, ''],
  ['a password', 'and has changed it elsewhere', 'customer demo', 'demo, no finger', 'customer demo'],
  ['a password', 'and a card is shown', 'customer demo', HIS, 'customer demo'],
  ['a one-time password', 'and stays', 'customer demo', HIS, 'customer demo'],
  ['a one-time password', 'and renews the session', 'customer demo', HIS, 'customer demo'],
  ['a one-time password', 'and somebody else renews it', 'anonymous', HIS, ''],
  ['a finger', 'and renews the session', 'customer demo', HIS, 'customer demo'],
  ['a finger', 'and somebody else renews it', 'anonymous', HIS, ''],
  ['a finger', 'and has changed it elsewhere', 'customer demo', 'demo, no finger', 'customer demo'],
  ['a face', 'and stays', 'customer ticket', 'ticket, no finger', 'customer ticket'],
  ['a face', 'and somebody else renews it', 'anonymous', 'ticket, no finger', ''],
  ['a code by SMS', 'and stays', 'customer ticket', GUEST, 'customer ticket'],
  ['a code by SMS', 'and renews the session', 'customer ticket', GUEST, 'customer ticket'],
  ['a password but no second factor', 'and stays', 'secondFactor ticket', HIS, 'secondFactor ticket'],
  ['a password but no second factor', 'and leaves', 'anonymous', HIS, ''],
  ['a password but no second factor', 'and a card is shown', 'named', HIS, 'named many'],
  ['a login by certificate', 'and stays', 'customer shirin85', 'shirin85, no finger', 'customer shirin85'],
  [
    'a login by certificate',
    'and renews the session',
    'customer shirin85',
    'shirin85, no finger',
    'customer shirin85',
  ],
  ['a login by certificate', 'and somebody else renews it', 'anonymous', 'shirin85, no finger', ''],
  ['a new password by certificate', 'and stays', 'anonymous', `demo, demo ${NEW_PASSWORD}`, ''],
  ['a card', 'and stays', 'named', HIS, 'named many'],
  ['a card', 'and the session expires', 'anonymous', HIS, ''],
  ['a card', 'and a card is shown', 'named', HIS, 'named many'],
])('somebody logs in with %s %s', async (way, event, ...expected) => {
  await WAYS[way]?.();
  await EVENTS[event]?.();
  await waitFor(async () => expect(await look()).toEqual(expected));
});
