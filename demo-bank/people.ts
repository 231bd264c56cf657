import { ibanAt } from './numbers';
import { Random } from './random';
import { text, type Text } from './texts';

const FIRST: readonly [Text, ...Text[]] = [
  text('زهرا', 'Zahra'),
  text('رضا', 'Reza'),
  text('سارا', 'Sara'),
  text('امیرحسین', 'Amirhossein'),
  text('فاطمه', 'Fatemeh'),
  text('بابک', 'Babak'),
  text('نسرین', 'Nasrin'),
  text('پویا', 'Pouya'),
];
const LAST: readonly [Text, ...Text[]] = [
  text('کریمی', 'Karimi'),
  text('رحیمی', 'Rahimi'),
  text('موسوی', 'Mousavi'),
  text('قاسمی اصل', 'Ghasemi Asl'),
  text('نیک‌پور', 'Nikpour'),
  text('شریفی', 'Sharifi'),
];

export interface Name {
  readonly firstName: Text;
  readonly lastName: Text;
}

export const nameOf = ({ firstName, lastName }: Name): Text =>
  text(`${firstName.fa} ${lastName.fa}`, `${firstName.en} ${lastName.en}`);

/** The name of the owner of an account at another bank. The same number always has the same name. */
export function strangerBehind(number: string): Name {
  const known = CONTACTS.find(({ infoList }) =>
    infoList.some(({ value }) => value === number || `IR${value}` === number),
  );
  if (known) return known;
  const random = new Random(number);
  return { firstName: random.pick(FIRST), lastName: random.pick(LAST) };
}

export interface Contact extends Name {
  readonly id: number;
  readonly mobileNumber?: string;
  readonly email?: string;
  readonly infoList: readonly {
    readonly title: Text;
    readonly type: 'CARD' | 'DEPOSIT' | 'IBAN' | 'LOAN';
    readonly value: string;
  }[];
}

const MELLAT = '012';
const SAMAN = '056';
const main = text('حساب اصلی', 'Main account');

const COMPANY = ibanAt(MELLAT, '000000009002416608');

/** Institutions that take payments with a payment ID. */
export const INSTITUTIONS = [
  { id: 4101, title: text('شرکت پرتو خاور', 'Parto Khavar Company'), iban: COMPANY },
  {
    id: 4102,
    title: text('خیریه مهر آفتاب', 'Mehr-e Aftab charity'),
    iban: ibanAt('017', '000000010590043007'),
  },
  {
    id: 4103,
    title: text('دانشگاه نارنجستان', 'Narenjestan University'),
    iban: ibanAt('013', '000000000371405528'),
  },
] as const;

/** A bank that tells nobody who owns its accounts. */
export const NAMELESS_BANK = '078';

export const isNameless = (iban: string): boolean =>
  iban.startsWith('IR') && iban.slice(4, 7) === NAMELESS_BANK;

/** Accounts at another bank that take no money any more. */
export const SHUT_IBANS: ReadonlyMap<string, string> = new Map([
  [ibanAt(SAMAN, '849010400009990001'), 'ACCOUNT_IS_CLOSED'],
  [ibanAt(SAMAN, '849010400009990002'), 'ACCOUNT_IS_BLOCKED_WITHOUT_CREDITING_CAPABILITY'],
]);

/** Payees who need a payment ID with each payment. */
export const PAYEES_WITH_PAY_ID: ReadonlySet<string> = new Set([COMPANY]);

const CONTACTS: readonly Contact[] = [
  {
    id: 501,
    firstName: text('مریم', 'Maryam'),
    lastName: text('صادقی', 'Sadeghi'),
    mobileNumber: '09121234567',
    infoList: [
      { title: text('کارت', 'Card'), type: 'CARD', value: '6219861012345678' },
      { title: main, type: 'IBAN', value: ibanAt(SAMAN, '849010400001263570') },
    ],
  },
  {
    id: 502,
    firstName: text('علی', 'Ali'),
    lastName: text('حسینی‌نژاد', 'Hosseininejad'),
    infoList: [
      { title: text('کارت', 'Card'), type: 'CARD', value: '6037991899872406' },
      { title: main, type: 'IBAN', value: ibanAt(MELLAT, '000000004710082355') },
      { title: text('وام مسکن', 'Housing loan'), type: 'LOAN', value: '204.615.3300871.1' },
    ],
  },
  {
    id: 503,
    firstName: text('شرکت پرتو', 'Parto'),
    lastName: text('خاور', 'Khavar Company'),
    infoList: [
      // Saved as the customer has typed it, without "IR".
      { title: main, type: 'IBAN', value: COMPANY.slice(2) },
      { title: text('وام خودرو', 'Car loan'), type: 'LOAN', value: '131.620.9026115.2' },
    ],
  },
  {
    id: 504,
    firstName: text('پریسا', 'Parisa'),
    lastName: text('کاظمی', 'Kazemi'),
    // The deposit of the customer `reader`.
    infoList: [{ title: text('سپرده', 'Deposit'), type: 'DEPOSIT', value: '204-800-6120945-1' }],
  },
];

/** Makes many contacts, each with an account at another bank and the name that this bank has for its owner. */
export function createCrowd(count: number): Contact[] {
  return Array.from({ length: count }, (_, index) => {
    const value = ibanAt(SAMAN, String(849_020_000_000_000 + index * 7_919));
    const infoList = [{ title: main, type: 'IBAN', value }] as const;
    return { id: 10_000 + index, ...strangerBehind(value), infoList };
  });
}

/** The contact book with which customers start. */
export const createContacts = (): Contact[] => [...CONTACTS];
