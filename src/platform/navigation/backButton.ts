const listeners: (() => boolean)[] = [];

export function onBackPress(listener: () => boolean): () => void {
  // Wrapped, so that one function registered twice is two listeners.
  const entry = () => listener();
  listeners.push(entry);
  return () => {
    const index = listeners.indexOf(entry);
    if (index >= 0) listeners.splice(index, 1);
  };
}

/** Offers a press to the listeners, newest first, until one takes it. */
export const pressBack = (): boolean => [...listeners].reverse().some((listener) => listener());
