/** @jest-environment node */
import { DAY } from './calendar';
import { schedule, transferWhatIsDue } from './paymentOrders';
import { TRANSFER_KINDS } from './transferKinds';
import { World } from './world';

test('scheduled transfers are carried out on their days, once, while there is money', () => {
  let now = Date.UTC(2025, 2, 19, 9);
  const world = new World('zarvin', () => now);
  const customer = world.customers.find(({ username }) => username === 'demo');
  if (!customer) throw new Error('Nobody is there.');
  const [source, destination] = ['131-810-7718204-2', '120-800-4530217-1'];
  const before = world.ledger.balance(source);
  const dates = ['2025-03-20', '2025-03-22', '2025-03-24'].map((day) => ({
    issueDate: `${day}T0:0:00+0330`,
  }));
  const amount = Math.floor(before / 2);
  const order = { kind: TRANSFER_KINDS.depositToDeposit, source, destination, amount };
  const { transfers } = schedule(world, customer, order, dates);
  const states = () => {
    transferWhatIsDue(world);
    return transfers.map(({ state }) => state).join();
  };

  expect(states()).toBe('ACTIVE,ACTIVE,ACTIVE');
  now += DAY;
  expect([states(), states()]).toEqual(Array(2).fill('FINISHED,ACTIVE,ACTIVE'));
  expect(world.ledger.balance(source)).toBe(before - amount);
  // The payer's text names the payee, and the payee's text names the payer.
  const told = [source, destination].map((number) => world.ledger.lines(number).at(-1)?.text.en);
  expect(told).toEqual([expect.stringMatching(/^Transfer to/), expect.stringMatching(/^Transfer from/)]);
  now += 9 * DAY;
  expect(states()).toBe('FINISHED,FINISHED,UNSUCCESSFUL');
  expect(world.ledger.balance(source)).toBe(before - 2 * amount);
  world.ledger.check();
  expect(() => schedule(world, customer, order, dates)).toThrow('days to come');
  const missing = [{ issueDate: '2026-02-31T0:0:00+0330' }];
  expect(() => schedule(world, customer, order, missing)).toThrow('no issue date');
});
