import { TimeZones, type TimeZoneNameForm } from './TimeZones';

const SURROUNDINGS = /^[\s,.:;-]+|[\s,.:;-]+$/g;

/**
 * The long name of the time zone in the device's language. To get it, the date alone is removed from a date with the
 * zone's name.
 */
function readDeviceName(date: Date): string {
  const plain = date.toLocaleDateString();
  const named = date.toLocaleDateString(undefined, { timeZoneName: 'long' });
  return named.includes(plain) ? named.replace(plain, '').replace(SURROUNDINGS, '') : named;
}

function findName(zone: string, deviceName: string, form: TimeZoneNameForm): string | undefined {
  const standardName = deviceName.replace('Summer', 'Standard');
  let result: string | undefined;
  for (const [identifier, names] of TimeZones.abbreviations) {
    if (identifier !== zone) continue;
    const found = deviceName
      ? names.findLastIndex((name) => name === deviceName || name === standardName)
      : -1;
    if (found >= 0) result = form === 'SHORT' ? names[found + 1] : deviceName;
    else result = form === 'LONG' ? names[0] : names[1];
  }
  return result ?? (deviceName.includes('GMT') ? deviceName : undefined);
}

const known = new Map<string, string | undefined>();

/**
 * The name of the time zone. Every request sends it, but reading the device's formats is slow, so it is read once for
 * each offset.
 */
export function getCurrentTimezone(form: TimeZoneNameForm): string | undefined {
  const date = new Date();
  const key = `${form}|${date.getTimezoneOffset()}`;
  if (!known.has(key)) {
    const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
    known.set(key, findName(zone, readDeviceName(date), form));
  }
  return known.get(key);
}
