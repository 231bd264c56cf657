import { ConnectedApp } from '../../../demo-bank/connectApp';
import { ibanAt, ibanOf } from '../../../demo-bank/numbers';
import { signAs } from '../../../demo-bank/testSignature';
import type { MadeTransfer } from '../../../demo-bank/TransferBook';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import type { CardPaymentInfo, DepositPaymentInfo } from '#/models/PaymentInfo';
import { Transfer } from '#/models/Transfer';
import type { TransferParams } from '#/models/TransferParams';
import { User } from '#/models/User';
import type { Command } from '#/network/Command';
import { Networking } from '#/network/Networking';
import { Services } from '#/network/Services';
import type { TransferAnswer } from '#/network/services/transferServices';
import { cardSources } from '../cards/cardEnums';
import { AccountUtils } from '../accounts/AccountUtils';
import { CardUtils } from '../cards/CardUtils';
import { ExceptionMessageResolver } from '../errors/ExceptionMessageResolver';
import { explainRefusal } from './transferErrors';
import { TransferUtils } from './TransferUtils';

const DAILY = '120-800-4530217-1';
const SAVINGS = '120-810-4530217-1';
const CURRENT = '131-100-7718204-1';
const MILLION = 1_000_000;

let app: ConnectedApp;
beforeEach(async () => {
  app = await ConnectedApp.open();
  System.getInstance().mivoServerConfigs.permissions = {
    showAchReasons: true,
    showRtgsReasons: true,
    showNormalTransferReason: true,
  };
  await app.logIn('demo');
});
afterEach(async () => {
  app.bank.checkLedger();
  await app.close();
});

const preview = TransferUtils.loadTransferPreview;

type DoTransfer = (
  params: TransferParams,
) => Command<TransferAnswer> | Promise<Command<TransferAnswer> | undefined>;

/**
 * Carries out a transfer. Gives the bank's answer if it is done, the customer's text and the error key if it is
 * refused, or else the kind of outcome.
 */
async function confirm(params: TransferParams, doTransfer: DoTransfer) {
  const outcome = await (await doTransfer(params))?.carryOut();
  if (outcome?.is === 'done') return outcome.answer;
  if (outcome?.is !== 'refused') return { is: outcome?.is };
  const { error } = outcome;
  return { text: explainRefusal(error, params.transferType), key: error.message };
}

/** What the customer enters besides the amount. Without a card's data he pays from the deposit. */
type Entered = Partial<Omit<CardPaymentInfo, 'paymentSource'>> & Pick<Partial<DepositPaymentInfo>, 'reason'>;

/** Makes a transfer from the preview to the receipt, in the same steps as the screens. */
async function transfer(
  params: TransferParams,
  entered: Entered = {},
  doTransfer: DoTransfer = TransferUtils.doTransfer,
) {
  const { twoPhaseReferenceCode, destination, reasons } = await preview(params);
  const { amount = 0, source } = params;
  const payment = { amount, twoPhaseReferenceCode, reason: reasons?.[0], ...entered };
  return confirm(
    {
      ...params,
      destinationOwnerFullName: destination?.fullName,
      destinationOwnerFirstName: destination?.firstName,
      destinationOwnerLastName: destination?.lastName,
      paymentInfo:
        'pin' in payment
          ? ({ paymentSource: 'CARD', ...payment } as CardPaymentInfo)
          : { paymentSource: 'DEPOSIT', depositNumber: source, ...payment },
    },
    doTransfer,
  );
}

async function readLedger() {
  const { balances } = await app.control<{
    balances: { account: string; owner?: string; balance: number }[];
  }>('ledger');
  return {
    balance: (account: string) => balances.find((entry) => entry.account === account)?.balance ?? Number.NaN,
    depositOf: (username: string) => balances.find(({ owner }) => owner === username)?.account ?? '',
  };
}

/** The customer's cards that are in use, with the data that he enters to pay with them. */
async function readCards(): Promise<Entered[]> {
  await AccountUtils.loadMissing();
  const { data } = CardUtils.getCards(cardSources.USER);
  const inUse = data.filter(({ status, type }) => status === 'OK' && type === 'DEBIT');
  return inUse.map(({ pan, expireYear, expireMonth }) => ({
    pan,
    expireYear,
    expireMonth,
    pin: '123456',
    cvv2: '123',
  }));
}

test('each kind of transfer takes money from one account and brings it to the other', async () => {
  const [household = {}, shopping = {}] = await readCards();
  const before = await readLedger();
  const neighbour = before.depositOf('ticket');
  const ibanOutside = ibanAt('056', '849010400001263570');
  const outside = 'outside: other banks';
  const kinds: [TransferParams['transferType'], string, string, number, string, string, Entered?][] = [
    ['cardToCard', household.pan ?? '', shopping.pan ?? '', 1, DAILY, SAVINGS, household],
    ['cardToDeposit', household.pan ?? '', neighbour, 2, DAILY, neighbour, household],
    ['cardToIban', household.pan ?? '', ibanOutside, 3, DAILY, outside, household],
    ['depositToDeposit', SAVINGS, neighbour, 4, SAVINGS, neighbour],
    ['depositToCard', CURRENT, '6219861012345678', 5, CURRENT, outside],
    ['depositToIbanAch', CURRENT, ibanOf(DAILY), 6, CURRENT, DAILY],
    ['depositToIbanRtgs', CURRENT, ibanOutside, 150, CURRENT, outside],
    ['depositToIbanPol', CURRENT, ibanOutside, 120, CURRENT, outside],
  ];
  let [last, commissions] = [before, 0];
  for (const [transferType, source, destination, millions, from, to, payment] of kinds) {
    const amount = millions * MILLION;
    const answer = await transfer({ transferType, source, destination, amount }, payment);
    expect(answer).toMatchObject({ amount, currency: 'IRR', referenceNumber: expect.any(String) });
    const now = await readLedger();
    const commission = Number((answer as TransferAnswer).commissionInfo?.amount);
    const moved = [now.balance(from) - last.balance(from), now.balance(to) - last.balance(to)];
    expect([transferType, ...moved]).toEqual([transferType, -amount - commission, amount]);
    last = now;
    commissions += commission;
  }
  const earned = (books: typeof before) => books.balance('bank: commissions');
  expect(earned(last) - earned(before)).toBe(commissions);
  const { made } = await app.control<{ made: MadeTransfer[] }>('transfers');
  expect(made.at(-1)).toMatchObject({ destinationName: 'Maryam Sadeghi', source: CURRENT });
});

describe('a refused transfer says why and moves nothing', () => {
  const toNeighbour = (amount: number, source = SAVINGS): Promise<TransferParams> =>
    readLedger().then(({ depositOf }) => ({
      transferType: 'depositToDeposit',
      source,
      destination: depositOf('ticket'),
      amount,
    }));
  const toCard: TransferParams = {
    transferType: 'depositToCard',
    source: SAVINGS,
    destination: '6219861012345678',
    amount: MILLION,
  };
  const { exceptions } = i18n.transfer;

  test.each<[string, () => Promise<object>, string | undefined, string]>([
    [
      'more than the card may spend',
      async () => {
        const fault = { kind: 'refuse', key: 'exceed_withdrawal_error' };
        await app.control('fault', {
          ...fault,
          path: 'transfers/depositToDeposit/doTransfer',
          reason: 'CARD_STATIC_PIN_EXCEED_WITHDRAWAL',
        });
        return transfer(await toNeighbour(MILLION));
      },
      'The requested fund transfer amount exceeds the limit defined for the card in the mode of using static password',
      'exceed_withdrawal_error',
    ],
    [
      'more than leaves a deposit in a day',
      async () => transfer(await toNeighbour(10_001 * MILLION)),
      exceptions.exceed_withdrawal_error_type.DAILY_AMOUNT,
      'exceed_withdrawal_error',
    ],
    [
      'more than there is',
      async () => transfer(await toNeighbour(9_999 * MILLION)),
      i18n.exceptions.insufficient_funds_error,
      'insufficient_funds_error',
    ],
    [
      'no reason',
      async () => transfer(await toNeighbour(MILLION), { reason: undefined }),
      exceptions.reason_code_is_required_error,
      'reason_code_is_required_error',
    ],
    [
      'a reason of which the app knows no text',
      async () => {
        const fault = { kind: 'refuse', key: 'deposit_type_error', reason: 'new' };
        await app.control('fault', { ...fault, path: 'transfers/depositToDeposit/doTransfer' });
        return transfer(await toNeighbour(MILLION));
      },
      i18n.exceptions.deposit_type_error,
      'deposit_type_error',
    ],
    [
      'a wrong PIN',
      async () => {
        const [card = {}] = await readCards();
        const params = { ...toCard, transferType: 'cardToCard', source: card.pan ?? '' } as const;
        return transfer(params, { ...card, pin: '111111' });
      },
      exceptions.cardToCardTransfer.authentication_error,
      'authentication_error',
    ],
    [
      'another amount than that of the preview',
      () => transfer(toCard, { amount: 2 * MILLION }),
      i18n.exceptions.invalid_reference_error,
      'invalid_reference_error',
    ],
  ])('%s', async (_, attempt, text, key) => {
    const before = await readLedger();
    expect(await attempt()).toEqual({ text, key });
    expect((await readLedger()).balance(SAVINGS)).toBe(before.balance(SAVINGS));
  });

  test('but without an answer its outcome is unknown, since the money may have moved', async () => {
    const before = (await readLedger()).balance(SAVINGS);
    const path = 'transfers/depositToCard/doTransfer';
    await app.control('fault', { path, kind: 'executed', delay: 50 });
    expect(await transfer(toCard)).toEqual({ is: 'unknown' });
    expect((await readLedger()).balance(SAVINGS)).toBeLessThan(before);
  });

  test('if its reference code was used before', async () => {
    const { twoPhaseReferenceCode } = await preview(toCard);
    const paymentInfo = {
      paymentSource: 'DEPOSIT',
      depositNumber: SAVINGS,
      amount: MILLION,
      twoPhaseReferenceCode,
    } as const;
    const once = () => confirm({ ...toCard, paymentInfo }, TransferUtils.doTransfer);
    expect(await once()).toMatchObject({ amount: MILLION });
    expect(await once()).toMatchObject({ key: 'duplicate_request_error' });
  });

  test('in the preview, without blaming the card for an error of the deposit', async () => {
    const wrong = { ...toCard, source: '120-800-0000000-1' };
    const { getMessage } = ExceptionMessageResolver;
    const error = await preview(wrong).catch((reason: unknown) => reason);
    expect(getMessage(error, 'transfer.exceptions')).toBe(exceptions.source_deposit_number_error);
  });
});

describe('a second factor is asked for', () => {
  const between = async (username: string): Promise<TransferParams> => {
    app.logOut();
    await app.logIn(username);
    const { depositOf } = await readLedger();
    const [source, destination] = [depositOf(username), depositOf('expired')];
    return { transferType: 'depositToDeposit', source, destination, amount: MILLION };
  };

  test('a code by SMS', async () => {
    const params = await between('ticket');
    await proveLogin({ ticket: await orderCode('TWO_PHASE_LOGIN') });
    expect(await preview(params)).toMatchObject({ constraints: ['ticketToOthers'] });
    expect(await transfer(params)).toMatchObject({ key: 'invalid_ticket_error' });
    const ticket = await orderCode('DEPOSIT_TO_DEPOSIT_TRANSFER');
    expect(await transfer(params, { constraints: { ticket } })).toMatchObject({ amount: MILLION });
  });

  test('a signature of exactly this transfer', async () => {
    const params = await between('sign');
    const sign = async (serviceName: string, serviceInfo?: object) => {
      const { data } = await Services.generateDigitalSignatureRawData({ serviceName, serviceInfo });
      return signAs(User.getInstance().nationalCode ?? '', data.digitalSignatureInfo?.rawData ?? '');
    };
    await proveLogin({ digitalSignature: await sign('twoPhaseLoginWithDigitalSignature') });
    expect(await preview(params)).toMatchObject({ constraints: ['digitalSignature'] });
    const signed = (signer: typeof sign) =>
      transfer(params, {}, (order) =>
        TransferUtils.doTransferWithDigitalSignature(order, ({ serviceName = '', serviceInfo }) =>
          signer(serviceName, serviceInfo),
        ),
      );

    expect(await signed(sign)).toMatchObject({ amount: MILLION });
    const changed = await signed((serviceName, serviceInfo) =>
      sign(serviceName, { ...serviceInfo, amount: 1 }),
    );
    expect(changed).toMatchObject({ key: 'digital_signature_is_not_valid' });
    expect(await signed(() => Promise.reject(new Error('userCanceled')))).toEqual({ is: undefined });
  });

  const proveLogin = (constraints: Record<string, string>) =>
    Networking.post('login/signin/twoFactor', { constraints }, { Cookie: User.getInstance().authKey ?? '' });
  const orderCode = async (type: string) => {
    await Services.generateCheckedTicket({ serviceInfo: { type } });
    const messages = await app.control<{ text: string }[]>('messages');
    return /Code: (\d+)/.exec(messages.at(-1)?.text ?? '')?.[1] ?? '';
  };
});

test('a scheduled transfer waits for its days', async () => {
  const day = (offset: number) => new Date(Date.now() + offset * 86_400_000).toISOString().slice(0, 10);
  const computedTiming = [day(2), day(9)].map((date) => `${date}T0:0:00+0330`);
  const before = await readLedger();
  for (const transferType of ['depositToDeposit', 'depositToIbanAch'] as const) {
    const answer = await transfer({
      transferType,
      source: SAVINGS,
      destination: transferType === 'depositToDeposit' ? DAILY : ibanOf(DAILY),
      amount: MILLION,
      isAutomateTransfer: true,
      automateTransferDetails: { subject: 'Rent', computedTiming },
    });
    expect((answer as TransferAnswer).transactions).toHaveLength(2);
  }
  expect((await readLedger()).balance(SAVINGS)).toBe(before.balance(SAVINGS));
  const { standing } = await app.control<{ standing: unknown[] }>('transfers');
  expect(standing).toMatchObject([{ type: 'NORMAL_TRANSFER' }, { type: 'ACH_TRANSFER' }]);
});

test('reasons are stored, favourites can be saved and removed, and the bank says whether to show commissions', async () => {
  await TransferUtils.reasonsList();
  expect(Transfer.getInstance().getReasonTitleByCode('RENT')?.description).toBe('Rent');
  expect(await TransferUtils.getCommissionResultStatus()).toBe(true);

  const favourite = { type: 'NORMAL_TRANSFER', source: SAVINGS, destination: DAILY, amount: 5000 };
  const { data } = await Services.saveFavouriteTransfer({ ...favourite, title: 'Pocket', currency: 'IRR' });
  const list = async () =>
    (await Services.getFavouriteTransfers({ types: [favourite.type], order: 'LAST_USAGE_TIME' })).data
      .favorites;
  const uniqueId = TransferUtils.generateUniqueTransactionId(SAVINGS, DAILY, 5000);
  expect(await list()).toMatchObject([{ title: 'Pocket', uniqueId }]);
  const remove = () => TransferUtils.removeFavouriteTransfer(data.id as number);
  await remove();
  // The removal is repeated, as after a lost answer.
  await remove();
  expect(await list()).toEqual([]);
});
