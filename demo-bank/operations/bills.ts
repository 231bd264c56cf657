import type { Bill } from '../bills';
import { collect, type Source } from '../collect';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { illegalRequest, Refusal } from '../refusal';
import { text } from '../texts';
import type { World } from '../world';
import { admitPayer, FROM_CARD, FROM_DEPOSIT, proofsFor } from './payers';
import { customerOf, type Input } from './transferCalls';

const RECEIPT = { email: 'text?', mobileNumber: 'text?' } as const;

function readBill({ bills }: World, entry: unknown): Bill {
  const { billId, payId } = entry as Readonly<Record<string, unknown>>;
  if (![billId, payId].every((id) => typeof id === 'string' && /^\d+$/.test(id))) {
    throw illegalRequest(`"${JSON.stringify(entry)}" names no bill.`);
  }
  return bills.find(Number(billId), Number(payId));
}

/** Pays one bill. If several bills are paid together, each of them is paid or refused by itself. */
function pay(call: Call<'session', Input>, source: Source, bill: Bill) {
  const { billId, payId, type, title, category, amount } = bill;
  const { world } = call;
  const result = { billId: String(billId), payId: String(payId), type, amount, currency: 'IRR' };
  try {
    if (world.bills.isPaid(bill)) throw new Refusal('DuplicateTransactionException');
    if (type === 'UNKNOWN') throw new Refusal('BillTypeSupportException');
    const { referenceNumber } = collect(world, customerOf(call), source, {
      account: OUTSIDE.companies,
      sum: amount,
      category,
      text: text(`قبض ${title.fa}`, `Bill: ${title.en}`),
      payId: result.payId,
      paidFor: { billType: type },
    });
    world.bills.settle(bill);
    return { ...result, success: true, referenceNumber };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { ...result, success: false, problem: error.key };
  }
}

function payAll(call: Call<'session', Input>) {
  const { world, input, language } = call;
  const bills = (input.billsInfo as unknown[]).map((entry) => readBill(world, entry));
  if (bills.length === 0) throw illegalRequest('There is no bill to pay.');
  const sum = bills.reduce((total, { amount }) => total + amount, 0);
  const source = admitPayer(call, 'DEPOSIT_BATCH_BILL_PAYMENT', sum);
  const billsPaymentInfo = bills.map((bill) => pay(call, source, bill));
  const paid = billsPaymentInfo.filter(({ success }) => success);
  for (const address of [input.email, input.mobileNumber]) {
    if (typeof address !== 'string' || paid.length === 0) continue;
    const list = paid.map(({ billId, amount }) => `${billId}: ${amount.toLocaleString('en')}`).join('\n');
    world.send(address, `${text('رسید پرداخت قبض', 'Receipt of your bills')[language]}\n${list}`);
  }
  return { billsPaymentInfo, payDate: new Date(world.now()).toISOString(), currency: 'IRR' };
}

export const billOperations = [
  operation({
    method: 'GET',
    path: 'payments/bill/preview',
    access: 'session',
    fields: { billId: 'number', payId: 'number', totalAmount: 'number' },
    answer(call) {
      const { world, input, language } = call;
      const bill = world.bills.find(input.billId, input.payId);
      const isPaid = world.bills.isPaid(bill);
      const { title, amount, type } = bill;
      const sum = input.totalAmount + (isPaid ? 0 : amount);
      return {
        title: title[language],
        amount,
        type,
        currency: 'IRR',
        isPaid,
        constraints: proofsFor(customerOf(call), sum),
        otpChallengeValues: {},
      };
    },
  }),

  operation({
    method: 'GET',
    path: 'payments/bill/constraints',
    access: 'customer',
    fields: { totalAmount: 'number' },
    answer: ({ customer, input }) => ({
      constraints: proofsFor(customer, input.totalAmount),
      otpChallengeValues: {},
    }),
  }),

  operation({
    method: 'POST',
    path: 'payments/bill/card/pay',
    access: 'session',
    fields: { ...FROM_CARD, ...RECEIPT, billsInfo: 'list' },
    answer: payAll,
  }),

  operation({
    method: 'POST',
    path: 'payments/bill/deposit/pay',
    access: 'customer',
    fields: { ...FROM_DEPOSIT, ...RECEIPT, billsInfo: 'list' },
    answer: payAll,
  }),
];
