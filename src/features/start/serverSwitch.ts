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

/**
 * Reads the server's address from "code@address", which testers type. Undefined if the text has another form, or if its
 * code isn't the one of this build.
 */
function readServerAddress(text: string): string | undefined {
  const [code = '', address = '', ...more] = text.split('@');
  if (more.length || !isSame(code, buildConfig.SERVER_SWITCH_ACCESS_CODE)) return undefined;
  if (!isAllowedAddress(address)) return undefined;
  return address.endsWith('/') ? address : `${address}/`;
}

/**
 * Sends all later requests to the server in "code@address". Resolves to false if the code or the address is invalid.
 */
export async function switchServer(text: string): Promise<boolean> {
  const address = readServerAddress(text);
  if (!address) return false;
  await storage.set(AppConstants.ASYNC_STORAGE_KEYS.SERVER_URL, address);
  System.getInstance().serverUrl = address;
  return true;
}

/** Switches the server if a tester has typed his name and "code@address" into the login form. */
export const switchByLogin = async (username: string, password: string): Promise<boolean> =>
  isSame(username.trim(), buildConfig.SERVER_SWITCH_USERNAME) && switchServer(password);
