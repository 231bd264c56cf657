/** Browsers do it by themselves. */
export const keepFieldInSight =
  (_scroller: object): (() => void) =>
  () =>
    undefined;
