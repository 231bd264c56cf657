const open = new Set<symbol>();

/**
 * Call it before the customer has to leave the app for something that it has asked of him, such as a code from an SMS.
 * The app doesn't lock itself until the returned function is called.
 */
export function beginErrand(): () => void {
  const errand = Symbol('errand');
  open.add(errand);
  return () => void open.delete(errand);
}

export const isOnErrand = (): boolean => open.size > 0;
