const isFilter = (filter: unknown): filter is string | readonly unknown[] =>
  (typeof filter === 'string' || Array.isArray(filter)) && filter.length > 0;

/**
 * Whether a filter of `definitionValues` lets a value through. One that is absent or empty lets all through; one
 * text holds every value that occurs in it.
 */
export const accepts = (filter: unknown, value: string | undefined): boolean =>
  !isFilter(filter) || (value !== undefined && filter.includes(value));
