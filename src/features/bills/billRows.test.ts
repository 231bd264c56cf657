import { type BillRow, getPayableBills, getTotal, putRow, readBarcode, repeatRow } from './billRows';

const answered = (billId: number, amount: number, more = {}): BillRow => ({
  billId,
  payId: 9,
  state: 'answered',
  type: 'WATER',
  amount,
  ...more,
});

test.each([
  ['00000000001230000000000009', { billId: 123, payId: 9 }],
  ['0000000000123000000000009', undefined],
  ['000000000012300000000000090', undefined],
  ['000000000012A0000000000009', undefined],
])('the barcode %s names %p', (code, bill) => expect(readBarcode(code)).toEqual(bill));

test('only bills that the bank has answered, that are unpaid and that aren’t being deleted are paid', () => {
  const rows: BillRow[] = [
    answered(1, 100),
    answered(2, 200, { isPaid: true }),
    answered(3, 400, { isLeaving: true }),
    { billId: 4, payId: 9, state: 'failed', reason: 'unknown' },
    { billId: 5, payId: 9, state: 'loading' },
    answered(6, 1_600),
    answered(7, undefined as never),
  ];
  expect(getPayableBills(rows).map(({ billId }) => billId)).toEqual([1, 6]);
  expect(getTotal(rows)).toBe(1_700);
});

test('each bill is listed once: a new one comes first, an answered one keeps its place, a repeated one moves to the top', () => {
  const ids = (rows: readonly BillRow[]) =>
    rows.map(({ billId, isRepeated = false }) => [billId, isRepeated]);
  const [one, two] = [answered(1, 100), answered(2, 200)];
  const rows = putRow(putRow([], one), { billId: 2, payId: 9, state: 'loading' });
  expect(putRow(rows, two)).toEqual([two, one]);
  const repeated = repeatRow(rows, one);
  expect(ids(repeated)).toEqual([
    [1, true],
    [2, false],
  ]);
  expect(ids(repeatRow(repeated, two))).toEqual([
    [2, true],
    [1, false],
  ]);
  expect(repeatRow([one], one)).toEqual([one]);
});
