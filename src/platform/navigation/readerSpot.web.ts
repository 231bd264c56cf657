/** Does nothing: browsers remember the focus themselves. */
export const leadBack = (): void => undefined;
