/** Whether a record holds all the given values. */
export const matches = <Item extends object>(item: Item, values: Partial<Item>): boolean =>
  (Object.keys(values) as (keyof Item)[]).every((name) => item[name] === values[name]);
