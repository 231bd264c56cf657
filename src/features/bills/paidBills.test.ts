import type { PaymentInfo } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { ConnectedApp } from '../../../demo-bank/connectApp';
import { findPaid } from './paidBills';

const ELECTRICITY = { billId: 7748317400122, payId: 864000159 };
const SAVINGS = '120-810-4530217-1';
const CARD_OF_SAVINGS = '9900019858013289';
const OTHER_CARD = '9900018192290413';
const CARD_ELSEWHERE = '6219861012345678';

const byDeposit = (depositNumber: string) => ({ paymentSource: 'DEPOSIT', depositNumber }) as PaymentInfo;
const byCard = (pan: string) => ({ paymentSource: 'CARD', pan }) as PaymentInfo;

test('a paid bill counts as the customer’s payment only when the money has left his account', async () => {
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
