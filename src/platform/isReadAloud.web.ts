/** Browsers don't tell whether a screen reader is on. */
export const isReadAloud = async (): Promise<boolean> => false;
