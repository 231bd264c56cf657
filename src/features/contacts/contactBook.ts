import { ContactUtils } from '#/kit/utils';
import type { BankInfoEntry, ContactPerson } from '#/models/Contact';
import { Exceptions } from '#/network/Exceptions';
import { acceptGone, isRefusal } from '#/network/ServiceCallError';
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

const send = (body: Body): Promise<string | undefined> =>
  new Promise((resolve, reject) => {
    ContactUtils.saveAndDeleteContact(
      body,
      ({ data }) => resolve(String(data.SaveAndDeleteContact?.contactId ?? '') || undefined),
      reject,
    );
  });

/**
 * For what was just typed. Completes with the person's id. Whoever was removed on another phone meanwhile is written
 * into the book again.
 */
export async function saveContact(body: Description): Promise<string | undefined> {
  try {
    return await send(body);
  } catch (error) {
    if (!body.contactId || !isRefusal(error, Exceptions.EntityNotFoundException)) throw error;
    return send({ ...body, contactId: undefined });
  }
}

/** Gives the person's id, or nothing when he was removed on another phone meanwhile: there is nothing to keep. */
export const removeNumber = (body: Description): Promise<string | undefined> => acceptGone(send(body));

export async function removeContact({ id, firstName: name = '' }: ContactPerson): Promise<undefined> {
  // Nothing but these two: the bank takes that for a removal.
  await acceptGone(send({ name, contactId: id }));
}
