import type { CardStatus } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { depositsWithoutCard } from './depositsWithoutCard';

const deposit: DepositRecord = {
  depositNumber: '1',
  status: 'OPEN',
  ownerType: 'BE_TANHAYI',
  personality: 'ACTUAL',
  canBeSource: true,
};

test.each<[string, Partial<DepositRecord>, CardStatus | undefined, boolean]>([
  ['no card', {}, undefined, true],
  ['a closed card', {}, 'CLOSED', true],
  ['a lost card', {}, 'HOT', false],
  ['owned with others', { ownerType: 'MOSHTARAK' }, undefined, false],
  ['blocked', { status: 'BLOCK' }, undefined, false],
  ['a company’s', { personality: 'LEGAL' }, undefined, false],
  ['nothing can be withdrawn', { canBeSource: false }, undefined, false],
])('a first card is only offered for the right deposits: %s', (_, fields, status, isOffered) => {
  const cards = status ? [{ pan: '9', depositNumber: '1', status }] : [];
  expect(depositsWithoutCard([{ ...deposit, ...fields }], cards)).toHaveLength(isOffered ? 1 : 0);
});
