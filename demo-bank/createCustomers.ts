import { DAY } from './calendar';
import { describeCast, PASSWORD, PEOPLE, type Person } from './castOfCustomers';
import type { Customer } from './customers';
import { Furnisher } from './Furnisher';
import type { Ledger } from './ledger';
import { FIRST_MEDIA } from './mediaGroups';
import { createContacts } from './people';
import { ALL_PERMISSIONS } from './permissions';
import { Random } from './random';
import { openSmsAccount } from './smsPackages';

const SECOND_PASSWORD = '87654321';

/** A customer without login, deposits or cards: the bank knows only his personal details. */
export const introduce = (details: Person, index: number, mobileNumber: string, now: number): Customer => ({
  ...details,
  cif: String(10_482_300 + index * 17),
  mobileNumber,
  username: '',
  password: '',
  signatures: [],
  addresses: [],
  otherLogins: new Map(),
  secondPassword: SECOND_PASSWORD,
  secondFactors: [],
  mustChangeUsername: false,
  passwordDays: 90,
  permissions: ALL_PERMISSIONS,
  deposits: [],
  cards: [],
  cardRequests: [],
  favourites: [],
  favouriteTransfers: [],
  favouriteBills: [],
  contacts: [],
  loans: () => [],
  dossiers: [],
  sms: { old: [], basicUntil: now + 120 * DAY },
  media: FIRST_MEDIA,
  phones: [],
});

export function createCustomers(seed: string, now: number, ledger: Ledger): Customer[] {
  const cast = describeCast();
  return Object.entries(PEOPLE).map(([name, details], index) => {
    const random = new Random(`${seed}/${name}`);
    const customer: Customer = {
      ...introduce(details, index, `0912${random.digits(7)}`, now),
      username: name,
      password: PASSWORD,
      passwordDays: 64,
      lastLogin: name === 'newname' ? undefined : now - 2 * DAY - random.between(0, DAY / 2),
      contacts: createContacts(),
      sms: openSmsAccount(name, now),
      ...cast[name],
    };
    const furnish = new Furnisher(customer, random, now, ledger);
    if (name === 'demo') furnish.richly();
    else if (name === 'many') furnish.abundantly();
    else if (name === 'reader') furnish.quietly();
    else if (name !== 'empty') furnish.modestly();
    return customer;
  });
}
