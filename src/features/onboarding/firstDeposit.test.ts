import { findTotal } from './firstDeposit';

const FEES = {
  AUTHENTICATION_COMMISSION: { amount: '1000' },
  REGISTER_CARD_COMMISSION: { amount: 500 },
  CONTACT_ACTIVATION_COMMISSION: undefined,
};

test.each([
  ['the one that the bank sends', { ...FEES, TOTAL: { amount: 1400, currency: 'IRR' } }, 1400],
  ['the sum of all fees if the bank sends none', FEES, 1500],
  ['the sum of all fees if the bank’s total has no amount', { ...FEES, TOTAL: {} }, 1500],
])('the total cost of a first deposit is %s', (_, commissions, amount) =>
  expect(findTotal(commissions)).toMatchObject({ amount }),
);
