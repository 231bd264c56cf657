/** A list of the customer's records, with its loading state. */
export interface CachedList<Item> {
  data: Item[];
  /** True once the list has been loaded. It stays true if loading it again fails. */
  initialized: boolean;
  /** Why the last load failed. */
  error?: unknown;
  /** True while the list is being loaded. */
  loading?: boolean;
}

export const emptyList = <Item>(): CachedList<Item> => ({ data: [], error: undefined, initialized: false });
