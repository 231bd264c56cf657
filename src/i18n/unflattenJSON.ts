import type { TextTree } from './mergeJSON';

type Branch = Record<string, unknown>;

const newBranch = (): Branch => Object.create(null) as Branch;

/** Finds the section at a path, and creates it if it is missing. Returns undefined if the path leads through a text. */
function growBranch(root: Branch, names: readonly string[]): Branch | undefined {
  let branch = root;
  for (const name of names) {
    // The server chooses the names, so inherited properties such as "__proto__" must not be followed.
    const held: unknown = Object.hasOwn(branch, name) ? branch[name] : undefined;
    if (held && typeof held !== 'object') return undefined;
    branch = (held as Branch | null | undefined) || (branch[name] = newBranch());
  }
  return branch;
}

/**
 * Turns {"a.b": x} into {a: {b: x}}. Paths that lead through a text are left out. If two paths are equal, the last one
 * wins.
 */
export function unflattenJSON(flat: TextTree, separator = '.'): TextTree {
  const root = newBranch();
  let branch: Branch | undefined = root;
  let branchPath: string | undefined;
  for (const path of Object.keys(flat)) {
    const end = path.lastIndexOf(separator);
    const parent = end < 0 ? undefined : path.slice(0, end);
    // Texts of the same section usually follow each other, so the section is looked up only when it changes.
    if (parent !== branchPath) {
      branchPath = parent;
      branch = parent === undefined ? root : growBranch(root, parent.split(separator));
    }
    if (branch) branch[parent === undefined ? path : path.slice(end + separator.length)] = flat[path];
  }
  return root;
}
