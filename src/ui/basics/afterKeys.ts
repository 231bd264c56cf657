let areKeysWaiting = false;

/** Called by fields, whenever keys are waiting to be drawn or no longer are. */
export const noteWaitingKeys = (areWaiting: boolean): void => void (areKeysWaiting = areWaiting);

/** Runs what a button does. If it was pressed right behind the last keys, a slow app draws those first. */
export function afterKeys(act: () => void): void {
  if (areKeysWaiting) setTimeout(act);
  else act();
}
