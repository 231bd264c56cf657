import { ibanOf, isIban } from '../numbers';
import { ownBank } from '../ownBank';
import { operation } from '../operation';
import {
  type Contact,
  isNameless,
  type Name,
  PAYEES_WITH_PAY_ID,
  SHUT_IBANS,
  strangerBehind,
} from '../people';
import { illegalRequest, Refusal } from '../refusal';
import { type Language, text } from '../texts';
import type { World } from '../world';

/** Owners of accounts at this bank are looked up; for other banks a name is made up. */
function ownerOf({ customers }: World, number: string, refusal: string, isOwnBank: boolean): Name {
  if (!isOwnBank) return strangerBehind(number);
  const owner = customers.find(
    ({ deposits, cards }) =>
      cards.some(({ pan }) => pan === number) ||
      deposits.some((deposit) => deposit.number === number || ibanOf(deposit.number) === number),
  );
  if (!owner) throw new Refusal(refusal);
  return owner;
}

/** Sorts by the alphabet of the language, since apps keep the order in which they receive the contacts. */
function sortByName(contacts: readonly Contact[], language: Language): Contact[] {
  const { compare } = new Intl.Collator(language);
  return [...contacts].sort(
    (one, other) =>
      compare(one.firstName[language], other.firstName[language]) ||
      compare(one.lastName[language], other.lastName[language]),
  );
}

/** Whether an IBAN can receive money, and whether it needs a payment ID. */
function describePayments(iban: string, payId?: string) {
  const payIdRequired = PAYEES_WITH_PAY_ID.has(iban);
  const isWrong = payId !== undefined && !/^\d{1,30}$/.test(payId);
  return {
    accountStatus: SHUT_IBANS.get(iban) ?? 'ACCOUNT_IS_ACTIVE',
    payIdRequired,
    status: isWrong ? 'INVALID_PAY_ID' : undefined,
  };
}

const INFO_TYPES: readonly unknown[] = ['CARD', 'DEPOSIT', 'IBAN', 'LOAN'];

function readContactInfo(info: unknown): Contact['infoList'][number] {
  const { title = '', value, contactInfoType: type } = info as Readonly<Record<string, unknown>>;
  if (typeof value !== 'string' || typeof title !== 'string' || !INFO_TYPES.includes(type)) {
    throw illegalRequest(`"${JSON.stringify(info)}" is no number of a contact.`);
  }
  return { title: text(title, title), value, type: type as Contact['infoList'][number]['type'] };
}

export const peopleOperations = [
  operation({
    method: 'POST',
    path: 'customers/information',
    access: 'session',
    fields: { pan: 'text?', depositNumber: 'text?', ibanNumber: 'text?', payId: 'text?', sourcePan: 'text?' },
    answer({ world, input: { pan, depositNumber, ibanNumber, payId }, language }) {
      let owner: Name;
      if (ibanNumber !== undefined) {
        if (!isIban(ibanNumber)) throw new Refusal('invalid_iban_error');
        if (isNameless(ibanNumber)) throw new Refusal('iban_info_not_available_error');
        owner = ownerOf(world, ibanNumber, 'invalid_iban_error', ibanNumber.slice(4, 7) === ownBank().iban);
      } else if (pan !== undefined) {
        owner = ownerOf(world, pan, 'invalid_card_error', pan.startsWith(ownBank().cards));
      } else if (depositNumber !== undefined) {
        owner = ownerOf(world, depositNumber, 'invalid_deposit_error', true);
      } else {
        throw illegalRequest('The request names no account.');
      }
      const firstName = owner.firstName[language];
      const lastName = owner.lastName[language];
      return {
        firstName,
        lastName,
        fullName: `${firstName} ${lastName}`,
        paymentStatus: ibanNumber === undefined ? undefined : describePayments(ibanNumber, payId),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/convertToIban',
    access: 'session',
    fields: { depositNumber: 'text?', cardPan: 'text?' },
    answer({ world: { customers }, input: { depositNumber, cardPan } }) {
      const cards = customers.flatMap((customer) => customer.cards);
      const number = depositNumber ?? cards.find(({ pan }) => pan === cardPan)?.depositNumber;
      const deposit = customers.flatMap(({ deposits }) => deposits).find((one) => one.number === number);
      if (!deposit) throw new Refusal('invalid_traditional_number_error');
      return { ibanNumber: ibanOf(deposit.number) };
    },
  }),

  operation({
    method: 'POST',
    path: 'transfers/convertIbanToDepositNumber',
    access: 'session',
    fields: { iban: 'text' },
    answer({ world: { customers }, input: { iban } }) {
      if (!isIban(iban)) throw new Refusal('invalid_iban_number_error');
      if (iban.slice(4, 7) !== ownBank().iban) throw new Refusal('illegal_iban_number_error');
      const deposits = customers.flatMap((customer) => customer.deposits);
      const deposit = deposits.find(({ number }) => ibanOf(number) === iban);
      if (!deposit) throw new Refusal('iban_info_not_available_error');
      return { depositNumber: deposit.number };
    },
  }),

  operation({
    method: 'POST',
    path: 'contact/list',
    access: 'customer',
    fields: { length: 'number' },
    answer: ({ customer: { contacts }, input, language }) => ({
      totalRecordCount: contacts.length,
      contacts: sortByName(contacts, language)
        .slice(0, input.length)
        .map(({ firstName, lastName, infoList, ...contact }) => ({
          ...contact,
          firstName: firstName[language],
          lastName: lastName[language],
          infoList: infoList.map(({ title, ...info }) => ({ ...info, title: title[language] })),
        })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'contact/save',
    access: 'customer',
    fields: {
      name: 'text',
      lastName: 'text?',
      mobile: 'text?',
      email: 'text?',
      contactId: 'text?',
      contactInfos: 'list?',
    },
    answer({ customer: { contacts }, input }) {
      const { name, lastName = '', mobile, email, contactId, contactInfos = [] } = input;
      const at = contacts.findIndex(({ id }) => String(id) === contactId);
      if (contactId !== undefined && at < 0) throw new Refusal('entity_not_found_error');
      const place = at < 0 ? contacts.length : at;
      // A request with nothing but a name deletes the contact. With an empty `contactInfos` he stays, without accounts.
      if (
        at >= 0 &&
        [input.lastName, mobile, email, input.contactInfos].every((field) => field === undefined)
      ) {
        contacts.splice(at, 1);
        return { SaveAndDeleteContact: {} };
      }
      const id = contacts[at]?.id ?? Math.max(500, ...contacts.map((contact) => contact.id)) + 1;
      contacts.splice(place, 1, {
        id,
        firstName: text(name, name),
        lastName: text(lastName, lastName),
        mobileNumber: mobile,
        email,
        infoList: contactInfos.map(readContactInfo),
      });
      return { SaveAndDeleteContact: { contactId: String(id) } };
    },
  }),
];
