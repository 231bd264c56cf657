/** Browsers don't report touches on a covered page. */
export const onCoveredTouch = (_listener: () => void): void => undefined;
