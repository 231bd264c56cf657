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

/** Contacts stand above own accounts, and in both groups those added last come first. */
const compose = (own: readonly TransferDestinationItem[], contacts: Book[keyof Book] = []) =>
  [...own, ...contacts].reverse();

/**
 * Whether the customer's order of these destinations is saved. For deposits it only covers those in the bank's default
 * currency.
 */
export const hasKeptOrder = (type: AccountKind, currency?: string): boolean =>
  type !== 'DEPOSIT' ||
  currency === undefined ||
  currency === System.getInstance().mivoServerConfigs.currencyCode;

/**
 * The cards that can receive money, in the order that the customer has chosen. The first list that he sees is saved as
 * that order.
 */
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
 * Shows the lists stored on the phone, then updates the contacts and shows the lists again if any have changed.
 * Contacts may also change in the internet bank and on other phones.
 */
export async function showDestinations<Lists>(
  load: () => Promise<Lists>,
  show: (lists: Lists) => void,
): Promise<void> {
  const known = transferDestinations.countChanges();
  ContactUtils.clearContactsCache();
  show(await load());
  try {
    await transferDestinations.bringContactsUpToDate(ContactUtils.loadGroups);
    if (transferDestinations.countChanges() !== known) show(await load());
  } catch {
    // If the contacts can't be loaded, the stored lists stay on screen.
  }
}

/**
 * Loads the destinations of all kinds: cards, deposits and IBANs. The customer's own cards and deposits must be loaded
 * before.
 */
export async function loadDestinations(currency?: string): Promise<DestinationLists> {
  let book: Promise<Book> | undefined;
  // The lists of cards, deposits and IBANs share one request for the contact book: an empty book isn't cached, so each
  // list would request it again.
  const loadBook: LoadBook = () => (book ??= ContactUtils.loadGroups());
  const CARD = await loadCardDestinations(loadBook);
  const DEPOSIT = await loadDepositDestinations(loadBook, currency);
  const IBAN = await loadIbanDestinations(loadBook);
  return { CARD, DEPOSIT, IBAN };
}
