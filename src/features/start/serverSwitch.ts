import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { storage } from '#/platform/storage';

/** A build that pins the server's key can only check it over HTTPS. */
const isAllowedAddress = (address: string): boolean =>
  address.startsWith('https://') ||
  (buildConfig.USE_PLAIN_CLIENT === 'true' && address.startsWith('http://'));

const isSame = (typed: string, secret: string | undefined): boolean =>
  Boolean(secret) && typed.toLowerCase() === secret?.toLowerCase();

/** The address in "code@address", or nothing when the text is anything else or the build has no code. */
function readServerAddress(text: string): string | undefined {
  const [code = '', address = '', ...more] = text.split('@');
  if (more.length || !isSame(code, buildConfig.SERVER_SWITCH_ACCESS_CODE)) return undefined;
  if (!isAllowedAddress(address)) return undefined;
  return address.endsWith('/') ? address : `${address}/`;
}

/** Sends every later request to the server in "code@address". False when the text names none. */
export async function switchServer(text: string): Promise<boolean> {
  const address = readServerAddress(text);
  if (!address) return false;
  await storage.set(AppConstants.ASYNC_STORAGE_KEYS.SERVER_URL, address);
  System.getInstance().serverUrl = address;
  return true;
}

/** The same, typed into the login form as a tester's name and password. */
export const switchByLogin = async (username: string, password: string): Promise<boolean> =>
  isSame(username.trim(), buildConfig.SERVER_SWITCH_USERNAME) && switchServer(password);
