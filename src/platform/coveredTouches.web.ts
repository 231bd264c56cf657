/** Browsers keep such touches to themselves. */
export const onCoveredTouch = (_listener: () => void): void => undefined;
