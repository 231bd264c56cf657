import type { DeviceContact } from '#/platform/contacts';
import { cleanupSearchText, DIRECTION_MARKS } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';
import { getCountryCode, toNationalNumber } from '#/utils/text/nationalNumber';

/** One number of a contact. */
export interface PhoneEntry {
  readonly key: string;
  readonly name: string;
  /** Digits alone, as people dial them at home. */
  readonly number: string;
  readonly photo?: string;
  /** Where searches look; made once, because they run at every keystroke. */
  readonly searched: string;
}

const SEPARATORS = /[\s_.\-()]/g;

/** Each number once, in the phone's own order. */
export function listPhoneEntries(contacts: readonly DeviceContact[]): readonly PhoneEntry[] {
  const countryCode = getCountryCode();
  const entries = new Map<string, PhoneEntry>();
  for (const { givenName, familyName, phoneNumbers, thumbnailPath } of contacts) {
    const name = `${givenName} ${familyName}`.trim();
    for (const { number: stored } of phoneNumbers) {
      const plain = convertNumbersToEnglish(stored).replace(DIRECTION_MARKS, '').replace(SEPARATORS, '');
      const number = toNationalNumber(plain, countryCode).replace(/\D/g, '');
      const key = `${name} ${number}`;
      if (entries.has(key)) continue;
      const searched = `${cleanupSearchText(name)}\n${number}\n${plain}`;
      entries.set(key, { key, name, number, photo: thumbnailPath || undefined, searched });
    }
  }
  return [...entries.values()];
}

/** By name or number; an empty text finds everybody. */
export function searchPhoneEntries(entries: readonly PhoneEntry[], text: string): readonly PhoneEntry[] {
  const searched = cleanupSearchText(text.trim());
  return searched ? entries.filter((entry) => entry.searched.includes(searched)) : entries;
}
