import { collect } from '../collect';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { Refusal } from '../refusal';
import { text, type Text } from '../texts';
import { readAmount } from '../transfers';
import { admitPayer, FROM_CARD, FROM_DEPOSIT, proofsFor } from './payers';
import { customerOf, type Input } from './transferCalls';

interface Operator {
  readonly id: string;
  readonly title: Text;
  readonly prefixes: readonly string[];
  readonly charges: readonly number[];
}

const OPERATORS: readonly Operator[] = [
  {
    id: 'mci',
    title: text('همراه اول', 'MCI'),
    prefixes: [...Array.from({ length: 10 }, (_, index) => `091${index}`), '0990', '0991', '0992'],
    charges: [10_000, 20_000, 50_000, 100_000, 200_000, 500_000],
  },
  {
    id: 'irancell',
    title: text('ایرانسل', 'Irancell'),
    prefixes: ['0930', '0933', '0935', '0936', '0937', '0938', '0939', '0901', '0902', '0903', '0905'],
    charges: [10_000, 20_000, 50_000, 100_000, 200_000],
  },
  {
    id: 'rightel',
    title: text('رایتل', 'Rightel'),
    prefixes: ['0920', '0921', '0922'],
    charges: [20_000, 50_000, 100_000],
  },
];

/** The tax that is added to every top-up, as a share of its amount. */
const VALUE_ADDED_TAX = 0.1;

function assess(input: Input) {
  // The customer may type the number with or without the country code.
  const mobileNumber = String(input.mobileNumber).replace(/^(\+98|0098)0?/, '0');
  if (!/^09\d{9}$/.test(mobileNumber)) throw new Refusal('invalid_mobile_number_error');
  const operator = OPERATORS.find(({ prefixes }) => prefixes.includes(mobileNumber.slice(0, 4)));
  if (!operator) throw new Refusal('operatorError');
  const amount = readAmount(String(input.amount), 'IRR');
  if (!operator.charges.includes(amount)) throw new Refusal('invalid_amount_error');
  return { operator, amount, appliedAmount: Math.round(amount * (1 + VALUE_ADDED_TAX)), mobileNumber };
}

const describe = (
  { operator: { id, title }, ...charge }: ReturnType<typeof assess>,
  { language }: Call<'session', Input>,
) => ({ operator: { id, title: title[language] }, ...charge, currency: 'IRR' });

function pay(call: Call<'session', Input>) {
  const charge = assess(call.input);
  const { appliedAmount: sum, mobileNumber } = charge;
  const { referenceNumber, date } = collect(
    call.world,
    customerOf(call),
    admitPayer(call, 'DEPOSIT_TOPUP_PAYMENT', sum),
    {
      account: OUTSIDE.companies,
      sum,
      category: 'domestic',
      text: text(`شارژ ${mobileNumber}`, `Top-up of ${mobileNumber}`),
    },
  );
  return { ...describe(charge, call), payDate: new Date(date).toISOString(), referenceNumber };
}

const CHARGE = { mobileNumber: 'text', amount: 'amount' } as const;

export const topUpOperations = [
  operation({
    method: 'GET',
    path: 'payments/topup/list',
    access: 'session',
    answer: ({ language }) => ({
      currency: 'IRR',
      chargeList: OPERATORS.map(({ id, title, ...operator }) => ({
        operator: id,
        title: title[language],
        ...operator,
      })),
    }),
  }),

  operation({
    method: 'GET',
    path: 'payments/topup/preview',
    access: 'session',
    fields: CHARGE,
    answer(call) {
      const charge = assess(call.input);
      return { ...describe(charge, call), constraints: proofsFor(customerOf(call), charge.appliedAmount) };
    },
  }),

  operation({
    method: 'POST',
    path: 'payments/topup/card/pay',
    access: 'session',
    fields: { ...FROM_CARD, ...CHARGE },
    answer: pay,
  }),

  operation({
    method: 'POST',
    path: 'payments/topup/deposit/pay',
    access: 'customer',
    fields: { ...FROM_DEPOSIT, ...CHARGE },
    answer: pay,
  }),
];
