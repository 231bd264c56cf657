import { ContactUtils } from '#/kit/utils';
import type { BankInfoEntry, ContactPerson } from '#/models/Contact';
import { acceptGone } from '#/network/ServiceCallError';
import { cleanupSearchText, fixPersianString } from '#/utils/text/cleanup';
import { convertNumbersToEnglish } from '#/utils/text/digits';

export interface ListedContact {
  readonly person: ContactPerson;
  /** The letter under which he stands. */
  readonly heading: string;
  /** Where searches look; made once, because they run at every keystroke. */
  readonly searched: string;
}

/** In this order; whoever begins with anything else comes first, without a heading. */
const HEADINGS = [
  '',
  ...'0123456789',
  ...'abcdefghijklmnopqrstuvwxyz',
  ...'آابپتثجچحخدذرزژسشصضطظعغفقکگلمنوهی',
];

/** By first letters; people of the same letter stay in the bank's order. */
export function listContacts(people: readonly ContactPerson[]): readonly ListedContact[] {
  const sections = new Map(HEADINGS.map((heading) => [heading, [] as ListedContact[]]));
  for (const person of people) {
    const { firstName = '', lastName = '' } = person;
    const letter = fixPersianString(firstName.charAt(0).toLowerCase());
    const heading = sections.has(letter) ? letter : '';
    const searched = cleanupSearchText(`${firstName} ${lastName}`);
    sections.get(heading)?.push({ person, heading: heading.toUpperCase(), searched });
  }
  return [...sections.values()].flat();
}

/** By any part of the whole name; an empty text finds everybody. */
export function searchContacts(contacts: readonly ListedContact[], text: string): readonly ListedContact[] {
  const wanted = cleanupSearchText(text);
  return wanted ? contacts.filter(({ searched }) => searched.includes(wanted)) : contacts;
}

/**
 * What the bank is to keep of a person. Without a list of numbers it would remove him, so an empty one is sent
 * as it is.
 */
export const describeContact = (
  { id, firstName, lastName, mobileNumber, email }: Omit<ContactPerson, 'infoList'>,
  contactInfos: readonly BankInfoEntry[],
) => ({
  name: convertNumbersToEnglish(firstName ?? ''),
  lastName: lastName || undefined,
  mobile: mobileNumber || undefined,
  email: email || undefined,
  contactId: id || undefined,
  contactInfos,
});

type Description = ReturnType<typeof describeContact>;

/** Of a number that may have been written with Persian digits, in groups or with its country. */
export const digitsOf = (value: string): string => convertNumbersToEnglish(value).replace(/\D/g, '');

/** The id of somebody whom the bank has written into the book although its answer got lost. */
export async function findWritten({
  name,
  lastName,
  contactInfos,
}: Description): Promise<string | undefined> {
  const people = await ContactUtils.readPeople();
  return people.find(
    (person) =>
      person.firstName === name &&
      (person.lastName ?? '') === (lastName ?? '') &&
      person.infoList.length === contactInfos.length &&
      contactInfos.every(({ value }) =>
        person.infoList.some((info) => digitsOf(info.value) === digitsOf(value)),
      ),
  )?.id;
}

type Body = Parameters<typeof ContactUtils.saveAndDeleteContact>[0];

/** Completes with the person's id. */
export const saveContact = (body: Body): Promise<string | undefined> =>
  new Promise((resolve, reject) => {
    ContactUtils.saveAndDeleteContact(
      body,
      ({ data }) => resolve(String(data.SaveAndDeleteContact?.contactId ?? '') || undefined),
      reject,
    );
  });

const isSame = (one: BankInfoEntry, other: BankInfoEntry): boolean =>
  one.contactInfoType === other.contactInfoType &&
  one.title === other.title &&
  digitsOf(one.value) === digitsOf(other.value);

/** A number that another phone has put right must not come back: money would go there. */
function mergeNumbers(
  now: readonly BankInfoEntry[],
  before: readonly BankInfoEntry[],
  after: readonly BankInfoEntry[],
): readonly BankInfoEntry[] {
  const merged = [...now];
  for (const gone of before.filter((info) => !after.includes(info))) {
    const at = merged.findIndex((info) => isSame(info, gone));
    if (at >= 0) merged.splice(at, 1);
  }
  // An earlier try may have arrived although its answer got lost.
  const added = after.filter((info) => !before.includes(info) && !merged.some((one) => isSame(one, info)));
  return [...merged, ...added];
}

const DETAILS = ['firstName', 'lastName', 'mobileNumber', 'email'] as const;

/**
 * Changes in the book only what the customer has changed since he read it. Gives the person's id, or nothing when he
 * was removed on another phone meanwhile.
 */
export async function changeContact(
  before: ContactPerson,
  after: ContactPerson,
): Promise<string | undefined> {
  // Whether he is gone is for the bank to say: a book may come empty.
  const now = (await ContactUtils.readPeople()).find(({ id }) => id === before.id) ?? before;
  const isUntouched = (detail: (typeof DETAILS)[number]) => (after[detail] ?? '') === (before[detail] ?? '');
  const untouched = DETAILS.filter(isUntouched).map((detail) => [detail, now[detail]]);
  const numbers = mergeNumbers(now.infoList, before.infoList, after.infoList);
  return acceptGone(saveContact(describeContact({ ...after, ...Object.fromEntries(untouched) }, numbers)));
}

export async function removeContact({ id, firstName: name = '' }: ContactPerson): Promise<undefined> {
  // Nothing but these two: the bank takes that for a removal.
  await acceptGone(saveContact({ name, contactId: id }));
}
