/** Texts by name, nested. */
export type TextTree = Readonly<Record<string, unknown>>;

const isTree = (value: unknown): value is TextTree => typeof value === 'object' && value !== null;

/**
 * Lays `right` over `left` and changes neither; branches that only one side has are shared, not copied.
 * The result inherits nothing, so names such as "constructor" are ordinary names in it.
 */
export function mergeJSON(left: TextTree, right: TextTree): TextTree {
  const merged: Record<string, unknown> = Object.assign(Object.create(null), left);
  for (const [name, value] of Object.entries(right)) {
    const held = merged[name];
    if (isTree(held) && isTree(value)) merged[name] = mergeJSON(held, value);
    // Screens read through a section without asking whether it is there: emptied, it stays readable.
    else merged[name] = isTree(held) && value === null ? {} : value;
  }
  return merged;
}
