/** @jest-environment node */
import { DAY, startOfDay } from './calendar';
import { openTestBank, type TestBank } from './testBank';
import type { TestClient } from './testClient';

const now = Date.UTC(2025, 9, 20, 8);
const CURRENT = '131-100-7718204-1';
const SAVINGS = '120-810-4530217-1';

interface Report<Row = Record<string, unknown>> {
  readonly listDetails: Row[];
  readonly detailTransactionList: Row[];
  readonly totalRecordCount: number;
  readonly error?: { readonly key: string };
}

let bank: TestBank;
let app: TestClient;
const ask = async <Row = Record<string, unknown>>(path: string, body: object = {}) =>
  (await app.post<Report<Row>>(path, body)).data;
const date = (days: number) => new Date(now + days * DAY).toISOString().slice(0, 10);
const balances = async () => {
  const { balances: all } = await app.control<{ balances: { account: string; balance: number }[] }>('ledger');
  return (account: string) => all.find((one) => one.account === account)?.balance ?? 0;
};

beforeEach(async () => {
  bank = await openTestBank(() => now);
  app = await bank.enter('demo');
});
afterEach(() => bank.close());

test('a scheduled transfer happens on its day, and a cancelled order moves nothing more', async () => {
  const amount = 1_000_000;
  await app.post('transfers/depositToDeposit/autoTransfer', {
    sourceDepositNumber: CURRENT,
    destinationDepositNumber: SAVINGS,
    amount,
    sourceDescription: 'Rent',
    reasonCode: 'RENT',
    autoTransactionDateDetails: [5, 12, 19].map((days) => ({ issueDate: `${date(days)}T0:0:00+0330` })),
  });
  const find = async (status?: string) =>
    (await ask('report/transfer/continuous/transferList', { status })).listDetails.find(
      ({ description }) => description === 'Rent',
    );
  const order = await find('ACTIVE');
  expect(order).toMatchObject({ disable: false, transactionCount: 3, status: 'ACTIVE' });
  const serial = order?.serial;
  const states = async () =>
    (await ask('report/transfer/continuous/transferDetails', { serial })).listDetails.map(
      ({ status }) => status,
    );
  const before = (await balances())(SAVINGS);

  await app.control('clock', { days: 6 });
  expect(await states()).toEqual(['FINISHED', 'ACTIVE', 'ACTIVE']);
  expect((await balances())(SAVINGS)).toBe(before + amount);
  await app.post('transfers/continuous/disable', { serial });
  expect(await find('ACTIVE')).toBeUndefined();
  expect(await find('FINISHED')).toMatchObject({ disable: true, status: 'CANCELED' });
  expect((await ask('transfers/continuous/disable', { serial })).error?.key).toBe(
    'Improper_transaction_state_error',
  );
  // The clock moves by 14 days only: after that a cheque falls due, which would also pay into the savings deposit.
  await app.control('clock', { days: 14 });
  expect(await states()).toEqual(['FINISHED', 'CANCELED', 'CANCELED']);
  expect((await balances())(SAVINGS)).toBe(before + amount);
});

test('orders to other banks are listed newest first, in all three kinds, and a payment on its way can’t be cancelled', async () => {
  const { listDetails, totalRecordCount } = await ask('report/transfer/achTransfers', {
    length: 30,
    offset: 0,
  });
  expect([listDetails.length, totalRecordCount]).toEqual([30, 35]);
  const dates = listDetails.map(({ registerDate }) => String(registerDate));
  expect(dates).toEqual([...dates].sort().reverse());
  const batch = await ask('report/transfer/achTransfers', { transferType: 'BATCH', length: 30 });
  expect(batch.listDetails.map(({ transactionCount }) => transactionCount)).toEqual([12, 3]);

  const help = (await ask('report/transfer/achTransfers', { description: 'parents' })).listDetails[0];
  const referenceId = help?.referenceNumber;
  const waiting = async () =>
    (await ask('report/transfer/ach', { referenceId, status: ['READY_FOR_PROCESS'] })).listDetails;
  const payments = await waiting();
  expect(payments.map(({ cancelable }) => cancelable)).toEqual([true, true, false]);
  const cancel = async (traceNumber: unknown) => {
    const { data } = await app.post<{ achTransactionOperations: { transactionState: string }[] }>(
      'transfers/ach/cancelTransaction',
      { traceNumber },
    );
    return data.achTransactionOperations[0]?.transactionState;
  };
  const [last, , next] = payments.map(({ traceNumber }) => traceNumber);
  expect([await cancel(next), await cancel(last), await cancel(last), await cancel('1')]).toEqual([
    'FAIL_INVALID_STATE',
    'SUCCESS',
    'FAIL_INVALID_STATE',
    'FAIL_INVALID_ID',
  ]);
  expect(await waiting()).toHaveLength(2);
});

test('card transactions match the lines of the ledger, also those whose money was returned', async () => {
  await app.logIn('reader');
  const { data } = await app.post<{ cards: { card: { pan: string; depositNumber: string } }[] }>('card/list');
  const { pan, depositNumber } = data.cards[0]?.card ?? { pan: '', depositNumber: '' };
  const period = { fromDate: startOfDay(now) - 30 * DAY, toDate: now };
  const report = await ask('card/detailTransactionList', { pan, ...period, length: 100 });
  expect([report.totalRecordCount, report.detailTransactionList.length]).toEqual([45, 45]);
  const returned = report.detailTransactionList.filter(({ isSystemReturn }) => isSystemReturn);
  expect(returned.length).toBeGreaterThan(2);

  const statement = await app.post<{ billStatements: { amount: number }[] }>('deposit/transactions', {
    depositNumber,
    ...period,
    length: 100,
  });
  const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0);
  const amounts = (rows: Record<string, unknown>[]) => rows.map(({ amount }) => amount);
  expect(sum(amounts(report.detailTransactionList)) - sum(amounts(returned))).toBe(
    -sum(statement.data.billStatements.map(({ amount }) => amount)),
  );
});

test('the receipts of a month fill two pages, and one receipt names twelve receivers', async () => {
  interface Page {
    readonly receiptDetails: { receiptId: string; operationDate: string; serviceId: number }[];
    readonly hasMoreItem: boolean;
  }
  const page = async (offset: number) =>
    (await app.post<Page>('report/receipt/list', { length: 20, offset, showDetails: false })).data;
  const [first, second] = [await page(0), await page(20)];
  expect([first.receiptDetails.length, first.hasMoreItem]).toEqual([20, true]);
  expect([second.receiptDetails.length, second.hasMoreItem]).toEqual([5, false]);
  const family = first.receiptDetails.find(({ serviceId }) => serviceId === 135);
  const details = async (offset: number) =>
    (
      await app.post<{ receiptDestinationDetails: unknown[]; hasMoreItem: boolean }>(
        'report/receipt/details',
        {
          receiptId: family?.receiptId,
          operationDate: Date.parse(family?.operationDate ?? ''),
          length: 10,
          offset,
        },
      )
    ).data;
  expect(await details(0)).toMatchObject({ hasMoreItem: true });
  expect((await details(10)).receiptDestinationDetails).toHaveLength(2);

  await app.post('payments/topup/deposit/pay', {
    depositNumber: SAVINGS,
    mobileNumber: '09121234567',
    amount: 100_000,
  });
  expect((await page(0)).receiptDetails[0]).toMatchObject({ serviceTitle: 'Top-up', source: SAVINGS });
});

test('both payer and payee see a transfer between customers, with the filters of the reports', async () => {
  const received = 'report/transfer/continuous/destinationTransferList';
  const rents = await ask(received, { transactionDateFrom: date(-60), transactionDateTo: date(0) });
  expect(rents.listDetails[0]).toMatchObject({ destinationDeposit: CURRENT, transferredAmount: 45_000_000 });
  const day = String(
    (await ask('report/transfer/rtgs', { orderDirection: 'DESC' })).listDetails[1]?.date,
  ).slice(0, 10);
  const rtgs = await ask('report/transfer/rtgs', {
    fromDate: `${day}T00:00:00.000Z`,
    toDate: `${day}T20:29:59.059Z`,
    bank: {},
  });
  expect(rtgs.listDetails).toMatchObject([{ status: 'TASFIYEH_SHODE', date: expect.stringContaining(day) }]);
  const payments = await ask('report/transfer/institution/statement', {
    institutionId: 4101,
    fromDate: date(-100),
  });
  expect(payments.totalRecordCount).toBe(4);

  await app.logIn('reader');
  expect((await ask(received, { minAmount: '17000000' })).totalRecordCount).toBeGreaterThan(4);
  const refused = await ask('transfers/depositToDeposit/autoTransfer', {
    sourceDepositNumber: '204-810-6120945-1',
    destinationDepositNumber: CURRENT,
    amount: 1000,
    autoTransactionDateDetails: [{ issueDate: `${date(3)}T0:0:00+0330` }],
  });
  expect(refused.error?.key).toBe('permission_error');
});
