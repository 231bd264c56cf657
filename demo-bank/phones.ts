import type { Customer } from './customers';
import { seal } from './envelope';
import { type Currency, type Line, type Posting, toMajor } from './ledger';
import type { Push } from './PushService';
import { type Language, text } from './texts';
import type { World } from './world';

const CURRENCIES: Readonly<Record<Currency, ReturnType<typeof text>>> = {
  IRR: text('ریال', 'Rial'),
  USD: text('دلار آمریکا', 'USD'),
};
const [IN, OUT] = [text('واریز', 'Income'), text('برداشت', 'Expense')];
const [DEPOSIT, BALANCE] = [text('سپرده', 'Deposit'), text('مانده', 'Balance')];

/** How a customer hears of a booking. */
export function describeBooking(
  depositNumber: string,
  currency: Currency,
  { posting, amount, balance }: Line,
  language: Language,
): Pick<Push, 'title' | 'body'> {
  const write = (sum: number) =>
    `${toMajor(sum, currency).toLocaleString('en')} ${CURRENCIES[currency][language]}`;
  const lines = [
    [amount > 0 ? IN : OUT, write(Math.abs(amount))],
    // Behind a Persian word its groups would change places.
    [DEPOSIT, `\u200e${depositNumber}`],
    [BALANCE, write(balance)],
  ] as const;
  return {
    title: posting.text[language],
    body: lines.map(([label, value]) => `${label[language]}: ${value}`).join('\n'),
  };
}

export function notify({ pushes }: World, { phones }: Customer, write: (language: Language) => Push): void {
  for (const { token, language, secret } of phones) {
    const message = write(language);
    const { body, data } = message;
    pushes.send(
      token,
      secret ? { ...message, body: seal(body, secret), data: { ...data, encrypted: 'true' } } : message,
    );
  }
}

/** Every booking comes to the owner's phones. */
export function notifyOwners(world: World, posting: Posting): void {
  const { customers, ledger } = world;
  for (const account of new Set(posting.entries.map((entry) => entry.account))) {
    const owner = customers.find(({ deposits }) => deposits.some(({ number }) => number === account));
    if (!owner) continue;
    const lines = ledger.lines(account).filter((line) => line.posting === posting);
    for (const line of lines) {
      notify(world, owner, (language) => ({
        ...describeBooking(account, ledger.currency(account), line, language),
        data: {},
      }));
    }
  }
}
