import { useSyncExternalStore } from 'react';

type Counts = Readonly<Record<string, number>>;

/** The numbers on the badges of the menu's entries, by the entry's name. */
export class Menu {
  private static instance?: Menu;

  static getInstance(): Menu {
    return (Menu.instance ??= new Menu());
  }

  itemsBadgeCount: Counts = {};
  private readonly listeners = new Set<() => void>();

  setItemsBadgeCount(counts: Counts): void {
    this.itemsBadgeCount = { ...this.itemsBadgeCount, ...counts };
    for (const listener of this.listeners) listener();
  }

  readonly listen = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
}

export const useBadgeCount = (name: string): number | undefined => {
  const menu = Menu.getInstance();
  return useSyncExternalStore(menu.listen, () => menu.itemsBadgeCount[name]);
};
