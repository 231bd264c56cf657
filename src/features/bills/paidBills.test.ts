import type { PaymentInfo } from '#/models/PaymentInfo';
import type { BillReceiptInfo } from '#/models/ReceiptInfo';
import { Apis } from '#/network/Apis';
import { Networking } from '#/network/Networking';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { ConnectedApp } from '../../../demo-bank/connectApp';
import { findPaid, getOnlyRefused, getReceipt } from './paidBills';

const ELECTRICITY = { billId: 7748317400122, payId: 864000159 };
const SAVINGS = '120-810-4530217-1';
const CARD_OF_SAVINGS = '9900019858013289';
const OTHER_CARD = '9900018192290413';
const CARD_ELSEWHERE = '6219861012345678';

const byDeposit = (depositNumber: string) => ({ paymentSource: 'DEPOSIT', depositNumber }) as PaymentInfo;
const byCard = (pan: string) => ({ paymentSource: 'CARD', pan }) as PaymentInfo;

test('a paid bill counts as paid by the customer only if the money has left his account', async () => {
  const app = await ConnectedApp.open();
  await app.logIn('demo');
  await AccountUtils.loadDepositsAndCardsFromServer();
  const { billPreview, batchBillPayment } = Apis.PaymentBillServices;
  const { data } = await billPreview({ ...ELECTRICITY, totalAmount: 0 });
  const bills = [{ ...ELECTRICITY, ...data, state: 'answered' }] as const;
  const isFound = async (payment: PaymentInfo) => (await findPaid(bills, payment, Date.now()))?.is === 'done';
  expect(await isFound(byDeposit(SAVINGS))).toBe(false);
  await batchBillPayment({ paymentSource: 'DEPOSIT', depositNumber: SAVINGS, billList: bills }).carryOut();
  const payers = [byDeposit(SAVINGS), byCard(CARD_OF_SAVINGS), byCard(OTHER_CARD), byCard(CARD_ELSEWHERE)];
  expect(await Promise.all(payers.map(isFound))).toEqual([true, true, false, false]);
  await app.close();
});

const WATER = {
  billId: 15,
  payId: 9,
  state: 'answered',
  type: 'WATER',
  amount: '500',
  currency: 'IRR',
} as const;
const GAS = { ...WATER, billId: 36, type: 'GAS', amount: 700 } as const;
const paid = { billId: '0015', payId: '9', referenceNumber: '7' };

test.each([
  ['a reference number means paid, and missing fields come from the request', [paid], ['WATER 500'], 500],
  ['a problem means refused', [{ ...paid, problem: 'BillTypeSupportException' }], 'refused'],
  ['`success: false` means refused', [{ ...paid, success: false }], 'refused'],
  ['nothing but the bill’s numbers leaves the outcome unknown', [{ billId: '15', payId: '9' }], 'unknown'],
  ['missing results leave the outcome unknown', undefined, 'unknown'],
  ['an empty list leaves the outcome unknown', [], 'unknown'],
  [
    'only paid bills count towards the total',
    [paid, { billId: '36', payId: '9', success: false }],
    ['WATER 500', 'GAS 700'],
    500,
  ],
])('in the bank’s answer to a payment of bills, %s', async (_, billsPaymentInfo, told, total = 0) => {
  const post = jest
    .spyOn(Networking, 'post')
    .mockResolvedValue({ data: { billsPaymentInfo, payDate: 1 } } as never);
  const bills = billsPaymentInfo?.length === 2 ? [WATER, GAS] : [WATER];
  const order = { paymentSource: 'DEPOSIT', depositNumber: SAVINGS, billList: bills } as const;
  const outcome = await Apis.PaymentBillServices.batchBillPayment(order).carryOut();
  post.mockRestore();
  if (outcome.is !== 'done') return expect(outcome.is).toBe(told);
  if (getOnlyRefused(outcome.answer)) return expect('refused').toBe(told);
  const { receiptInfo } = getReceipt(outcome.answer, bills, byDeposit(SAVINGS));
  expect(receiptInfo).toMatchObject({ totalAmount: total });
  const { allBills } = receiptInfo as BillReceiptInfo;
  expect(allBills.map(({ type, amount }) => `${type} ${amount}`)).toEqual(told);
});
