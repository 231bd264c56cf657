import { System } from '#/app/System';
import { ContactUtils } from '#/kit/utils';
import { CardModel } from '#/models/CardModel';
import type { Contact } from '#/models/Contact';
import { DepositModel } from '#/models/DepositModel';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import type { AccountKind } from '#/utils/transfer/transferKinds';
import { transferDestinations } from '#/utils/transfer/transferDestinations';

export type DestinationLists = Partial<Record<AccountKind, TransferDestinationItem[]>>;
type Book = NonNullable<Contact['contactList']>;
type LoadBook = () => Promise<Book>;

/** Contacts come first, and of each group those that were added last. */
const compose = (own: readonly TransferDestinationItem[], contacts: Book[keyof Book] = []) =>
  [...own, ...contacts].reverse();

/** The order that is kept of deposits is that of those in the bank's own currency. */
export const hasKeptOrder = (type: AccountKind, currency?: string): boolean =>
  type !== 'DEPOSIT' ||
  currency === undefined ||
  currency === System.getInstance().mivoServerConfigs.currencyCode;

/** Cards that money can be sent to, in the customer's order; he gets one with his first list. */
export async function loadCardDestinations(
  loadBook: LoadBook = ContactUtils.loadGroups,
): Promise<TransferDestinationItem[]> {
  await transferDestinations.loadSortedCardTransferItemsToModel();
  const kept = CardModel.getInstance().sortedCardTransfer;
  if (kept) return kept;
  const items = compose(transferDestinations.getOwnCards(), (await loadBook()).CARD);
  transferDestinations.saveSortedCardItems(items);
  return items;
}

async function loadDepositDestinations(
  loadBook: LoadBook,
  currency?: string,
): Promise<TransferDestinationItem[]> {
  if (!hasKeptOrder('DEPOSIT', currency)) {
    return compose(transferDestinations.getOwnDeposits(currency), (await loadBook()).DEPOSIT);
  }
  await transferDestinations.loadSortedDepositTransferItemsToModel();
  const kept = DepositModel.getInstance().sortedDepositsTransfer;
  if (kept) return kept;
  const items = compose(transferDestinations.getOwnDeposits(), (await loadBook()).DEPOSIT);
  transferDestinations.saveSortedDepositItems(items);
  return items;
}

async function loadIbanDestinations(loadBook: LoadBook): Promise<TransferDestinationItem[]> {
  await transferDestinations.loadSortedIbanTransferItemsToModel();
  const kept = DepositModel.getInstance().sortedIbanTransfer;
  if (kept) return kept;
  const items = compose([], (await loadBook()).IBAN);
  transferDestinations.saveSortedIbanItems(items);
  return items;
}

/**
 * Shows the lists as the device keeps them, and then with what has become of the contacts since: they change in the
 * internet bank and on other phones too.
 */
export async function showDestinations<Lists>(
  load: () => Promise<Lists>,
  show: (lists: Lists) => void,
): Promise<void> {
  const known = transferDestinations.countChanges();
  show(await load());
  try {
    await transferDestinations.bringContactsUpToDate(ContactUtils.loadGroups);
    if (transferDestinations.countChanges() !== known) show(await load());
  } catch {
    // Without the book they stay as they are.
  }
}

/** The customer's own cards and deposits must be known by now. */
export async function loadDestinations(currency?: string): Promise<DestinationLists> {
  let book: Promise<Book> | undefined;
  // An empty one isn't kept: each list would ask the bank for it.
  const loadBook: LoadBook = () => (book ??= ContactUtils.loadGroups());
  const CARD = await loadCardDestinations(loadBook);
  const DEPOSIT = await loadDepositDestinations(loadBook, currency);
  const IBAN = await loadIbanDestinations(loadBook);
  return { CARD, DEPOSIT, IBAN };
}
