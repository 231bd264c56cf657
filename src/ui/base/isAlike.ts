const DEEPEST = 5;

/**
 * Whether two values have the same content. Functions always count as equal, since components create them anew at each
 * render.
 */
export function isAlike(one: unknown, other: unknown, depth = DEEPEST): boolean {
  if (Object.is(one, other) || (typeof one === 'function' && typeof other === 'function')) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other || depth === 0) return false;
  const others = other as Readonly<Record<string, unknown>>;
  const entries = Object.entries(one);
  return (
    entries.length === Object.keys(others).length &&
    entries.every(([key, value]) => isAlike(value, others[key], depth - 1))
  );
}
