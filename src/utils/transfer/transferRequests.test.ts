import type { PaymentInfo } from '#/models/PaymentInfo';
import type { TransferParams } from '#/models/TransferParams';
import * as requests from './transferRequests';

const reason = { code: 'RENT', description: 'Rent' };
const entered = { amount: 5000, twoPhaseReferenceCode: 'ref', payId: '', constraints: { ticket: '4' } };
const byCard: PaymentInfo = { ...entered, paymentSource: 'CARD', pan: '1', pin: '2' };
const byDeposit: PaymentInfo = {
  ...entered,
  paymentSource: 'DEPOSIT',
  depositNumber: 'from',
  sourceComment: 's',
  destinationComment: 'd',
};
const order = {
  source: 'from',
  destination: 'to',
  destinationOwnerFullName: 'Sara Karimi',
  destinationOwnerFirstName: 'Sara',
  destinationOwnerLastName: 'Karimi',
};
const proof = { constraints: { ticket: '4' } };
const comments = { sourceComment: 's', destinationComment: 'd' };
const toIban = { depositNumber: 'from', destinationIbanNumber: 'to', amount: '5000', sourceComment: 's' };

// The payload as it is sent: JSON drops undefined fields.
const build = (transferType: TransferParams['transferType'], paymentInfo: PaymentInfo): unknown =>
  JSON.parse(JSON.stringify(requests.createTransferRequestData({ ...order, transferType, paymentInfo })));

test.each<[TransferParams['transferType'], PaymentInfo, object]>([
  [
    'cardToCard',
    { ...byCard, cvv2: '3', expireYear: '07', expireMonth: '11' },
    {
      pan: '1',
      pin: '2',
      cvv2: '3',
      expirationDate: '0711',
      destinationPan: 'to',
      twoPhaseReferenceCode: 'ref',
    },
  ],
  [
    'cardToIban',
    { ...byCard, payId: '9' },
    {
      pan: '1',
      pin: '2',
      expirationDate: null,
      destinationIbanNumber: 'to',
      payId: '9',
      twoPhaseReferenceCode: 'ref',
    },
  ],
  [
    'depositToDeposit',
    { ...byDeposit, reason, reasonCode: 'SALA' },
    { depositNumber: 'from', destinationDepositNumber: 'to', ...comments, reason, reasonCode: 'SALA' },
  ],
  [
    'depositToCard',
    { ...byDeposit, reason },
    { depositNumber: 'from', destinationPan: 'to', ...comments, twoPhaseReferenceCode: 'ref' },
  ],
  ['depositToIbanPol', { ...byDeposit, reason }, { ...toIban, fullName: 'Sara Karimi', reason }],
  ['depositToIbanRtgs', byDeposit, { ...toIban, firstName: 'Sara', lastName: 'Karimi' }],
])('%s sends what the bank needs and no more', (type, payment, expected) => {
  expect(build(type, payment)).toEqual({ amount: 5000, ...proof, ...expected });
});

test('the request for a scheduled transfer has each of its dates, and the payment ID if there is one', () => {
  const dates = ['2030-01-01T0:0:00+0330', '2030-02-01T0:0:00+0330'];
  const params = (payId: string): TransferParams => ({
    ...order,
    transferType: 'depositToIbanAch',
    isAutomateTransfer: true,
    paymentInfo: { ...byDeposit, reason, payId },
    automateTransferDetails: { subject: 's', computedTiming: dates },
  });
  expect(requests.createAchAutoTransferRequestData(params('9'))).toMatchObject({
    payId: '9',
    reason,
    periods: dates.map((issueDate) => ({ issueDate, factorNumber: '9' })),
  });
  expect(requests.createDepositToDepositAutoTransferRequestData(params(''))).toEqual({
    sourceDepositNumber: 'from',
    destinationDepositNumber: 'to',
    amount: 5000,
    sourceDescription: 's',
    destinationDescription: 'd',
    ...proof,
    reasonCode: 'RENT',
    autoTransactionDateDetails: dates.map((issueDate) => ({ issueDate })),
  });
});
