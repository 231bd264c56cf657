const isFilter = (filter: unknown): filter is string | readonly unknown[] =>
  (typeof filter === 'string' || Array.isArray(filter)) && filter.length > 0;

/**
 * Whether a filter of `definitionValues` (the bank's conditions for a field) accepts a value. A filter that is absent
 * or empty accepts all. A filter that is a text accepts every value that it contains.
 */
export const accepts = (filter: unknown, value: string | undefined): boolean =>
  !isFilter(filter) || (value !== undefined && filter.includes(value));
