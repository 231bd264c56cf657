/** Browsers know where the focus was. */
export const leadBack = (): void => undefined;
