import { AppConstants } from '#/app/AppConstants';
import { publish } from '../events/topicBus';

let version = 0;

/** Counts the changes told. */
export const getVersion = (): number => version;

/** Whoever changes an account says so here, and what is on screen draws it anew. */
export function tellAccounts(): void {
  version++;
  publish([AppConstants.OBSERVER_TOPICS.ACCOUNTS]);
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
