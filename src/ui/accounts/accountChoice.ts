import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { type Account, isCard, numberOf } from './accountRecords';
import { CardStatus, CardType } from './cardViewEnums';

const KINDS = { CARD: 'PAN', DEPOSIT: 'DEPOSIT' } as const;

/** The choice as it is stored on the phone. */
export const writeChoice = (account: Account): string =>
  `${isCard(account) ? KINDS.CARD : KINDS.DEPOSIT}:${numberOf(account)}`;

export const isUsable = ({ status, type }: CardRecord): boolean =>
  status === CardStatus.OK && type === CardType.DEBIT;

/** Finds the account of a stored choice, or the best replacement. */
export function findChoice(
  choice: string | null,
  cards: readonly CardRecord[],
  deposits: readonly DepositRecord[],
): Account | undefined {
  const [kind, number] = (choice ?? '').split(':');
  const preferred = <Item extends Account>(list: readonly Item[]): Item | undefined =>
    list.find((account) => numberOf(account) === number) ?? list[0];
  return (kind === KINDS.CARD ? preferred(cards.filter(isUsable)) : undefined) ?? preferred(deposits);
}
