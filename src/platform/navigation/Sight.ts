import { useLayoutEffect, useState, useSyncExternalStore } from 'react';

/**
 * Whether the customer sees something, told to those who ask. A context whose value changes would have React look for
 * them through all of the page, with each sheet and each tab.
 */
export class Sight {
  private readonly listeners = new Set<() => void>();

  constructor(
    public isOpen: boolean,
    private readonly around?: Sight,
  ) {}

  readonly isSeen = (): boolean => this.isOpen && (this.around?.isSeen() ?? true);

  readonly subscribe = (listener: () => void): (() => void) => {
    const leave = this.around?.subscribe(listener);
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      leave?.();
    };
  };

  tell(): void {
    this.listeners.forEach((listener) => listener());
  }
}

export const useSight = ({ subscribe, isSeen }: Sight): boolean => useSyncExternalStore(subscribe, isSeen);

/** Seen as long as what it stands in is so too. */
export function useNewSight(isOpen: boolean, around?: Sight): Sight {
  const [sight] = useState(() => new Sight(isOpen, around));
  // What is drawn along with the change already goes by it.
  sight.isOpen = isOpen;
  useLayoutEffect(() => sight.tell(), [sight, isOpen]);
  return sight;
}
