/** Browsers don't tell. */
export const isReadAloud = async (): Promise<boolean> => false;
