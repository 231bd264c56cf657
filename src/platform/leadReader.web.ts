/** In browsers readers follow the focus, and whatever comes up takes that by itself. */
export const leadReader = (_text: unknown): void => undefined;
