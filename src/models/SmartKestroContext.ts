/** Shared state of the screens for SMS packages. */
export const SmartKestroContext = {
  /** True if the list of packages is out of date. It is loaded again the next time it is shown. */
  smartKestroNeedUpdate: false,
};
