import type { Books } from './books';
import type { Customer } from './customers';
import { seal } from './envelope';
import { type Currency, type Line, type Posting, toMajor } from './ledger';
import type { Push, PushService } from './PushService';
import { type Language, text } from './texts';

const CURRENCIES: Readonly<Record<Currency, ReturnType<typeof text>>> = {
  IRR: text('ریال', 'Rial'),
  USD: text('دلار آمریکا', 'USD'),
};
const [IN, OUT] = [text('واریز', 'Income'), text('برداشت', 'Expense')];
const [DEPOSIT, BALANCE] = [text('سپرده', 'Deposit'), text('مانده', 'Balance')];

type Words = Readonly<Record<'title' | 'body', string>>;

/** The message that tells a customer of a booking. */
export function describeBooking(
  depositNumber: string,
  currency: Currency,
  { text: title, amount, balance }: Line,
  language: Language,
): Words {
  const write = (sum: number) =>
    `${toMajor(sum, currency).toLocaleString('en')} ${CURRENCIES[currency][language]}`;
  const lines = [
    [amount > 0 ? IN : OUT, write(Math.abs(amount))],
    // After a Persian label the parts of the number would change places without this left-to-right mark.
    [DEPOSIT, `\u200e${depositNumber}`],
    [BALANCE, write(balance)],
  ] as const;
  return {
    title: title[language],
    body: lines.map(([label, value]) => `${label[language]}: ${value}`).join('\n'),
  };
}

interface Sender {
  readonly pushes: PushService;
}

export function notify(
  { pushes }: Sender,
  { phones }: Customer,
  write: (language: Language) => Words & Pick<Push, 'data'>,
): void {
  for (const { token, language, secret } of phones) {
    const { title, body, data } = write(language);
    const sealed = secret && {
      data: { ...data, subject: title, body: seal(body, secret), encrypted: 'true' },
    };
    // When the customer taps a message, Android gives the app only its `data`, so title and body are in there too.
    pushes.send(token, sealed ?? { title, body, data: { ...data, title, body } });
  }
}

/** Sends each booking on a customer's deposits to his phones. */
export function notifyOwners(bank: Sender & Pick<Books, 'customers' | 'ledger'>, posting: Posting): void {
  const { customers, ledger } = bank;
  for (const account of new Set(posting.entries.map((entry) => entry.account))) {
    const owner = customers.find(({ deposits }) => deposits.some(({ number }) => number === account));
    if (!owner) continue;
    const lines = ledger.lines(account).filter((line) => line.posting === posting);
    for (const line of lines) {
      notify(bank, owner, (language) => ({
        ...describeBooking(account, ledger.currency(account), line, language),
        data: {},
      }));
    }
  }
}
