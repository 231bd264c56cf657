import type { TextTree } from './mergeJSON';

type Branch = Record<string, unknown>;

const newBranch = (): Branch => Object.create(null) as Branch;

/** {"a.b": x} becomes {a: {b: x}}. A path that runs through a text is dropped; the last of two equal paths wins. */
export function unflattenJSON(flat: TextTree, separator = '.'): TextTree {
  const root = newBranch();
  for (const [path, value] of Object.entries(flat)) {
    const names = path.split(separator);
    const last = names.pop() as string;
    let branch: Branch | undefined = root;
    for (const name of names) {
      // The server chooses the names: an inherited one ("__proto__") must never be entered.
      const held: unknown = Object.hasOwn(branch, name) ? branch[name] : undefined;
      if (held && typeof held !== 'object') {
        branch = undefined;
        break;
      }
      branch = (held as Branch | null | undefined) || (branch[name] = newBranch());
    }
    if (branch) branch[last] = value;
  }
  return root;
}
