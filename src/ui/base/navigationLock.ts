let holder: symbol | undefined;

/** One navigation at a time for the whole app, so that a double tap opens one screen. */
export const NavigationLock = {
  isHeld: (): boolean => holder !== undefined,

  /**
   * Blocks navigation for at most `longest` milliseconds. Returns a function that ends this block, but not a later one.
   */
  take(longest: number): () => void {
    const mine = Symbol('navigation');
    holder = mine;
    const release = (): void => {
      clearTimeout(timer);
      if (holder === mine) holder = undefined;
    };
    const timer = setTimeout(release, longest);
    return release;
  },

  async whenFree(): Promise<void> {
    while (holder) await new Promise((resolve) => setTimeout(resolve, 50));
  },

  clear(): void {
    holder = undefined;
  },
};
