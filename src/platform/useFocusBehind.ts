/** Phones lead readers back by themselves. */
export const useFocusBehind = (_isVeiled: boolean): void => undefined;
