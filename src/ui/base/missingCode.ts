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

/**
 * Whether the customer has to log in again, but the JavaScript code of the login page couldn't be loaded. Then he can't
 * do anything else.
 */
const lacksLogin = (): boolean =>
  sessionRecovery.isAskingForLogin() &&
  !Navigation.openScreens().some(({ name }) => name === ScreensName.loginModal);

/** Offers an update when the code of a screen can't be loaded. Returns false if the app is up to date. */
export async function offerNewRelease(): Promise<boolean> {
  if (!(await isOutdated())) return false;
  if (lacksLogin()) {
    await update();
    return true;
  }
  const { modalTitle, newUpdateExist, update: title, notNow } = i18n.update;
  // The check for a newer release has taken a moment, so the customer may be about to touch something else.
  // `openAtOnce` keeps him from pressing a button by accident.
  openAtOnce(() =>
    GeneralUtils.getCurrentScreen()?.showAlert({
      title: modalTitle,
      message: newUpdateExist,
      buttons: [{ text: title, style: 'primary', onPress: () => void update() }, { text: notNow }],
    }),
  );
  return true;
}

/**
 * Explains why a screen's code can't be loaded in a browser: either there is no connection, or the server has only the
 * code of a newer release.
 */
export async function explainMissingCode(): Promise<void> {
  if (!(await offerNewRelease())) showError('', i18n.exceptions.noConnection);
}
