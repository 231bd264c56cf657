export interface RowPlace {
  /** Within its section, or in the whole list when it has none. */
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

export type Entry<Item> =
  | { readonly key: string; readonly item: Item; readonly place: RowPlace }
  | { readonly key: string; readonly heading: string };

export interface Arranged<Item> {
  readonly entries: readonly Entry<Item>[];
  /** Places of the headings among them. */
  readonly headings: readonly number[];
}

/** Two records of the bank's that can't be told apart are still two. */
export function uniqueKeys<Item>(items: readonly Item[], keyOf: (item: Item) => string): readonly string[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const key = keyOf(item);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return count > 0 ? `${key}\n${count}` : key;
  });
}

/** Puts a heading before each run of records that belong under the same one. */
export function toEntries<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
  sectionOf: (item: Item) => string = () => '',
): Arranged<Item> {
  const entries: Entry<Item>[] = [];
  const headings: number[] = [];
  const titles = items.map(sectionOf);
  const keys = uniqueKeys(items, keyOf);
  items.forEach((item, index) => {
    const heading = titles[index] ?? '';
    const isFirst = index === 0 || titles[index - 1] !== heading;
    if (isFirst && heading) {
      headings.push(entries.length);
      entries.push({ key: `heading ${index} ${heading}`, heading });
    }
    const isLast = index === items.length - 1 || titles[index + 1] !== heading;
    entries.push({ key: keys[index] ?? '', item, place: { isFirst, isLast } });
  });
  return { entries, headings };
}
