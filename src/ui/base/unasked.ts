import { ScreensName } from '#/app/ScreensName';
import { session } from '#/network/session';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { isTyping } from '#/platform/typing';
import { whenInFront } from '#/platform/whenInFront';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { NavigationLock } from './navigationLock';

/** How often to check whether the customer is busy with something else, in milliseconds. */
const LOOK = 100;
/**
 * How long no sheet or alert must have been open before one that the customer hasn't asked for may open, in
 * milliseconds. Between two steps of the same task nothing is open for a moment.
 */
const CALM = 600;

let isOpening = false;
let waitingPages = 0;
let last: Promise<unknown> = Promise.resolve();

/**
 * True while a sheet or alert is being opened that the customer hasn't asked for. Its buttons then ignore touches until
 * there was time to read it.
 */
export const isUnasked = (): boolean => isOpening;

/**
 * Keeps sheets and alerts that the customer hasn't asked for waiting, while a page waits for the bank. Returns a
 * function that ends this.
 */
export function holdOff(): () => void {
  waitingPages += 1;
  return () => void (waitingPages -= 1);
}

function isFree(): boolean {
  const screen = GeneralUtils.getCurrentScreen();
  const isLoggingIn = session.stage === 'secondFactor' || sessionRecovery.isAskingForLogin();
  return (
    screen !== undefined &&
    !screen.props.isSplashScreen &&
    screen.props.screenName !== ScreensName.cameraScreen &&
    !isLoggingIn &&
    waitingPages === 0 &&
    !isTyping() &&
    !NavigationLock.isHeld() &&
    !Navigation.isCovered()
  );
}

/** Opens a sheet or alert that the customer hasn't asked for, but has to see at once. */
export function openAtOnce<Opened>(open: () => Opened): Opened {
  isOpening = true;
  try {
    return open();
  } finally {
    isOpening = false;
  }
}

/**
 * Opens a sheet or alert that the customer hasn't asked for, as soon as nothing else is open. Several of them open one
 * after the other.
 * @param isWanted checked while the sheet or alert waits. If it returns false, nothing is opened.
 */
export function openInTurn<Opened>(
  open: () => Opened,
  isWanted: () => boolean = () => true,
): Promise<Opened | undefined> {
  const opened = last.then(async () => {
    for (let calm = 0; calm < CALM; calm = isFree() ? calm + LOOK : 0) {
      await whenInFront();
      await new Promise((resolve) => setTimeout(resolve, LOOK));
      if (!isWanted()) return undefined;
    }
    return openAtOnce(open);
  });
  last = opened.catch(() => undefined);
  return opened;
}
