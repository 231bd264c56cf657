const open = new Set<symbol>();

/**
 * The customer may leave the app for what it wants of him: a code from his messages, a look at his face. What
 * locks itself when he leaves waits for him, until the function that this returns is called.
 */
export function beginErrand(): () => void {
  const errand = Symbol('errand');
  open.add(errand);
  return () => void open.delete(errand);
}

export const isOnErrand = (): boolean => open.size > 0;
