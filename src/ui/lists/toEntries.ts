export interface RowPlace {
  /** First in its section, or in the whole list if there are no sections. */
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

export type Entry<Item> =
  | { readonly key: string; readonly item: Item; readonly place: RowPlace }
  | { readonly key: string; readonly heading: string };

export interface Arranged<Item> {
  readonly entries: readonly Entry<Item>[];
  /** The indexes of the headings in `entries`. */
  readonly headings: readonly number[];
}

/** Makes repeated keys different, since the bank may send two records with the same key. */
export function uniqueKeys<Item>(items: readonly Item[], keyOf: (item: Item) => string): readonly string[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const key = keyOf(item);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return count > 0 ? `${key}\n${count}` : key;
  });
}

/** Adds a heading before each group of successive records that have the same one. */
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
