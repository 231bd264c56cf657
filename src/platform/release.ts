/** A phone has all code of its release. */
export const isOutdated = async (): Promise<boolean> => false;
