/** What the screens of SMS packages tell each other. */
export const SmartKestroContext = {
  /** The list of packages is out of date and reloads when it next comes into view. */
  smartKestroNeedUpdate: false,
};
