import { OFFICES } from '../branches';
import { DAY } from '../calendar';
import type { Sheet } from '../ChequeRegistry';
import type { Customer } from '../customers';
import type { Deposit } from '../deposits';
import { operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import { ownDeposit } from '../statement';
import { readAmount } from '../transfers';
import type { World } from '../world';

const SHEETS_OF_A_BOOK = [25, 10, 50];
const PRINTING = 3 * DAY;

/** Cheques are paid from deposits in rials, but not from term deposits. */
function payerOf(customer: Customer, depositNumber: string): Deposit {
  const deposit = ownDeposit(customer, depositNumber);
  if (deposit.currency !== 'IRR' || deposit.methods.length === 0) throw new Refusal('invalid_deposit_error');
  return deposit;
}

/** The fields of a note that an owner keeps about a sheet, for himself alone. */
const NOTE = {
  depositNumber: 'text',
  sheetSerialNumber: 'text',
  amount: 'amount?',
  issueDate: 'time?',
  owner: 'text',
  description: 'text?',
} as const;

const BLOCK_REASONS = ['FORGE', 'ROBBERY', 'FRAUD', 'LOSS', 'BARRATRY'];

/** Finds a sheet by its number within the book. Refused if the customer's books have two such sheets. */
function findSheet(world: World, customer: Customer, depositNumber: string, serialNumber: string): string {
  const { cheques } = world;
  const { number } = ownDeposit(customer, depositNumber);
  const sheets = cheques.books
    .filter(({ deposit, media }) => deposit.number === number && media === 'PAPER')
    .flatMap((book) => cheques.sheetsOf(book))
    .filter((sayadId) => sayadId.slice(11) === serialNumber);
  const [sheet, ...others] = sheets.filter((sayadId) => cheques.isOpen(sayadId));
  if (!sheet && sheets.length > 0) throw new Refusal('invalid_cheque_status_error');
  if (!sheet || others.length > 0) throw new Refusal('invalid_cheque_number_error');
  return sheet;
}

export const chequeOrderOperations = [
  operation({
    method: 'GET',
    path: 'cheque/sheets/availableCount',
    access: 'customer',
    // The app sends the whole record of the deposit, though only its number is needed.
    fields: {
      depositNumber: 'text',
      withdrawalOptionstatus: 'text?',
      type: 'text?',
      status: 'text?',
      ownerType: 'text?',
      personality: 'text?',
      groupType: 'text?',
      color: 'text?',
      total: 'amount?',
      balance: 'amount?',
      currency: 'text?',
      balanceCurrency: 'text?',
      ibanNumber: 'text?',
      nickname: 'text?',
      blockedAmount: 'amount?',
      canBeSource: 'flag?',
      canBeDestination: 'flag?',
      hasCard: 'flag?',
      title: 'text?',
      closeable: 'flag?',
      commercialDeposit: 'flag?',
    },
    answer({ customer, input }) {
      payerOf(customer, input.depositNumber);
      return { availableCount: SHEETS_OF_A_BOOK };
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/register',
    access: 'customer',
    fields: { depositNumber: 'text', sheetsCount: 'text', description: 'text', branchCode: 'text' },
    answer({ world, customer, input }) {
      const deposit = payerOf(customer, input.depositNumber);
      const sheets = Number(input.sheetsCount);
      if (!OFFICES.some(({ code }) => code === input.branchCode))
        throw new Refusal('invalid_branch_code_error');
      if (!SHEETS_OF_A_BOOK.includes(sheets)) throw new Refusal('illegal_cheque_book_page_count_error');
      world.cheques.addBook(customer, deposit, sheets, world.now() + PRINTING);
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/registerAmount',
    access: 'customer',
    fields: NOTE,
    answer({ world, customer, input }) {
      const { amount, issueDate, description } = input;
      const sheet = findSheet(world, customer, input.depositNumber, input.sheetSerialNumber);
      if (amount === undefined || issueDate === undefined || !description) {
        throw new Refusal('invalid_cheque_register_request_error');
      }
      const now = world.now();
      const note: Sheet = {
        status: 'REGISTER',
        amount: readAmount(amount, 'IRR'),
        description,
        issued: now,
        due: new Date(issueDate).getTime(),
        changed: now,
      };
      world.cheques.notes.set(sheet, note);
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/removeAmount',
    access: 'customer',
    fields: NOTE,
    answer({ world, customer, input }) {
      world.cheques.notes.delete(findSheet(world, customer, input.depositNumber, input.sheetSerialNumber));
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/sheets/block',
    access: 'customer',
    fields: { depositNumber: 'text', sheetSerialNumbers: 'text', blockedReason: 'text' },
    answer({ world, customer, input }) {
      const { depositNumber, sheetSerialNumbers, blockedReason } = input;
      if (!BLOCK_REASONS.includes(blockedReason)) throw illegalRequest(`"${blockedReason}" is no reason.`);
      const sheet = findSheet(world, customer, depositNumber, sheetSerialNumbers);
      const note = world.cheques.notes.get(sheet);
      world.cheques.notes.set(sheet, { ...note, status: 'INTERBANK_BLOCK', changed: world.now() });
    },
  }),
];
