/** @jest-environment node */
import { signAs } from './testSignature';
import { openTestBank, refusalIn, type TestBank } from './testBank';
import type { TestClient } from './testClient';

/**
 * Lists only the fields that the tests read by type, so a row of the real reply may hold more.
 */
interface DepositRow {
  readonly deposit: { readonly depositNumber: string; readonly balance: { readonly total: number } };
}
/**
 * Covers only what is read by name. The card in the reply has further fields, such as the `status`
 * and `statusCause` that a later test checks with `toMatchObject`.
 */
interface CardRow {
  readonly card: { readonly pan: string; readonly nickname: string; readonly depositNumber: string };
}
interface Logged {
  readonly url: string;
  readonly body: string;
}

/**
 * The clock of the bank under test. `openTestBank` gets a function that reads this variable, so
 * adding to it moves the bank's time at once, without waiting. Months count from zero in
 * `Date.UTC`, so 9 is October.
 */
let now = Date.UTC(2025, 9, 20, 8);
let bank: TestBank;
let app: TestClient;

// The clock goes back before the bank opens, since the test before may have moved it. A bank of
// its own for each test keeps renamed cards, used codes and changed passwords from reaching the
// next one.
beforeEach(async () => {
  now = Date.UTC(2025, 9, 20, 8);
  bank = await openTestBank(() => now);
  app = bank.connect();
});
afterEach(() => bank.close());

test.each([
  ['a browser', true],
  ['a phone', false],
])(
  '%s logs in and sees the money that the ledger holds, and nothing of it is readable on the way',
  async (_, isBrowser) => {
    // Replaces the client from `beforeEach`, which was connected without saying which kind it is.
    app = bank.connect(isBrowser);
    await app.logIn('demo');
    // Sends a query value that is easy to recognise, so that the search through the log at the end
    // has something to look for.
    app.keepCookies(await app.get('customers/permissions', { version: 'V2' }));
    const { raw, data } = await app.post<{ depositList: DepositRow[] }>('deposit/list');
    // The ledger is read through the controls, not through the banking operation under test, so
    // the two figures come by different ways.
    const { balances } = await app.control<{ balances: { account: string; balance: number }[] }>('ledger');
    const shown = data.depositList.map(({ deposit }) => [deposit.depositNumber, deposit.balance.total]);
    // An empty list would let the loop below pass without a single comparison.
    expect(shown.length).toBeGreaterThan(4);
    for (const [account, balance] of shown) {
      // An account missing from the ledger gives `undefined` here, which equals no shown total, so
      // the test fails.
      expect(balances.find((entry) => entry.account === account)?.balance).toBe(balance);
    }
    // `data` has just yielded this field name, so its absence from `raw` shows that the reply did
    // not travel as plain JSON.
    expect(raw).not.toContain('depositNumber');
    const log = await app.control<Logged[]>('log');
    // Proves first that the login was logged. With an empty log, the search for readable content
    // below would succeed for the wrong reason.
    expect(log.map(({ url }) => url.split('?')[0])).toContain('/bank/login/signin');
    expect(JSON.stringify(log)).not.toMatch(/Demo-1234|"version":"V2"|version=V2/);
  },
);

describe('requests that a correct app never sends are refused', () => {
  const query = { version: 'V2' };
  // Each row holds a function instead of a running request. The table is built while the tests are
  // being collected, before `beforeEach` has set `app` and `bank`.
  test.each<[string, () => Promise<{ status: number; data: unknown }>, string, number]>([
    ['an unknown path', () => app.get('no/such'), 'illegal_request_error', 404],
    ['the wrong method', () => app.get('card/list'), 'illegal_request_error', 404],
    ['a missing field', () => app.post('card/nickname', { pan: '1' }), 'illegal_request_error', 400],
    ['an unknown field', () => app.post('card/list', { page: 1 }), 'illegal_request_error', 400],
    ['a field of another kind', () => app.post('card/easyRevoke', { pan: 1 }), 'illegal_request_error', 400],
    ['Persian digits', () => app.post('card/easyRevoke', { pan: '۱۲' }), 'illegal_request_error', 400],
    [
      'readable content beside a public key',
      () => app.get('customers/permissions?version=V2'),
      'illegal_request_error',
      400,
    ],
    [
      'readable content without one',
      () => app.get('customers/permissions', query, { isEncrypted: false }),
      'illegal_request_error',
      400,
    ],
    [
      'content for another key',
      () => app.get('customers/permissions', query, { headers: { pubKey: bank.publicKey } }),
      'invalid_key_exception',
      400,
    ],
    [
      'a header that says "undefined"',
      () => app.get('logout', undefined, { headers: { brand: 'undefined' } }),
      'illegal_request_error',
      400,
    ],
  ])('%s', async (_, call, expected, status) => {
    // Without a login, `card/list` is refused with `session_expire_error`, which would hide the
    // refusal that the row is about.
    await app.logIn('demo');
    const answer = await call();
    expect([refusalIn(answer), answer.status]).toEqual([expected, status]);
  });

  test('the same request id twice', async () => {
    const once = { headers: { 'X-Request-Id': 'MIVC-aaaa1111' } };
    // The first use has to succeed, so that the refusal of the second can only come from the
    // repeated id. No login is needed for this path.
    expect((await app.get('login/session', undefined, once)).status).toBe(200);
    expect(refusalIn(await app.get('login/session', undefined, once))).toBe('duplicate_request_error');
  });

  test('encrypted content that somebody has intercepted and sends again under a new id', async () => {
    await app.logIn('demo');
    const caught = app.catchCall('card/list', {});
    // The first sending only has to get past the check for duplicates; the second carries the same
    // content and is stopped by it.
    expect(refusalIn(await caught())).not.toBe('duplicate_request_error');
    expect(refusalIn(await caught())).toBe('duplicate_request_error');
  });
});

test('only a customer who is logged in reaches his cards; an ended session is told apart from a missing login', async () => {
  // The order of the steps matters: no session yet, then a session without a customer, then a
  // wrong password, then a real login. The first two are refused with different errors, which is
  // how an app can tell them apart.
  expect(refusalIn(await app.post('card/list'))).toBe('session_expire_error');
  app.keepCookies(await app.get('login/session'));
  expect(refusalIn(await app.post('card/list'))).toBe('constraint_permission_error');
  expect(refusalIn(await app.logIn('demo', 'wrong'))).toBe('invalid_credential_error');
  await app.logIn('demo');
  expect((await app.post('card/list')).status).toBe(200);
  await app.control('session/expire', {});
  expect(refusalIn(await app.post('card/list'))).toBe('session_expire_error');
  await app.logIn('demo');
  // Moves the bank's clock by 960,000 ms with no request in between, which is long enough for the
  // session to end by itself.
  now += 16 * 60_000;
  expect(refusalIn(await app.post('card/list'))).toBe('session_expire_error');
});

describe('second factor', () => {
  // Reads `app` when it is called, so it uses the client that belongs to the running test.
  const prove = (constraints: Record<string, string>) => app.post('login/signin/twoFactor', { constraints });

  test('the code from the SMS works once, in time, and not after three wrong attempts', async () => {
    // Orders a new code and reads it from the last message that the controls list. When no message
    // matches, the result is an empty string and the assertion that uses it fails.
    const order = async () => {
      await app.post('customers/generateTicket', { serviceInfo: { type: 'TWO_PHASE_LOGIN' } });
      const messages = await app.control<{ text: string }[]>('messages');
      return messages.at(-1)?.text.match(/Code: (\d+)/)?.[1] ?? '';
    };
    // The password is accepted, but the answer names what is still to be proved. Until then the
    // session is refused like one without a customer.
    expect((await app.logIn('ticket')).data.constraints).toEqual(['ticket']);
    expect(refusalIn(await app.post('card/list'))).toBe('constraint_permission_error');
    let code = await order();
    // Four minutes are enough to make the code too old, though the session itself lives on and can
    // order another.
    now += 4 * 60_000;
    expect(refusalIn(await prove({ ticket: code }))).toBe('ticket_error');
    code = await order();
    // Three wrong attempts use up the fresh code, so even the right one is refused afterwards. A
    // newly ordered code starts again from zero attempts.
    for (let wrong = 0; wrong < 3; wrong++)
      expect(refusalIn(await prove({ ticket: 'x' }))).toBe('ticket_error');
    expect(refusalIn(await prove({ ticket: code }))).toBe('ticket_error');
    expect((await prove({ ticket: await order() })).status).toBe(200);
    expect((await app.post('card/list')).status).toBe(200);
  });

  test('the customer’s signature over the text that the bank has given out', async () => {
    // The login answer tells whose signature the bank expects.
    const { nationalCode } = (await app.logIn('sign')).data;
    const { data } = await app.post<{ digitalSignatureInfo: { rawData: string } }>(
      'digitalSignature/generateRawData',
      { serviceName: 'LOGIN' },
    );
    const { rawData } = data.digitalSignatureInfo;
    const proof = (holder: string, text: string) => ({ digitalSignature: signAs(holder, text) });
    const refused = 'digital_signature_is_not_valid';
    // The refusals cover one condition each: another holder with the right text, the right holder
    // with a changed text, and a value that is no signature. They do not use up the text, because
    // the same `rawData` is accepted at the end.
    expect(refusalIn(await prove(proof('1234567891', rawData)))).toBe(refused);
    expect(refusalIn(await prove(proof(nationalCode, `${rawData}!`)))).toBe(refused);
    expect(refusalIn(await prove({ digitalSignature: 'x' }))).toBe(refused);
    expect((await prove(proof(nationalCode, rawData))).status).toBe(200);
  });

  test('a card number with a national code identifies a customer but gives no access', async () => {
    await app.logIn('demo');
    const { data } = await app.post<{ cards: CardRow[] }>('card/list');
    const body = { type: 'panWithNationalCode', nationalCode: '1234567891', pan: data.cards[0]?.card.pan };
    // Takes over the session of this weaker login in place of the full one, which was needed only
    // to learn a card number.
    app.keepCookies(await app.post('login/signin', body));
    expect(refusalIn(await app.post('card/list'))).toBe('constraint_permission_error');
    // A second factor does not raise such a login to a full one.
    expect(refusalIn(await prove({ ticket: '1' }))).toBe('constraint_permission_error');
  });
});

test('username and password are changed together or not at all', async () => {
  // Both new values are the same in each call, so the current password alone decides whether the
  // change goes through.
  const change = (currentPassword: string) =>
    app.post('account/changeUsernameAndPassword', {
      currentUsername: 'newname',
      newUsername: 'kaveh85',
      currentPassword,
      newPassword: 'Better-5678',
    });
  await app.logIn('newname');
  expect(refusalIn(await change('wrong'))).toBe('invalid_credential_error');
  // After the refused change, the old name and password still work and the flag is still set, so
  // neither half was applied.
  expect((await app.logIn('newname')).data).toMatchObject({ forceChangeUsernameInFirstLogin: true });
  expect((await change('Demo-1234')).status).toBe(200);
  expect((await app.logIn('kaveh85', 'Better-5678')).data).toMatchObject({
    forceChangeUsernameInFirstLogin: false,
  });
});

test('blocking a card or changing its second PIN takes the data printed on it', async () => {
  await app.logIn('demo');
  const pan = (await app.post<{ cards: CardRow[] }>('card/list')).data.cards[0]?.card.pan;
  app.keepCookies(await app.get('login/session'));
  // The expiry date has the form that `printedMonth` gives, year before month: "0707" is the
  // seventh month of 1407.
  const proof = { pan, pin: '123456', cvv2: '123', expirationDate: '0707' };
  // `changes` is spread last, so a test case can replace a single field of the valid proof.
  const change = (changes: object) =>
    app.post('card/changeSecondPassword', { ...proof, newPin: '654321', ...changes });
  expect(refusalIn(await change({ pin: '111111' }))).toBe('authentication_error');
  // Wrong dates: the month before the card expires, and the month of its expiry in the Gregorian calendar, while cards
  // use the Persian one.
  for (const expirationDate of ['0706', '2810'])
    expect(refusalIn(await change({ expirationDate }))).toBe('authentication_error');
  // Succeeds after three refused attempts, so these have not locked the card.
  expect((await change({})).status).toBe(200);
  // The old PIN fails here and the new one works below, which shows that the change reached the
  // card itself.
  expect(refusalIn(await app.post('card/revoke', proof))).toBe('authentication_error');
  expect((await app.post('card/revoke', { ...proof, pin: '654321' })).status).toBe(200);
});

test('what a customer changes on his cards stays until the bank starts afresh', async () => {
  const list = async () =>
    (await app.post<{ cards: CardRow[] }>('card/list')).data.cards.map(({ card }) => card);
  await app.logIn('demo');
  // Kept as it was before the changes, to be compared as a whole after the reset.
  const [first] = await list();
  await app.post('card/nickname', { pan: first?.pan, nickname: 'Travel' });
  await app.post('card/easyRevoke', { pan: first?.pan });
  const { id } = (await app.post<{ id: number }>('card/favorite/v2/save', { pan: '6219861099999999' })).data;
  // A new login shows that the changes belong to the bank's data and not to the session.
  await app.logIn('demo');
  expect((await list())[0]).toMatchObject({ nickname: 'Travel', status: 'HOT', statusCause: 'LOST_CARD' });
  expect((await app.post('card/favorite/v2/remove', { id: String(id) })).status).toBe(200);
  await app.control('reset', {});
  await app.logIn('demo');
  // The same seed builds the same first card again, so the comparison can be exact.
  expect((await list())[0]).toEqual(first);
});

describe('faults', () => {
  // `pan` is declared further down, which works because these helpers run only once the tests do.
  const rename = (nickname: string) => app.post('card/nickname', { pan, nickname });
  const nickname = async () =>
    (await app.post<{ cards: CardRow[] }>('card/list')).data.cards.find(({ card }) => card.pan === pan)?.card
      .nickname;
  let pan = '';
  // Runs after the outer `beforeEach`, which has already opened the bank and connected `app`.
  beforeEach(async () => {
    await app.logIn('demo');
    pan = (await app.post<{ cards: CardRow[] }>('card/list')).data.cards[0]?.card.pan ?? '';
  });

  test('"refuse" answers with the error, as often as asked, and does nothing', async () => {
    const fault = { path: 'card/nickname', kind: 'refuse', key: 'invalid_card_error', times: 2 };
    await app.control('fault', fault);
    expect([refusalIn(await rename('a')), refusalIn(await rename('a'))]).toEqual([
      'invalid_card_error',
      'invalid_card_error',
    ]);
    // Reading the name calls `card/list`, a different path from the faulty one. The third `rename`
    // then succeeds, as `times` was 2.
    expect(await nickname()).toBe('Household');
    expect((await rename('a')).status).toBe(200);
  });

  test.each([
    ['silent', 'Household'],
    ['executed', 'changed'],
  ])('"%s" gives no answer', async (kind, expected) => {
    await app.control('fault', { path: 'card/nickname', kind, delay: 20 });
    await expect(rename('changed')).rejects.toThrow();
    // The caller sees a failure either way. Only the stored name tells a request that was dropped
    // from one that was carried out without an answer.
    expect(await nickname()).toBe(expected);
  });

  test('"late" answers after the delay', async () => {
    await app.control('fault', { path: 'card/nickname', kind: 'late', delay: 60 });
    // Measures real time, since the bank's own clock stands still during the test.
    const start = performance.now();
    expect((await rename('changed')).status).toBe(200);
    // One millisecond less than the delay leaves room for timers that fire slightly early.
    expect(performance.now() - start).toBeGreaterThanOrEqual(59);
  });

  test('an unknown kind of fault is refused', async () => {
    // A refused control call rejects the promise, unlike a refused banking call, whose answer is
    // passed to `refusalIn`.
    await expect(app.control('fault', { path: 'card/nickname', kind: 'slow' })).rejects.toThrow(
      'is one of refuse',
    );
  });
});
