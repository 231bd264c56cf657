import { AppConstants } from '#/app/AppConstants';
import type { CachedList } from '#/models/CachedList';
import { findOut } from '#/network/Command';
import { isUnanswered } from '#/network/failures';
import { publish } from '../events/topicBus';
import { convertNumbersToEnglish } from '../text/digits';

let version = 0;

/** Counts the changes told. */
export const getVersion = (): number => version;

/** Whoever changes an account says so here, and what is on screen draws it anew. */
export function tellAccounts(): void {
  version++;
  publish([AppConstants.OBSERVER_TOPICS.ACCOUNTS]);
}

let changes = 0;

/** For each change that the customer has made: a list that is on its way may not know of it. */
export const noteChange = (): void => void changes++;

/** Asks for a list, and again when the customer has changed something meanwhile. */
export async function askForList<List>(ask: () => Promise<List>): Promise<List> {
  const before = changes;
  const list = await ask();
  return before === changes ? list : askForList(ask);
}

/** A list keeps to itself why it could not be loaded; this fails with it, for whoever then asks again. */
export async function loadOrFail(
  load: () => Promise<void>,
  read: () => Pick<CachedList<unknown>, 'error'>,
): Promise<void> {
  await load();
  const { error } = read();
  if (error) throw error as Error;
}

interface Named {
  nickname?: string;
}

/** The bank keeps its digits in ASCII. */
const isSameText = (one = '', other = ''): boolean =>
  convertNumbersToEnglish(one) === convertNumbersToEnglish(other);

let names = 0;
const named = new WeakMap<Named, number>();

/** Only the bank knows whether it has kept a name without an answer: its list tells. */
async function sendName(
  find: () => Named | undefined,
  nickname: string,
  send: () => Promise<unknown>,
  reload: () => Promise<unknown>,
): Promise<void> {
  try {
    await send();
  } catch (error) {
    if (!isUnanswered(error)) throw error;
    await findOut(reload);
    if (!isSameText(find()?.nickname, nickname)) throw error;
  }
}

/** The name that was given last stays, also when the bank answers to the one before it later. */
export async function rename(
  find: () => Named | undefined,
  nickname: string,
  send: () => Promise<unknown>,
  reload: () => Promise<unknown>,
): Promise<void> {
  const name = ++names;
  await sendName(find, nickname, send, reload);
  noteChange();
  const account = find();
  if (!account || name < (named.get(account) ?? 0)) return;
  named.set(account, name);
  account.nickname = nickname;
  tellAccounts();
}

/** Puts an answer into the records that are there already: screens hold on to them. */
export function renew<Item extends object>(
  known: readonly Item[],
  answer: readonly Item[],
  keyOf: (item: Item) => string,
): Item[] {
  const left = new Map(known.map((item) => [keyOf(item), item]));
  return answer.map((item) => {
    const record = left.get(keyOf(item));
    left.delete(keyOf(item));
    // As properties, not as values: some are read from elsewhere.
    return record ? Object.defineProperties(record, Object.getOwnPropertyDescriptors(item)) : item;
  });
}
