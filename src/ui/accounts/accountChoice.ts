import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { type Account, isCard, numberOf } from './accountRecords';
import { CardStatus, CardType } from './cardViewEnums';

const KINDS = { CARD: 'PAN', DEPOSIT: 'DEPOSIT' } as const;

/** The chosen account as the text that is stored on the phone. */
export const writeChoice = (account: Account): string =>
  `${isCard(account) ? KINDS.CARD : KINDS.DEPOSIT}:${numberOf(account)}`;

export const isUsable = ({ status, type }: CardRecord): boolean =>
  status === CardStatus.OK && type === CardType.DEBIT;

/**
 * Finds the account that the customer has chosen (`choice` comes from `writeChoice`), or the best replacement if that
 * account is gone or can't be used.
 */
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
