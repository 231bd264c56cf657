/** @jest-environment node */
import { DAY } from './calendar';
import { Ledger } from './ledger';
import { ibanOf } from './numbers';
import { text } from './texts';
import { World } from './world';

const day = (offset: number) => Date.UTC(2025, 2, 19, 21) + offset * DAY;
const books = (time: number) => {
  const { ledger, customers } = new World('zarvin', () => time);
  // Reading the balances makes each account write its pending history, so the ledger returned here
  // is already complete for `check` and `lines`.
  return { ledger, customers, balances: ledger.balances() };
};

test('the same seed gives the same bank, whichever account is read first, and no deposit was ever overdrawn', () => {
  for (const offset of [0, 1, 45, 200]) {
    const { ledger, balances } = books(day(offset));
    ledger.check();
    // The second world starts an hour later, so equal balances also show that the history doesn't
    // depend on the hour.
    const other = new World('zarvin', () => day(offset) + 3_600_000);
    // Each `balance` call triggers that deposit's history, here from the last customer to the
    // first. The copy is needed because `reverse` works in place.
    [...other.customers]
      .reverse()
      .forEach(({ deposits }) => deposits.forEach(({ number }) => other.ledger.balance(number)));
    expect(other.ledger.balances()).toEqual(balances);
  }
});

test('one customer has two years of transactions, another has ten thousand on one deposit', () => {
  const { ledger, customers } = books(day(0));
  const find = (name: string) => customers.find(({ username }) => username === name)?.deposits ?? [];
  const [daily] = find('demo');
  const lines = ledger.lines(daily?.number ?? '');
  const salaries = lines.filter(({ posting }) => posting.text.en === 'Monthly salary');
  expect(salaries).toHaveLength(24);
  expect(lines.length).toBeGreaterThan(700);
  expect(lines.every(({ posting }, index) => posting.time >= (lines[index - 1]?.posting.time ?? 0))).toBe(
    true,
  );
  expect(find('many').map(({ number }) => ledger.lines(number).length)).toEqual([
    10_000,
    ...Array(49).fill(1),
  ]);
});

test('a posting is booked completely or not at all, and never creates money', () => {
  const ledger = new Ledger();
  ledger.openOutside('cash', 'IRR');
  ledger.openDeposit('a', 'IRR');
  ledger.openDeposit('b', 'IRR');
  const post = (...entries: [string, number][]) =>
    ledger.post({
      time: 0,
      category: 'other',
      text: text('', 'test'),
      entries: entries.map(([account, amount]) => ({ account, amount })),
    });
  post(['cash', -100], ['a', 100]);
  // The entries add up to zero, but b would end at 0 + 60 - 70 = -10. `post` adds up both entries
  // of b before it compares with the lowest balance.
  expect(() => post(['a', -60], ['b', 60], ['b', -70], ['cash', 70])).toThrow('insufficient_funds_error');
  expect(() => post(['a', -60], ['b', 61])).toThrow('out of balance');
  // The halves cancel out, so only the check for whole numbers can refuse this posting.
  expect(() => post(['a', -0.5], ['b', 0.5])).toThrow('no amount');
  expect([ledger.balance('a'), ledger.balance('b'), ledger.lines('b').length]).toEqual([100, 0, 0]);
  ledger.check();
});

test('IBANs carry the check digits of the standard', () => {
  for (const number of ['120-800-4530217-1', '317-100-0000001-2']) {
    const iban = ibanOf(number);
    const digits = `${iban.slice(4)}1827${iban.slice(2, 4)}`;
    expect([iban.length, BigInt(digits) % 97n]).toEqual([26, 1n]);
  }
});
