const listeners: (() => boolean)[] = [];

export function onBackPress(listener: () => boolean): () => void {
  // A new function for each registration, so that one function registered twice counts as two listeners.
  const entry = () => listener();
  listeners.push(entry);
  return () => {
    const index = listeners.indexOf(entry);
    if (index >= 0) listeners.splice(index, 1);
  };
}

/** Calls the back listeners, newest first, until one returns true. Returns whether one did. */
export const pressBack = (): boolean => [...listeners].reverse().some((listener) => listener());
