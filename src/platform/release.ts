/** Always false: an app on a phone contains all code of its release. */
export const isOutdated = async (): Promise<boolean> => false;
