/** Browsers do it by themselves, as soon as a field has the focus. */
export const keepFieldInSight =
  (_scroller: object): (() => void) =>
  () =>
    undefined;

export const bringIntoSight = (_field: unknown): void => undefined;

export const leadToButton = (button: unknown): void => (button as HTMLElement | null)?.focus();
