import { AppConfig, ReadyState } from '#/app/AppConfig';
import { AppConstants } from '#/app/AppConstants';
import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { getConnection } from '#/platform/connectivity';
import type { Subscription } from '#/platform/emitter';
import { listenToTopics } from '#/utils/events/topicBus';

const { LOGIN_MENUS } = AppConstants.OBSERVER_TOPICS;
const ATTEMPTS = 3;
const INTERVAL = 2000;

/** The phone has no network: nothing was sent. */
export class Offline extends Error {}

async function attempt(): Promise<void> {
  const { connected } = await getConnection().catch(() => ({ connected: false }));
  if (!connected) throw new Offline();
  await AppConfiguration.initServerConfigsAndPermissions();
}

/** Fetches what the app needs of the bank before a login. A silent bank is asked again, then given up. */
export function loadConfiguration(): Promise<void> {
  AppConfig.getInstance().configsIsReady = ReadyState.NULL;
  let timer: ReturnType<typeof setInterval>;
  let earlier: Subscription;
  let attempts = 0;
  return new Promise<void>((resolve, reject) => {
    const ask = () => {
      attempts += 1;
      if (attempts > ATTEMPTS) reject(new Error('The bank is silent.'));
      else attempt().then(resolve, reject);
    };
    // Who tries again on a slow line is served by the answer to an earlier try: his own would come too late as well.
    earlier = listenToTopics([LOGIN_MENUS], () => resolve());
    timer = setInterval(ask, INTERVAL);
    ask();
  }).finally(() => {
    clearInterval(timer);
    earlier.remove();
  });
}

/** The same for another try: on a slow line the answer may have come since the last one was given up. */
export async function loadMissingConfiguration(): Promise<void> {
  if (AppConfig.getInstance().configsIsReady !== ReadyState.OK) await loadConfiguration();
}
