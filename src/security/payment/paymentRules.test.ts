import type { CardRecord } from '#/models/CardRecord';
import { demandedProofs } from './demandedProofs';
import { sourceCards } from './sourceCards';
import { type TicketDetails, ticketRequest } from './ticketRequest';
import { ViewUtils } from './ViewUtils';

test.each<[string, Parameters<typeof ViewUtils.getMainButtonTitle>]>([
  ['Pay 1,500,000 Rial', [false, '1500000', 'IRR', { amount: 0 }]],
  [
    'Transfer 1,500,000 Rial + 5,000 Rial Commission',
    [true, 1_500_000, 'IRR', { amount: 5000, currency: 'IRR' }],
  ],
  ['Transfer  Rial', [true, 0, 'IRR']],
  ['Submit automated transfer', [true, 1_500_000, 'IRR', { amount: 5000 }, true]],
])('the button says "%s"', (title, details) => {
  expect(ViewUtils.getMainButtonTitle(...details)).toBe(title);
});

test.each([
  [['secondPasswordToOthers', 'ticketToOthers'], false, ['showSecondPassword', 'showTicket']],
  [['secondPasswordToOthers', 'ticketToOthers'], true, []],
  [['secondPassword', 'ticket'], true, ['showSecondPassword', 'showTicket']],
  [['otpCounter', 'otpChallenge', 'digitalSignature'], false, ['showOtpCounter', 'showOtpChallenge']],
  [undefined, false, []],
])('%j with a transfer to oneself %s asks for %j', (constraints, toOwnTransfer, shown) => {
  const proofs = Object.entries(demandedProofs(constraints, toOwnTransfer));
  expect(proofs.filter(([, isShown]) => isShown).map(([name]) => name)).toEqual(shown);
});

test.each<[TicketDetails, object]>([
  [
    {
      transactionType: 'depositToIbanAch',
      destination: '49',
      destinationName: 'Sara',
      isAutomateTransfer: true,
    },
    {
      type: 'AUTO_ACH_TRANSFER',
      amount: 7,
      destination: { type: 'IBAN', value: 'IR49', name: 'Sara' },
    },
  ],
  [
    { transactionType: 'depositToIbanPol', destination: 'ir49' },
    { type: 'POL_TRANSFER', amount: 7, destination: { type: 'IBAN', value: 'ir49' } },
  ],
  [{ transactionType: 'depositBatchBillPayment' }, { type: 'DEPOSIT_BATCH_BILL_PAYMENT', amount: 7 }],
  [
    {
      transactionType: 'depositThirdPartyPayment',
      paymentServiceDetail: { paymentServiceId: 12, paymentServiceName: 'Charity' },
    },
    {
      type: 'DEPOSIT_THIRD_PARTY_PAYMENT',
      destination: { type: 'PAYMENT_SERVICE_ID', value: '12', name: 'Charity' },
    },
  ],
])('the ticket for %j says what it confirms', (details, serviceInfo) => {
  expect(ticketRequest({ amount: 7, ...details }, '120-1')).toEqual({
    serviceInfo: { ...serviceInfo, source: { type: 'DEPOSIT', value: '120-1' } },
  });
});

test('a payment that the bank has no words for asks for a ticket without them', () => {
  expect(ticketRequest({ amount: 7 }, '120-1')).toBeUndefined();
});

test('offers every card once, those first that can pay', () => {
  const own = { status: 'OK', balanceCurrency: 'IRR', depositCanBeSource: true } as const;
  const cards: CardRecord[] = [
    { pan: 'dollars', type: 'DEBIT', ...own, balanceCurrency: 'USD' },
    { pan: 'favourite' },
    { pan: 'credit', type: 'CREDIT', ...own },
    { pan: 'debit', type: 'DEBIT', ...own },
    { pan: 'blocked', type: 'DEBIT', ...own, status: 'HOT' },
  ];
  expect(sourceCards(cards, 'IRR').map(({ pan }) => pan)).toEqual([
    'debit',
    'credit',
    'favourite',
    'dollars',
    'blocked',
  ]);
});
