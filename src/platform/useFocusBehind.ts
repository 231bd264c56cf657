/** Does nothing: on phones the screen reader's focus returns by itself. */
export const useFocusBehind = (_isVeiled: boolean): void => undefined;
