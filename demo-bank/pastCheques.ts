import { DAY, startOfDay } from './calendar';
import type { Cheque } from './Cheque';
import { type ChequeRegistry, personOf } from './ChequeRegistry';
import type { Customer } from './customers';

/** The IBAN of a cheque that waits for the consent of `demo`, who must enter this number. */
export const AGREED_IBAN = 'IR580540105180021273113007';

/** The age of an older cheque book, whose cheques were paid before the ledger begins. */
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
/**
 * The index of a further sheet with a note, in an older book of 50 sheets. Newer books have fewer sheets, so no other
 * sheet has the same number in its book.
 */
const LATER_NOTE = 29;

/** Adds an older paper cheque book, with sheets in every status that a book can show. */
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

/** The savings deposit into which `demo` has handed in cheques. */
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
    // The app writes a due date as midnight in UTC, not in Tehran.
    const due = Math.floor((startOfDay(now) + DAY / 2) / DAY) * DAY + days * DAY;
    const terms = {
      receivers: receivers.map(personOf),
      description: 'خرید کالا',
      reasonCode: 'GPPC',
    };
    return registry.issue(registry.sheetOf(book, sheet), millions * 1_000_000, due, terms, now - 20 * DAY);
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
