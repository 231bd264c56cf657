let areKeysWaiting = false;

/** Text fields call it when typed characters are waiting to be drawn, and again when all are drawn. */
export const noteWaitingKeys = (areWaiting: boolean): void => void (areKeysWaiting = areWaiting);

/** Runs a button's action. If characters typed just before the press aren't drawn yet, the action waits for them. */
export function afterKeys(act: () => void): void {
  if (areKeysWaiting) setTimeout(act);
  else act();
}
