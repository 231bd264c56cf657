import { ScreensName } from '#/app/ScreensName';
import { session } from '#/network/session';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { isTyping } from '#/platform/typing';
import { whenInFront } from '#/platform/whenInFront';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { NavigationLock } from '../base/navigationLock';

/** How often it is looked whether the customer is free, in milliseconds. */
const LOOK = 100;
/** So long he has to be: between two steps of one road nothing is open for a moment. */
const CALM = 600;

let isOpening = false;
let waitingPages = 0;
let last: Promise<unknown> = Promise.resolve();

/** For sheets and alerts as they open: nobody has asked for this one, so its buttons rest until it can be read. */
export const isUnasked = (): boolean => isOpening;

/** For what covers a page that waits for the bank. Gives what ends it. */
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

/** Opens what the customer hasn't asked for, but has to know at once. */
export function openAtOnce<Opened>(open: () => Opened): Opened {
  isOpening = true;
  try {
    return open();
  } finally {
    isOpening = false;
  }
}

/**
 * Opens what the customer hasn't asked for as soon as nothing else is before him, one at a time.
 * @param isWanted false drops it while it waits.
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
