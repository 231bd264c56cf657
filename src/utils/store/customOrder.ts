import { storage } from '#/platform/storage';

/** Puts the items named in `order` last, in that order. All others come before them and stay as they are. */
export function applyOrder<Item extends object>(
  items: readonly Item[],
  order: readonly string[],
  keyOf: (item: Item) => string | undefined,
): Item[] {
  const ordered = new Map<string | undefined, Item | undefined>(order.map((key) => [key, undefined]));
  const rest = items.filter((item) => {
    const key = keyOf(item);
    if (!ordered.has(key)) return true;
    if (!ordered.get(key)) ordered.set(key, item);
    return false;
  });
  return [...rest, ...[...ordered.values()].filter((item) => item !== undefined)];
}

/** The order that the customer has saved; undefined if there is none or it can't be read. */
export async function readOrder(name: string): Promise<readonly string[] | undefined> {
  try {
    const order: unknown = JSON.parse((await storage.get(name)) ?? 'null');
    return Array.isArray(order) ? order : undefined;
  } catch {
    return undefined;
  }
}
