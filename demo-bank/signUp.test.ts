/** @jest-environment node */
import { openTestBank, refusalIn, type TestBank } from './testBank';
import type { TestClient } from './testClient';
import { signAs } from './testSignature';

interface Person {
  readonly username: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
}

let bank: TestBank;
let app: TestClient;

beforeEach(async () => {
  bank = await openTestBank();
  app = bank.connect();
});
afterEach(() => bank.close());

/** Opens a session with a card number and a national code. */
async function begin(username: string) {
  const people = await app.control<Person[]>('people');
  const { nationalCode, cards } = people.find((person) => person.username === username)!;
  const [{ pan, expires }] = cards as [Person['cards'][0]];
  app.keepCookies(await app.post('login/signin', { type: 'panWithNationalCode', nationalCode, pan }));
  const serviceInfo = { type: username ? 'RESET_STATIC_PASSWORD' : 'SIGNUP' };
  const post = async (path: string, body: object) => refusalIn(await app.post(path, body));
  return {
    post,
    async showPhone() {
      await post('customers/generateTicket', { serviceInfo });
      const messages = await app.control<{ text: string }[]>('messages');
      const ticket = /\d{5}/.exec(messages.at(-1)!.text)![0];
      return post('customers/validateTicket', { ticket, serviceInfo });
    },
    showCard: (change: object = {}) =>
      post('card/authenticate', { pan, pin: '123456', cvv2: '123', expirationDate: expires, ...change }),
    reset: (newPassword = 'Better-5678') =>
      post('account/resetPassword', { newPassword, channelName: 'MOBILE_SERVICES_GPRS' }),
    create: (username: string) =>
      post('account/create', { username, password: 'Better-5678', channelName: 'MOBILE_SERVICES_GPRS' }),
  };
}

test('a password can be reset once, by a customer who has both the phone and the card', async () => {
  const { showPhone, showCard, reset, create, post } = await begin('demo');
  const refused = 'constraint_permission_error';
  expect(await reset()).toBe(refused);
  // The card was shown before the phone was proven, so it doesn't count.
  expect(await showCard()).toBeUndefined();
  expect(await reset()).toBe(refused);
  expect(await post('customers/generateTicket', { serviceInfo: { type: 'TWO_PHASE_LOGIN' } })).toBe(refused);
  expect(await showPhone()).toBeUndefined();
  expect(await reset()).toBe(refused);
  expect(await showCard({ pin: '1' })).toBe('authentication_error');
  expect(await showCard()).toBeUndefined();
  expect(await create('other5')).toBe('user_channel_already_exist_error');
  expect(await reset('short')).toBe('password_strength_level_error');
  expect(await reset()).toBeUndefined();
  expect(await reset('Another-5678')).toBe(refused);
  expect(await post('card/list', {})).toBe(refused);
  expect(refusalIn(await app.logIn('demo'))).toBe('invalid_credential_error');
  expect((await app.logIn('demo', 'Better-5678')).status).toBe(200);
  // A customer who is logged in can't reset his password, but changes it elsewhere in the app.
  expect(await reset()).toBe('incomplete_request_error');
});

test('changing the mobile number takes the card or a login, and the code sent to the new number', async () => {
  const { post, showCard, reset } = await begin('demo');
  const mobileNumber = '09351234567';
  const send = () => post('customers/generateTicketForEditMobileNumber', { mobileNumber });
  const change = (ticket = '') =>
    post('account/updateMobileNumberWithCardAuthentication', { mobileNumber, ticket });
  expect(await send()).toBe('constraint_permission_error');
  await showCard();
  expect(await send()).toBeUndefined();
  const [message] = await app.control<{ to: string; text: string }[]>('messages');
  expect(message?.to).toBe(mobileNumber);
  expect(await change('00000')).toBe('invalid_ticket_error');
  expect(await change(/\d{5}/.exec(message?.text ?? '')?.[0])).toBeUndefined();
  expect(await send()).toBe('constraint_permission_error');
  expect(await reset()).toBe('constraint_permission_error');
});

test('a new customer must choose a username that nobody else has', async () => {
  const { showPhone, showCard, reset, create } = await begin('');
  await showPhone();
  await showCard();
  expect(await reset()).toBe('invalid_credential_error');
  expect(await create('demo')).toBe('duplicate_entity_error');
  expect(await create('shirin85')).toBeUndefined();
  expect((await app.logIn('shirin85', 'Better-5678')).status).toBe(200);
});

test.each([
  ['demo', 'RESET_PASSWORD'],
  ['', 'SIGN_UP'],
  ['empty', 'INAUGURATE_DEPOSIT'],
  ['a stranger', 'CREATE_CUSTOMER'],
])('a certificate shows what "%s" still lacks: %s', async (username, state) => {
  app.keepCookies(await app.get('login/session'));
  const people = await app.control<Person[]>('people');
  const nationalCode = people.find((person) => person.username === username)?.nationalCode ?? '0499370899';
  const inquire = (signed: string) =>
    app.post('customers/thirdParty/stateInquiryDetail', {
      authentication: { rawData: '09120000000', signature: signAs(nationalCode, signed) },
    });
  expect((await inquire(`09120000000${nationalCode}`)).data).toMatchObject({ state });
  expect(refusalIn(await inquire('09120000000'))).toBe('digital_signature_is_not_valid');
});
