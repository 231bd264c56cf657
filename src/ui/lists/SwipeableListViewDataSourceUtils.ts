const SECTION = 'Section 0';

type Row<T> = { readonly id: unknown } & T;
type SectionedRows<T> = [rows: Record<string, Record<string, Row<T>>>, sections: string[], keys: string[][]];

export const SwipeableListViewDataSourceUtils = {
  /** Turns a plain list into the data of a `SwipeableListView` with a single section. */
  genDataSource<T extends object>(list: readonly T[]): SectionedRows<T> {
    const rows = Object.fromEntries(
      list.map((element, index) => [`${index}`, { id: `${index}`, ...element }]),
    );
    return [{ [SECTION]: rows }, [SECTION], [Object.keys(rows)]];
  },
} as const;
