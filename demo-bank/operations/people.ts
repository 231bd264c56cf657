import { CARD_PREFIX, IBAN_CODE, ibanOf, isIban } from '../numbers';
import { operation } from '../operation';
import { type Name, strangerBehind } from '../people';
import { illegalRequest, Refusal } from '../refusal';
import type { World } from '../world';

/** Everybody's account of this bank is in the books; whoever owns one elsewhere is made up. */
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

export const peopleOperations = [
  operation({
    method: 'POST',
    path: 'customers/information',
    access: 'session',
    fields: { pan: 'text?', depositNumber: 'text?', ibanNumber: 'text?', sourcePan: 'text?' },
    answer({ world, input: { pan, depositNumber, ibanNumber }, language }) {
      let owner: Name;
      if (ibanNumber !== undefined) {
        if (!isIban(ibanNumber)) throw new Refusal('invalid_iban_error');
        owner = ownerOf(world, ibanNumber, 'invalid_iban_error', ibanNumber.slice(4, 7) === IBAN_CODE);
      } else if (pan !== undefined) {
        owner = ownerOf(world, pan, 'invalid_card_error', pan.startsWith(CARD_PREFIX));
      } else if (depositNumber !== undefined) {
        owner = ownerOf(world, depositNumber, 'invalid_deposit_error', true);
      } else {
        throw illegalRequest('The request names no account.');
      }
      const firstName = owner.firstName[language];
      const lastName = owner.lastName[language];
      return { firstName, lastName, fullName: `${firstName} ${lastName}` };
    },
  }),

  operation({
    method: 'POST',
    path: 'contact/list',
    access: 'customer',
    fields: { length: 'number' },
    answer: ({ customer: { contacts }, input, language }) => ({
      totalRecordCount: contacts.length,
      contacts: contacts.slice(0, input.length).map(({ firstName, lastName, infoList, ...contact }) => ({
        ...contact,
        firstName: firstName[language],
        lastName: lastName[language],
        infoList: infoList.map(({ title, ...info }) => ({ ...info, title: title[language] })),
      })),
    }),
  }),
];
