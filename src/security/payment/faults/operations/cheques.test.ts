import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { signAs } from '../../../../../demo-bank/testSignature';
import { amount, DAILY } from '../examples';
import { testOperations } from '../testOperations';

const NOTED_SHEET = { depositNumber: '131-100-7718204-1', sheetSerialNumber: '00030', owner: '' };
const TERMS = {
  receivers: [{ personalityType: 'ACTUAL', nationalId: '0499370899' }],
  description: 'Rent',
  reasonCode: 'RENT',
};
const dueDate = '2099-03-21T00:00:00.000Z';

testOperations({
  'cheque/register': () =>
    Apis.cheque.registerChequeBook({
      depositNumber: DAILY,
      sheetsCount: '25',
      description: '',
      branchCode: '120',
    }),
  'cheque/registerAmount': () =>
    Apis.cheque.registerChequeAmount({
      ...NOTED_SHEET,
      amount: String(amount),
      issueDate: '2026-03-21',
      description: 'Rent',
    }),
  'cheque/removeAmount': () => Apis.cheque.removeCheque(NOTED_SHEET),
  'cheque/sheets/block': () =>
    Apis.cheque.blockCheque({
      depositNumber: NOTED_SHEET.depositNumber,
      sheetSerialNumbers: '00002',
      blockedReason: 'LOSS',
    }),
  'digitalCheque/issueCheque': () =>
    Apis.digitalCheque.issueCheque({ ...TERMS, sayadId: '4302177001100002', amount, dueDate }),
  'digitalCheque/registerDigitalCheque': async () => {
    const cheque = { ...TERMS, sayadId: '4302177001200001', amount: String(amount), dueDate };
    const { data } = await Apis.digitalCheque.generateChequeSignData({ ...cheque, serviceType: 'DRAW' });
    const cms = signAs(User.getInstance().nationalCode ?? '', data.tbs ?? '');
    return Apis.digitalCheque.registerDigitalCheque({ drawChequeDto: cheque, signDto: { cms } });
  },
  'digitalCheque/acceptOrRejectCheque': () =>
    Apis.digitalCheque.acceptOrRejectCheque({ sayadId: '4302177002200001', accept: true }),
  'digitalCheque/transferCheque': () =>
    Apis.digitalCheque.transferCheque({ ...TERMS, sayadId: '4302177002200003' }),
  'digitalCheque/givebackCheque': () =>
    Apis.digitalCheque.givebackCheque({ sayadId: '4302177002200003', description: 'Paid in cash' }),
  'digitalCheque/clearOrConsignCheque': () =>
    Apis.digitalCheque.clearOrConsignCheque({
      sayadId: '4302177002200002',
      reasonCode: 'RENT',
      depositNumber: DAILY,
    }),
  'digitalCheque/relapseCheque': () => Apis.digitalCheque.relapseCheque({ sayadId: '4302177002200007' }),
  'digitalCheque/rejectChequeTransfer': () =>
    Apis.digitalCheque.rejectChequeTransfer({
      sayadId: '4302177002200005',
      description: 'Not agreed',
      destinationIban: 'IR580540105180021273113007',
    }),
  'digitalCheque/rejectChequeGiveback': () =>
    Apis.digitalCheque.rejectChequeGiveback({ sayadId: '4302177002200006' }),
});
