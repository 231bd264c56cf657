import { DAY, startOfDay } from './calendar';
import type { Cheque } from './Cheque';
import { type ChequeRegistry, personOf } from './ChequeRegistry';
import type { Customer } from './customers';

/** Where a transfer that waits for `demo` is to go; he has to know it. */
export const AGREED_IBAN = 'IR580540105180021273113007';

/** Its cheques were paid before the books of the bank begin. */
const FORMER_YEARS = 3;
const FORMER = [
  'CASH',
  'SCAN',
  'CASH',
  'PAY',
  'REJECT',
  'HOLD',
  'INTERBANK_BLOCK',
  'INVALID',
  'RETURN',
  'REGISTER',
];
/** No newer book goes so far, so this one can be told by its number. */
const LATER_NOTE = 29;

/** An older paper book with sheets in every state that a book can tell. */
function keepFormerBook(registry: ChequeRegistry, owner: Customer, now: number): void {
  const first = registry.books.find((book) => book.owner === owner);
  if (!first) throw new Error(`${owner.username} has no cheques.`);
  const issued = startOfDay(now) - FORMER_YEARS * 365 * DAY;
  const sheets = registry.sheetsOf(registry.addBook(owner, first.deposit, 50, issued));
  [...FORMER.entries(), [LATER_NOTE, 'REGISTER'] as const].forEach(([index, status]) => {
    const written = issued + (index + 1) * 9 * DAY;
    registry.notes.set(sheets[index] ?? '', {
      status,
      amount: (index + 3) * 7_500_000,
      description: 'اجاره مغازه',
      issued: written,
      due: written + 30 * DAY,
      changed: written + 31 * DAY,
    });
  });
}

/** The savings of `demo`, for which he has handed cheques in. */
const SAVINGS = '120-810-4530217-1';

/** Cheques of every state, written before the bank opened. */
export function writePastCheques(
  registry: ChequeRegistry,
  customers: readonly Customer[],
  now: number,
): void {
  const find = (name: string) => {
    const customer = customers.find(({ username }) => username === name);
    if (!customer) throw new Error(`Nobody is called "${name}".`);
    return customer;
  };
  const [demo, ticket, sign, many] = [find('demo'), find('ticket'), find('sign'), find('many')];
  const company = find('company');
  const written = new Map<string, number>();

  const write = (issuer: Customer, millions: number, days: number, ...receivers: Customer[]): Cheque => {
    const media = issuer === demo ? 'PAPER' : 'DIGITAL';
    const book = registry.books.find((one) => one.owner === issuer && one.media === media);
    if (!book) throw new Error(`${issuer.username} has no cheques.`);
    const sheet = written.get(book.serialNumber) ?? 0;
    written.set(book.serialNumber, sheet + 1);
    // Days begin in Tehran before they do in the form that the app writes.
    const due = Math.floor((startOfDay(now) + DAY / 2) / DAY) * DAY + days * DAY;
    const terms = {
      receivers: receivers.map(personOf),
      description: 'خرید کالا',
      reasonCode: 'GPPC',
    };
    return registry.issue(
      registry.sheetsOf(book)[sheet] ?? '',
      millions * 1_000_000,
      due,
      terms,
      now - 20 * DAY,
    );
  };
  const accepted = (cheque: Cheque, ...receivers: Customer[]): Cheque => {
    receivers.forEach(({ nationalCode }) => cheque.accept(nationalCode, now - 18 * DAY));
    return cheque;
  };

  write(many, 85, 12, demo);
  accepted(write(many, 40, 0, demo), demo);
  accepted(write(many, 120, 45, demo), demo);
  const shared = () => accepted(write(many, 64, 30, demo, ticket), demo, ticket);
  shared();
  const onward = {
    receivers: [personOf(sign)],
    reasonCode: 'DRPA',
    iban: AGREED_IBAN,
  };
  shared().passOn(ticket.nationalCode, onward, now - 2 * DAY);
  shared().giveBack(ticket.nationalCode, now);
  write(demo, 25, 20, ticket);
  registry.cash(accepted(write(many, 52, 25, demo), demo), demo.nationalCode, {
    account: SAVINGS,
    bounces: true,
  });
  const bounced = accepted(write(many, 18, -6, demo), demo);
  bounced.handedIn = { account: SAVINGS, time: now - 9 * DAY };
  bounced.finish('BOUNCED', now - 6 * DAY);
  write(many, 310, 25, company);
  accepted(write(many, 95, 3, company), company);
  keepFormerBook(registry, demo, now);
}
