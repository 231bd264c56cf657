/** @jest-environment node */
import { DAY } from './calendar';
import { openTestBank, refusalIn, type TestBank } from './testBank';
import type { TestClient } from './testClient';

/**
 * Covers just the fields that the tests read from an entry of the deposit list.
 */
interface Owned {
  readonly deposit: { readonly depositNumber: string; readonly balance: { readonly total: number } };
}
/**
 * The outcome of one bill in a batch. A refused bill carries the name of its error in `problem`,
 * while the request as a whole still succeeds.
 */
interface Result {
  readonly success: boolean;
  readonly problem?: string;
}

/**
 * The deposit that `balance` looks up, so `cost` measures payments from this one and from no
 * other.
 */
const DAILY = '120-800-4530217-1';
/**
 * One owner alone can't pay from this deposit, so the tests use it for orders that must be
 * refused.
 */
const JOINT = '131-800-9026115-2';
const WATER = { billId: '1234567800015', payId: '125000301' };
const GAS = { billId: '8110237104131', payId: '43100302' };
/**
 * Differs from `GAS` in the last two digits of the bill ID alone, and is refused as a type of bill
 * that the bank does not support.
 */
const UNKNOWN = { billId: '8110237104105', payId: '43100302' };

/**
 * The time that the bank sees, in milliseconds. Months count from zero, so 9 is October and this
 * is 20 October 2025, 08:00 UTC.
 */
let now = Date.UTC(2025, 9, 20, 8);
let bank: TestBank;
let app: TestClient;

async function balance(): Promise<number> {
  const { data } = await app.post<{ depositList: Owned[] }>('deposit/list');
  const owned = data.depositList.find(({ deposit }) => deposit.depositNumber === DAILY);
  // If the deposit is not in the list, the result is NaN, and a cost worked out from it equals no
  // expected sum.
  return owned?.deposit.balance.total ?? Number.NaN;
}

/** What a payment takes from the deposit. */
async function cost(pay: () => Promise<unknown>): Promise<number> {
  // The difference is a net one: money that comes back while `pay` runs lowers it, and a refused
  // payment should leave it at 0.
  const before = await balance();
  await pay();
  return before - (await balance());
}

/**
 * Reads the number of the first card from the bank, which needs a login; the PIN and the other
 * printed data are fixed here.
 */
async function card() {
  const { data } = await app.post<{ cards: { card: { pan: string } }[] }>('card/list');
  return { pan: data.cards[0]?.card.pan, pin: '123456', cvv2: '123', expirationDate: '0707' };
}

// Each test gets a bank of its own and a fresh login, so bills paid in one test are unpaid in the
// next. The clock is set back too, because a test below moves it.
beforeEach(async () => {
  now = Date.UTC(2025, 9, 20, 8);
  // Takes a function instead of a number, so that the bank sees later changes of `now`.
  bank = await openTestBank(() => now);
  app = await bank.enter('demo');
});
afterEach(() => bank.close());

describe('bills', () => {
  const preview = async ({ billId, payId }: typeof WATER, totalAmount = 0) =>
    (await app.get('payments/bill/preview', { billId: Number(billId), payId: Number(payId), totalAmount }))
      .data;
  // `more` is spread last, so a caller can add a mobile number or replace the deposit.
  const pay = async (billsInfo: object[], more = {}) =>
    app.post<{ billsPaymentInfo: Result[] }>('payments/bill/deposit/pay', {
      depositNumber: DAILY,
      billsInfo,
      ...more,
    });

  test('each bill is paid once or refused on its own, and the deposit pays exactly their sum', async () => {
    expect(await preview(WATER)).toMatchObject({ amount: 1_250_000, type: 'WATER', isPaid: false });
    const spent = await cost(async () => {
      // Puts a refused bill between two good ones and repeats the first at the end, which shows
      // that a refusal stops neither the rest of the batch nor the check for duplicates within it.
      const { data } = await pay([WATER, UNKNOWN, GAS, WATER], { mobileNumber: '09121234567' });
      expect(data.billsPaymentInfo.map(({ success, problem }) => problem ?? success)).toEqual([
        true,
        'BillTypeSupportException',
        true,
        'DuplicateTransactionException',
      ]);
    });
    // The pay IDs hold these amounts in thousands, before their last five digits: 125000301 gives
    // 1250, so 1,250,000, and 43100302 gives 431, so 431,000. The second `WATER` adds nothing.
    expect(spent).toBe(1_250_000 + 431_000);
    expect(await preview(WATER)).toMatchObject({ isPaid: true });
    const [receipt] = await app.control<{ to: string; text: string }[]>('messages');
    expect(receipt).toMatchObject({ to: '09121234567', text: expect.stringContaining('1,250,000') });
  });

  test('bills can be paid by card without a login, with all data printed on the card', async () => {
    // The card must be read before the next line swaps the cookies of the login for those of a new
    // session.
    const proof = await card();
    app.keepCookies(await app.get('login/session'));
    // `change` comes after `proof`, so a test can spoil one detail of the card and keep the
    // others.
    const payByCard = (change: object) =>
      app.post<{ billsPaymentInfo: Result[] }>('payments/bill/card/pay', {
        ...proof,
        ...change,
        billsInfo: [GAS],
      });
    // The refused attempt comes first, so the success after it also shows that a wrong PIN leaves
    // the bill unpaid.
    expect(refusalIn(await payByCard({ pin: '1' }))).toBe('authentication_error');
    expect((await payByCard({})).data.billsPaymentInfo).toEqual([expect.objectContaining({ success: true })]);
  });

  test('a large sum from a deposit needs the code that the bank has sent for it', async () => {
    await app.logIn('ticket');
    // Asks for a code of the given type and reads it from the newest message, as a customer would
    // from his phone. Without a code in that message the result is an empty string.
    const order = async (type: string) => {
      await app.post('customers/generateTicket', { serviceInfo: { type } });
      const messages = await app.control<{ text: string }[]>('messages');
      return messages.at(-1)?.text.match(/Code: (\d+)/)?.[1] ?? '';
    };
    // This user's login has a second step with a code of its own type, which must be done before
    // the requests below.
    await app.post('login/signin/twoFactor', { constraints: { ticket: await order('TWO_PHASE_LOGIN') } });
    expect(await preview(WATER)).toMatchObject({ constraints: [] });
    // The bill is the same as in the line before; the higher total alone brings the demand for a
    // code.
    expect(await preview(WATER, 4_000_000)).toMatchObject({ constraints: ['ticket'] });
    // Another customer is logged in here, so the payment comes from the first deposit in his list
    // instead of `DAILY`.
    const [own] = (await app.post<{ depositList: Owned[] }>('deposit/list')).data.depositList;
    const source = { depositNumber: own?.deposit.depositNumber };
    const large = [{ ...WATER, payId: '600000301' }];
    // The same order is sent twice, first without a code and then with one, so the code is the
    // sole difference between refusal and success.
    expect(refusalIn(await pay(large, source))).toBe('invalid_ticket_error');
    const ticket = await order('DEPOSIT_BATCH_BILL_PAYMENT');
    expect((await pay(large, { ...source, constraints: { ticket } })).status).toBe(200);
  });
});

test('a top-up costs tax as well; short numbers, unknown prefixes and other amounts are refused', async () => {
  const charge = (mobileNumber: string, amount = '50000') =>
    app.post('payments/topup/deposit/pay', { depositNumber: DAILY, mobileNumber, amount });
  const previewed = await app.get('payments/topup/preview', {
    mobileNumber: '+989121234567',
    amount: 50_000,
  });
  // The tax is a tenth: 50,000 + 5,000 = 55,000. The number sent with +98 comes back in its local
  // form with a leading 0.
  expect(previewed.data).toMatchObject({
    operator: { id: 'mci' },
    appliedAmount: 55_000,
    mobileNumber: '09121234567',
  });
  expect(await cost(() => charge('09121234567'))).toBe(55_000);
  // This number has ten digits instead of eleven. The next one has the right length but a prefix
  // that belongs to no operator, so each refusal has its own error.
  expect(refusalIn(await charge('0912123456'))).toBe('invalid_mobile_number_error');
  expect(refusalIn(await charge('09881234567'))).toBe('operatorError');
  expect(refusalIn(await charge('09121234567', '50001'))).toBe('invalid_amount_error');
});

test('the price of a service depends on what the customer has typed, and he pays it once', async () => {
  // The second parameter is the sum to pay, and the preview must return the same 7,500,000 as its
  // amount.
  const tuition = { paymentServiceId: '1211', inputParameters: { 1: '401243', 2: '7500000' } };
  const pay = () => app.post('payments/thirdParty/depositPayment', { ...tuition, depositNumber: DAILY });
  const preview = (order: object) => app.post('payments/thirdParty/getPaymentPreview', order);
  expect((await preview(tuition)).data).toMatchObject({ amount: 7_500_000, paymentServiceType: 'OTHER' });
  expect(refusalIn(await preview({ ...tuition, inputParameters: { 1: '', 2: '7500000' } }))).toBe(
    'validation_error',
  );
  // This service has a fixed price, so its preview works without parameters.
  expect((await preview({ paymentServiceId: '1102' })).data).toMatchObject({ amount: 100_000 });
  expect(await cost(pay)).toBe(7_500_000);
  // The check runs inside `cost`, so one line shows both that the second payment is refused and
  // that it takes nothing.
  expect(await cost(async () => expect(refusalIn(await pay())).toBe('duplicate_entity_error'))).toBe(0);
});

// Each row has a name for the title, the path and an order that is complete except for the consent
// of the second owner. Some paths name the paying deposit differently, so the orders share no
// common base.
test.each([
  [
    'a transfer',
    'transfers/depositToDeposit/doTransfer',
    { depositNumber: JOINT, destinationDepositNumber: DAILY, amount: 1_000_000 },
  ],
  [
    'a scheduled transfer',
    'transfers/depositToDeposit/autoTransfer',
    {
      sourceDepositNumber: JOINT,
      destinationDepositNumber: DAILY,
      amount: 1_000_000,
      autoTransactionDateDetails: [{ issueDate: '2025-11-01T0:0:00+0330' }],
    },
  ],
  ['a bill', 'payments/bill/deposit/pay', { depositNumber: JOINT, billsInfo: [WATER] }],
  [
    'an instalment',
    'loan/deposit/pay',
    { depositNumber: JOINT, loanNumber: '131.620.7718204.1', amount: 1_000_000 },
  ],
  [
    'instalments to come',
    'loan/changeAutoPaymentDeposit',
    { depositNumber: JOINT, loanNumber: '131.620.7718204.1' },
  ],
  [
    'a certificate',
    'digitalSignature/withdrawLumoraCommission',
    { depositNumber: JOINT, serviceType: 'ISSUE_NAMAD_CERTIFICATE' },
  ],
])('nobody pays %s alone from a deposit that needs both owners', async (_, path, order) => {
  expect(refusalIn(await app.post(path, order))).toBe('withdrawal_not_allowed_error');
  // An error alone would not prove that nothing was booked, so the bank's own record of moves must
  // be empty as well.
  expect(await app.control('moves')).toEqual({});
});

describe('cash without a card', () => {
  interface Request {
    readonly password: string;
    readonly referenceId: string;
    readonly status: string;
  }
  const register = async (change = {}) =>
    app.post<Request>('cardlessCash/registerCardlessCash', {
      amount: '2000000',
      title: 'Taxi',
      depositNumber: DAILY,
      requestForOwner: false,
      receiverMobileNumber: '09121234567',
      ...change,
    });
  const report = async (filter = {}) => {
    // Built anew at each call from the current `now`, so the period still covers all requests
    // after the clock has moved.
    const period = { fromDate: now - 30 * DAY, toDate: now + DAY, length: 50, descending: true };
    const body = { ...period, ...filter };
    return (await app.post<{ infos: Request[] }>('cardlessCash/getCardlessCashReport', body)).data.infos;
  };
  const cancel = (referenceId: string) => app.get('cardlessCash/cancelCardlessCash', { referenceId });

  test('leaves the deposit while it waits, and comes back when nobody fetches it', async () => {
    const before = await balance();
    // The awaits in the array run one after another, so the requests are registered in this order,
    // and the report, newest first, lists them in reverse.
    const [fetched, canceled, late] = [await register(), await register(), await register()].map(
      ({ data }) => data,
    );
    // Three requests of 2,000,000 each have left the deposit, although nobody has fetched any cash
    // yet.
    expect(await balance()).toBe(before - 6_000_000);
    await app.control('cash', { password: fetched?.password });
    // A password works once; the second try finds no cash.
    await expect(app.control('cash', { password: fetched?.password })).rejects.toThrow('No cash');
    await cancel(canceled?.referenceId ?? '');
    expect(refusalIn(await cancel(canceled?.referenceId ?? ''))).toBe('invalid_cardless_cash_status_error');
    // The filter has the number with 989 while the requests were registered with 09, so both forms
    // must match.
    expect((await report({ receiverMobileNumber: '989121234567' })).map(({ status }) => status)).toEqual([
      'REGISTERED',
      'CANCELED',
      'SUCCESSFUL',
    ]);
    // One millisecond more than a day, which is enough for the request that still waits to expire.
    now += DAY + 1;
    await app.logIn('demo');
    expect((await report({ status: 'EXPIRED' }))[0]?.referenceId).toBe(late?.referenceId);
    // The canceled and the expired request have each returned 2,000,000, so just the fetched one
    // is still missing.
    expect(await balance()).toBe(before - 2_000_000);
  });

  test.each([
    ['more than there is', { amount: '900000000000' }, 'insufficient_funds_error'],
    ['dollars', { depositNumber: '120-920-4530217-1' }, 'invalid_currency_error'],
    ['a joint deposit', { depositNumber: JOINT }, 'withdrawal_not_allowed_error'],
    ['a short number', { receiverMobileNumber: '0912' }, 'invalid_mobile_number_error'],
  ])('is refused for %s', async (_, change, expected) => {
    expect(refusalIn(await register(change))).toBe(expected);
  });
});

describe('gift cards', () => {
  test('is paid for, listed on its day, and keeps its design', async () => {
    const order = {
      chargeAmount: '4500000',
      currency: 'IRR',
      imageId: 'yalda',
      title: ' ',
      text: 'A good wish',
      color: '31C48D',
      receiverMobile: '09121234567',
      depositNumber: DAILY,
    };
    const buy = (more = {}) =>
      app.post<{ pan: string; cvv2: string }>('giftCard/issueNewCard/payByDeposit', { ...order, ...more });
    const spent = await cost(async () => {
      const { data: card } = await buy();
      // The day on which `beforeEach` sets the clock, used as both ends of the period.
      const day = '2025-10-20';
      const period = { issueDateFrom: day, issueDateTo: day, length: 50 };
      expect((await app.post('giftCard/purchasedCardsReport', period)).data).toMatchObject({
        totalCount: 1,
        purchasedGiftCards: [{ pan: card.pan, imageId: 'yalda', giftCardStatus: 'NOT_ACTIVATED' }],
      });
      const { data: details } = await app.post('giftCard/getGiftCardDetails', { pan: card.pan });
      expect(details).toMatchObject({ cvv2: card.cvv2, text: 'A good wish', color: '31C48D' });
      // These two refused orders stay inside `cost`, so the total below also proves that they took
      // nothing.
      expect(refusalIn(await buy({ chargeAmount: 400_000 }))).toBe('invalid_amount_error');
      expect(refusalIn(await buy({ imageId: 'gone' }))).toBe('invalid_card_template_error');
    });
    expect(spent).toBe(4_500_000);
  });

  test('one from a branch takes money once', async () => {
    const chargeCards = [{ cardPAN: '9900018000000012', amount: '2000000' }];
    const charge = () => app.post('card/chargeCard', { depositNumber: DAILY, chargeCards });
    const spent = await cost(async () => {
      expect((await charge()).data).toMatchObject([{ doneCompletely: true }]);
      // A repeated charge is not refused as a whole; the entry of the card tells that it was not
      // done.
      expect((await charge()).data).toMatchObject([{ doneCompletely: false }]);
    });
    expect(spent).toBe(2_000_000);
  });
});
