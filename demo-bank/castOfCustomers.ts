import type { Customer } from './customers';
import type { Phone } from './messageAccounts';
import { nationalCode } from './numbers';
import { ALL_PERMISSIONS, VISITOR_PERMISSIONS } from './permissions';
import { text } from './texts';

export const PASSWORD = 'Demo-1234';

export type Person = Pick<Customer, 'firstName' | 'lastName' | 'gender' | 'nationalCode'>;

export const person = (
  [firstFa, firstEn]: readonly [string, string],
  [lastFa, lastEn]: readonly [string, string],
  gender: Customer['gender'],
  nineDigits: string,
): Person => ({
  firstName: text(firstFa, firstEn),
  lastName: text(lastFa, lastEn),
  gender,
  nationalCode: nationalCode(nineDigits),
});

export const PEOPLE: Readonly<Record<string, Person>> = {
  demo: person(['سید محمدرضا', 'Seyed Mohammadreza'], ['حسینی‌نژاد', 'Hosseininejad'], 'MALE', '123456789'),
  ticket: person(['مریم', 'Maryam'], ['صادقی', 'Sadeghi'], 'FEMALE', '007652148'),
  sign: person(['آرش', 'Arash'], ['کیانی', 'Kiani'], 'MALE', '128843907'),
  expired: person(['نگار', 'Negar'], ['احمدی', 'Ahmadi'], 'FEMALE', '045120937'),
  newname: person(['کاوه', 'Kaveh'], ['رستمی', 'Rostami'], 'MALE', '229016458'),
  empty: person(['لیلا', 'Leila'], ['مرادی', 'Moradi'], 'FEMALE', '311874206'),
  many: person(['بهرام', 'Bahram'], ['یزدانی', 'Yazdani'], 'MALE', '481530722'),
  reader: person(['پریسا', 'Parisa'], ['کاظمی', 'Kazemi'], 'FEMALE', '006541289'),
  newcomer: person(['شیرین', 'Shirin'], ['آزادی', 'Azadi'], 'FEMALE', '052713864'),
  company: {
    firstName: text('بازرگانی', 'Parto Khavar'),
    lastName: text('پرتو خاور', 'Trading'),
    gender: 'LEGAL',
    nationalCode: '10101234567',
  },
};

/** A second device of the customer that also gets the bank's push messages. */
const TABLET: Phone = {
  platformId: '70311',
  token: 'tablet',
  uniqueId: 'b7d0c9e2a4f1',
  platformType: 'android',
  platformVersion: '13',
  platformModel: 'Samsung Galaxy Tab S8',
  language: 'fa',
};

export const HOME = {
  id: 'home',
  address: text('تهران، خیابان ولیعصر، کوچه نیلوفر، پلاک ۸', '8 Niloofar Alley, Valiasr Street, Tehran'),
  postalCode: '1966733421',
} as const;

const WORK = {
  id: 'work',
  address: text(
    'تهران، میدان ونک، خیابان گاندی، پلاک ۴۱، طبقه سوم',
    '41 Gandhi Street, Vanak, Tehran, 3rd floor',
  ),
  postalCode: '1517964311',
} as const;

const ISFAHAN = {
  id: 'home',
  address: text('اصفهان، چهارباغ بالا، کوچه سرو، پلاک ۱۲', '12 Sarv Alley, Upper Chaharbagh, Isfahan'),
  postalCode: '8163945217',
} as const;

/**
 * How each demo customer differs from the standard one. Each call returns new objects, since every demo bank changes
 * its own.
 */
export const describeCast = (): Readonly<Record<string, Partial<Customer>>> => ({
  demo: {
    otherLogins: new Map([['INTERNET_BANK', { username: 'demo', password: PASSWORD }]]),
    addresses: [HOME, WORK],
    signatures: ['persian', 'latin'],
    phones: [TABLET],
  },
  ticket: { secondFactors: ['ticket'], addresses: [ISFAHAN], signatures: ['initials'] },
  sign: { secondFactors: ['digitalSignature'] },
  expired: { passwordDays: 0 },
  newname: { mustChangeUsername: true },
  empty: { permissions: VISITOR_PERMISSIONS, contacts: [] },
  reader: { permissions: ALL_PERMISSIONS.filter((name) => name !== 'autoTransfer') },
  newcomer: { username: '', password: '' },
});
