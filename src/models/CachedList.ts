/** A list that was loaded for the customer, with the outcome of its last load. */
export interface CachedList<Item> {
  data: Item[];
  /** Why the last load failed; the list may still be the one before it. */
  error?: unknown;
  /** A load has ended, well or badly. */
  initialized: boolean;
}

export const emptyList = <Item>(): CachedList<Item> => ({ data: [], error: undefined, initialized: false });
