import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { filterValidSourceCards, filterValidSourceDeposits } from './sourceAccounts';

const deposit = (depositNumber: string, fields: Partial<DepositRecord> = {}): DepositRecord => ({
  depositNumber,
  canBeSource: true,
  currency: 'IRR',
  ...fields,
});

test.each([
  ['DEPOSIT', 'plain card cardless'],
  // With a card first, then those of which nothing is known.
  ['CARD', 'card plain'],
])('deposits that can pay to a %s', (destinationType, expected) => {
  const deposits = [
    deposit('plain'),
    deposit('dollars', { currency: 'USD' }),
    deposit('closed', { canBeSource: false }),
    deposit('target'),
    deposit('card', { hasCard: true }),
    deposit('cardless', { hasCard: false }),
  ];
  const offered = filterValidSourceDeposits(deposits, {
    destination: 'target',
    destinationType,
    currency: 'IRR',
  });
  expect(offered.map(({ depositNumber }) => depositNumber).join(' ')).toBe(expected);
});

test('cards that can pay: own debit cards in use and those of others, never the receiving one', () => {
  const own: Partial<CardRecord> = { cif: '1', status: 'OK', type: 'DEBIT' };
  const cards: CardRecord[] = [
    { pan: 'saved' },
    { ...own, pan: 'own' },
    { ...own, pan: 'lost', status: 'HOT' },
    { ...own, pan: 'credit', type: 'CREDIT' },
    { ...own, pan: 'target' },
  ];
  expect(filterValidSourceCards(cards, 'target').map(({ pan }) => pan)).toEqual(['own', 'saved']);
});
