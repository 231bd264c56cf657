import { listBanks } from '../banks';
import type { Cheque } from '../Cheque';
import { ownBank } from '../ownBank';
import { operation } from '../operation';
import { illegalRequest } from '../refusal';
import { isBetween, isSame, isWithin, iso } from '../reports';
import { ownDeposit } from '../statement';

function statusOf({ end, collection }: Cheque): string {
  if (end === 'CASHED') return 'CASH';
  if (end === 'BOUNCED') return 'REJECT';
  if (end) return 'RETURN';
  return collection ? 'IN_WAY' : 'WITHOUT_ACTION';
}

const ORDERS: Readonly<Record<string, (cheque: Cheque) => number>> = {
  CHEQUE_NUMBER: ({ sayadId }) => Number(sayadId.slice(11)),
  CHEQUE_DATE: ({ issued }) => issued,
  CHEQUE_TRANSFERRED_DATE: ({ handedIn }) => handedIn?.time ?? 0,
  CHEQUE_CASH_DATE: ({ settled }) => settled ?? 0,
};

export const depositedChequeOperations = [
  operation({
    method: 'GET',
    path: 'customers/getBankList',
    access: 'customer',
    fields: { offset: 'number?', length: 'number?' },
    answer({ input: { offset = 0, length = Infinity }, language }) {
      const banks = listBanks().slice(offset, offset + length);
      return { list: banks.map(({ code, name }) => ({ code, name: name[language] })) };
    },
  }),

  operation({
    method: 'POST',
    path: 'cheque/transferList',
    access: 'customer',
    fields: {
      depositNumber: 'text',
      length: 'number',
      fromSheetSerialNumber: 'text?',
      toSheetSerialNumber: 'text?',
      fromPassDate: 'time?',
      toPassDate: 'time?',
      fromRegisterDate: 'time?',
      toRegisterDate: 'time?',
      fromIssueDate: 'time?',
      toIssueDate: 'time?',
      fromAmount: 'amount?',
      toAmount: 'amount?',
      includedBank: 'record?',
      filedOrder: 'text?',
      order: 'text?',
      statuses: 'text?',
    },
    answer({ world, customer, input, language }) {
      const { number } = ownDeposit(customer, input.depositNumber);
      const { filedOrder = 'CHEQUE_TRANSFERRED_DATE', order = 'DESC', statuses, includedBank } = input;
      const rank = ORDERS[filedOrder];
      if (!rank) throw illegalRequest(`Cheques have no order "${filedOrder}".`);
      const direction = order === 'ASC' ? 1 : -1;
      const sheets = world.cheques.all
        .filter(
          (cheque) =>
            cheque.handedIn?.account === number &&
            isSame(statusOf(cheque), statuses) &&
            // This bank collects only its own cheques, so a filter for another bank finds none.
            (!includedBank || includedBank.code === ownBank().iban) &&
            isWithin(cheque.amount, input.fromAmount, input.toAmount) &&
            isWithin(
              Number(cheque.sayadId.slice(11)),
              input.fromSheetSerialNumber,
              input.toSheetSerialNumber,
            ) &&
            isBetween(cheque.issued, input.fromPassDate, input.toPassDate) &&
            isBetween(cheque.handedIn.time, input.fromRegisterDate, input.toRegisterDate) &&
            isBetween(cheque.settled ?? Number.NaN, input.fromIssueDate, input.toIssueDate),
        )
        .sort((one, other) => direction * (rank(one) - rank(other)))
        .slice(0, input.length)
        .map((cheque) => ({
          amount: cheque.amount,
          currency: 'IRR',
          sayadId: cheque.sayadId,
          serialNumber: cheque.sayadId.slice(11),
          thirdPartyBank: listBanks().find(({ code }) => code === ownBank().iban)?.name[language],
          sheetDate: iso(cheque.due),
          // The app shows `passDate` as the day of issue, and `issueDate` as the day on which the cheque was paid.
          passDate: iso(cheque.issued),
          issueDate: cheque.settled && iso(cheque.settled),
          payId: cheque.handedIn?.payId,
          chequeMedia: world.cheques.bookOf(cheque.sayadId).media,
          status: statusOf(cheque),
        }));
      return { sheets };
    },
  }),
];
