import { findTotal } from './firstDeposit';

const FEES = {
  AUTHENTICATION_COMMISSION: { amount: '1000' },
  REGISTER_CARD_COMMISSION: { amount: 500 },
  CONTACT_ACTIVATION_COMMISSION: undefined,
};

test.each([
  ['as the bank says', { ...FEES, TOTAL: { amount: 1400, currency: 'IRR' } }, 1400],
  ['all fees together when it says nothing', FEES, 1500],
  ['the same when it names no sum', { ...FEES, TOTAL: {} }, 1500],
])('the total is %s', (_, commissions, amount) => expect(findTotal(commissions)).toMatchObject({ amount }));
