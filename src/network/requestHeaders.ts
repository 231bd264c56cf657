import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { device } from '#/platform/device';
import { getCurrentTimezone } from '#/utils/dates/timeZoneName';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
const PERMISSION_PREFIX = 'android.permission.';

const character = (index: number): string => ALPHABET.charAt(index % ALPHABET.length);

/**
 * The ID of a request: four characters from the current time, beginning with the digits that change fastest, and four
 * random ones.
 */
export function getRequestId(): string {
  const clocks = Date.now().toString(36) + Math.floor(performance.now()).toString(36);
  const digits = [...clocks].reverse();
  let id = 'MIVC-';
  for (let index = 0; index < 4; index++) id += character(digits[index % digits.length]?.charCodeAt(0) ?? 0);
  for (let index = 0; index < 4; index++) id += character(Math.floor(Math.random() * ALPHABET.length));
  return id;
}

/** The characters that header values may have. With any other character the system refuses the whole request. */
const SENDABLE = /^[\x20-\x7e]*$/;

/** The headers of every request: facts about the app and its phone. Unknown facts are left out. */
export function getDefaultHeaders(isMultipart = false, publicKey?: string): Record<string, string> {
  const { deviceInfo, devicePermissions, themeConfig } = System.getInstance();
  const { currentLocale, defaultLocale } = themeConfig.localeSetting;
  const facts: Record<string, string | number | boolean | null | undefined> = {
    Accept: isMultipart ? undefined : 'application/json',
    'Content-Type': isMultipart ? 'multipart/form-data' : 'application/json',
    'Device-Dna': deviceInfo.dna,
    'Time-Zone': getCurrentTimezone('SHORT'),
    manufacturer: deviceInfo.manufacturer,
    brand: deviceInfo.brand,
    platform: device.os,
    osVersion: deviceInfo.osVersion,
    version: buildConfig.APP_VERSION_NAME,
    appType: buildConfig.APP_TYPE,
    lang: currentLocale || defaultLocale,
    firstInstallTime: deviceInfo.firstInstallTime,
    installReferrer: deviceInfo.installReferrer,
    powerState: deviceInfo.powerState && JSON.stringify(deviceInfo.powerState),
    isEmulator: deviceInfo.isEmulator,
    permissions: [...devicePermissions.allowedPermissions]
      .map((name) => name.replace(PERMISSION_PREFIX, ''))
      .join(','),
    'X-Request-Id': getRequestId(),
    androidApiLevel: device.os === 'android' ? deviceInfo.apiLevel : undefined,
    pubKey: publicKey,
  };
  const headers: Record<string, string> = {};
  for (const [name, value] of Object.entries(facts)) {
    if (value === undefined || value === null) continue;
    const text = String(value);
    if (SENDABLE.test(text)) headers[name] = text;
  }
  return headers;
}
