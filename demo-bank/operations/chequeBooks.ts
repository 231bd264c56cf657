import { operation } from '../operation';
import { Refusal } from '../refusal';
import { hasWords, isBetween, isSame, isWithin, iso } from '../reports';

export const chequeBookOperations = [
  operation({
    method: 'GET',
    path: 'cheque/list',
    access: 'customer',
    fields: { depositNumber: 'text?', chequeMedia: 'text?', length: 'number?' },
    answer({ world, customer, input }) {
      const { depositNumber, chequeMedia, length } = input;
      const found = world.cheques.books.filter(
        ({ owner, deposit, media }) =>
          owner === customer &&
          (depositNumber ?? deposit.number) === deposit.number &&
          (chequeMedia ?? media) === media,
      );
      const books = found.slice(0, length).map((book) => {
        const statuses = world.cheques
          .sheetsOf(book)
          .map((sayadId) => world.cheques.describeSheet(sayadId, book.media).status);
        const count = (...wanted: string[]) => statuses.filter((status) => wanted.includes(status)).length;
        return {
          depositNumber: book.deposit.number,
          serialNumber: book.serialNumber,
          issueDate: iso(book.issued),
          sheetsCount: book.sheets,
          chequeMedia: book.media,
          unUsedSheets: count('USED'),
          registeredSheets: count('REGISTER', 'DIGITAL_REGISTERED'),
          passedSheets: count('CASH', 'SCAN'),
          rejectedSheets: count('REJECT', 'RETURN'),
          partialCashedSheets: count('PAY'),
          expiredSheets: count('INVALID'),
          permanentBlockedSheets: count('INTERBANK_BLOCK'),
          temporaryBlockedSheets: count('HOLD'),
        };
      });
      return { totalRecordCount: found.length, books };
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/sheets/list',
    access: 'customer',
    fields: {
      depositNumber: 'text',
      serialNumber: 'text',
      length: 'number?',
      fromDate: 'time?',
      toDate: 'time?',
      sheetSerialNumber: 'text?',
      statuses: 'text?',
      fromAmount: 'amount?',
      toAmount: 'amount?',
      description: 'text?',
    },
    answer({ world, customer, input }) {
      const book = world.cheques.books.find(
        ({ owner, deposit, serialNumber }) =>
          owner === customer && deposit.number === input.depositNumber && serialNumber === input.serialNumber,
      );
      if (!book) throw new Refusal('invalid_deposit_error');
      const sheetDetails = world.cheques
        .sheetsOf(book)
        .map((sayadId) => ({ sayadId, ...world.cheques.describeSheet(sayadId, book.media) }))
        .filter(
          ({ sayadId, status, amount = Number.NaN, changed = Number.NaN, description }) =>
            isSame(sayadId.slice(11), input.sheetSerialNumber) &&
            isSame(status, input.statuses) &&
            // Blank sheets have no amount and no date, so these filters leave them out.
            isWithin(amount, input.fromAmount, input.toAmount) &&
            isBetween(changed, input.fromDate, input.toDate) &&
            hasWords(description, input.description),
        )
        .slice(0, input.length)
        .map(({ sayadId, status, amount, description, issued, due, changed }) => ({
          sayadId,
          seriesNumber: book.serialNumber,
          serialNumber: sayadId.slice(11),
          status,
          chequeMediaType: book.media,
          blockable: book.media === 'PAPER' && world.cheques.isOpen(sayadId),
          amount,
          currency: amount && 'IRR',
          description,
          issueDate: issued && iso(issued),
          registeredCheckDate: due && iso(due),
          statusChangedDate: changed && iso(changed),
        }));
      return { sheetDetails };
    },
  }),
];
