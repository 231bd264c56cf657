import type { TextTree } from './mergeJSON';

type Branch = Record<string, unknown>;

const newBranch = (): Branch => Object.create(null) as Branch;

/** The branch at a path, made where it is missing; none when the path runs through a text. */
function growBranch(root: Branch, names: readonly string[]): Branch | undefined {
  let branch = root;
  for (const name of names) {
    // The server chooses the names: an inherited one ("__proto__") must never be entered.
    const held: unknown = Object.hasOwn(branch, name) ? branch[name] : undefined;
    if (held && typeof held !== 'object') return undefined;
    branch = (held as Branch | null | undefined) || (branch[name] = newBranch());
  }
  return branch;
}

/** {"a.b": x} becomes {a: {b: x}}. A path that runs through a text is dropped; the last of two equal paths wins. */
export function unflattenJSON(flat: TextTree, separator = '.'): TextTree {
  const root = newBranch();
  let branch: Branch | undefined = root;
  let branchPath: string | undefined;
  for (const path of Object.keys(flat)) {
    const end = path.lastIndexOf(separator);
    const parent = end < 0 ? undefined : path.slice(0, end);
    // Texts of one section come together, so the walk from the root is mostly spared.
    if (parent !== branchPath) {
      branchPath = parent;
      branch = parent === undefined ? root : growBranch(root, parent.split(separator));
    }
    if (branch) branch[parent === undefined ? path : path.slice(end + separator.length)] = flat[path];
  }
  return root;
}
