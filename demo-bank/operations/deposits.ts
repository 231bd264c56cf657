import { balanceOf, describeDeposit } from '../deposits';
import { operation } from '../operation';
import { text, type Text } from '../texts';

const REASONS: readonly (readonly [string, Text])[] = [
  ['DRPA', text('پرداخت بدهی', 'Debt payment')],
  ['SALA', text('واریز حقوق', 'Salary')],
  ['RENT', text('اجاره', 'Rent')],
  ['GPPC', text('خرید کالا و خدمات', 'Goods and services')],
  ['FAML', text('کمک به خانواده', 'Family support')],
  ['INVS', text('سرمایه‌گذاری', 'Investment')],
  ['LRPA', text('تسهیلات', 'Loan payment')],
  ['CCPA', text('سایر', 'Other')],
];

export const depositOperations = [
  operation({
    method: 'POST',
    path: 'deposit/list',
    access: 'customer',
    fields: { depositWithdrawalMethods: 'list?' },
    answer({ world, customer, input, language }) {
      const { deposits, cards } = customer;
      const wanted = input.depositWithdrawalMethods;
      const withCards = new Set(cards.map(({ depositNumber }) => depositNumber));
      return {
        depositList: deposits
          .filter(({ methods }) => !wanted?.length || methods.some((method) => wanted.includes(method)))
          .map((deposit) => describeDeposit(deposit, world.ledger, withCards.has(deposit.number), language)),
      };
    },
  }),

  operation({
    method: 'GET',
    path: 'deposit/list/lite',
    access: 'customer',
    answer: ({ world, customer }) => ({
      depositList: customer.deposits.map((deposit) => ({
        deposit: { depositNumber: deposit.number, balance: balanceOf(deposit, world.ledger) },
        currency: deposit.currency,
      })),
    }),
  }),

  operation({
    method: 'GET',
    path: 'transfers/reasons',
    access: 'session',
    answer: ({ language }) => ({
      reasons: REASONS.map(([code, description]) => ({ code, description: description[language] })),
    }),
  }),
];
