import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { logOutBeforeEnd } from '#/network/logout';
import { sessionRecovery } from '#/network/SessionRecovery';
import { restartApp } from '#/platform/appLife';
import { Navigation } from '#/platform/navigation';
import { isOutdated } from '#/platform/release';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { showError } from './notices';
import { openAtOnce } from './unasked';

async function update(): Promise<void> {
  await logOutBeforeEnd();
  restartApp();
}

/** The customer is asked to log in again, and can't: nothing else may come before that. */
const lacksLogin = (): boolean =>
  sessionRecovery.isAskingForLogin() &&
  !Navigation.openScreens().some(({ name }) => name === ScreensName.loginModal);

/** For whoever lacks the code of a screen. False when this is the newest release. */
export async function offerNewRelease(): Promise<boolean> {
  if (!(await isOutdated())) return false;
  if (lacksLogin()) {
    await update();
    return true;
  }
  const { modalTitle, newUpdateExist, update: title, notNow } = i18n.update;
  // The server was asked before: by now he may be about to touch something else.
  openAtOnce(() =>
    GeneralUtils.getCurrentScreen()?.showAlert({
      title: modalTitle,
      message: newUpdateExist,
      buttons: [{ text: title, style: 'primary', onPress: () => void update() }, { text: notNow }],
    }),
  );
  return true;
}

/** In a browser a screen's code can be out of reach: the line is down, or the server has only that of a newer release. */
export async function explainMissingCode(): Promise<void> {
  if (!(await offerNewRelease())) showError('', i18n.exceptions.noConnection);
}
