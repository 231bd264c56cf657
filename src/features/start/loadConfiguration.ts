import { AppConfig, ReadyState } from '#/app/AppConfig';
import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { getConnection } from '#/platform/connectivity';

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
  let attempts = 0;
  return new Promise<void>((resolve, reject) => {
    const ask = () => {
      attempts += 1;
      if (attempts > ATTEMPTS) reject(new Error('The bank is silent.'));
      else attempt().then(resolve, reject);
    };
    timer = setInterval(ask, INTERVAL);
    ask();
  }).finally(() => clearInterval(timer));
}
