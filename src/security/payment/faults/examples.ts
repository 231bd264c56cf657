import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { DateUtils } from '#/utils/dates/DateUtils';
import { PASSWORD } from '../../../../demo-bank/castOfCustomers';
import type { ConnectedApp } from '../../../../demo-bank/connectApp';

/* Data of the customer "demo", and orders of his, that tests of several subjects need. */

export const amount = 1_000_000;
export const DAILY = '120-800-4530217-1';
export const SAVINGS = '120-810-4530217-1';
export const LOAN = '131.620.7718204.1';
export const HOME_ADDRESS = { address: '8 Niloofar Alley - Tehran', postalCode: '1966733421' };
/** A card at another bank. */
export const PAN = '6037997512345678';

/** The customer's first card, with everything that proves that it is his. */
export async function proveCard() {
  const { data } = await Apis.card.list();
  const { pan, expirationDate } = data.cards![0]!.card;
  return {
    pan,
    pin: '123456',
    cvv2: '123',
    expirationDate: DateUtils.toJalaliDate(expirationDate!, 'YYMM'),
  };
}

/** The code in the latest SMS of the bank. */
export async function readCode(app: ConnectedApp): Promise<string> {
  const messages = await app.control<{ text: string }[]>('messages');
  return messages.at(-1)?.text.match(/\d{4,}/)?.[0] ?? '';
}

/** A new mobile number, with the code that proves that it is the customer's. */
export async function proveMobileNumber(app: ConnectedApp) {
  const mobileNumber = '09357654321';
  await Services.generateTicketForEditMobileNumber({ mobileNumber });
  return { mobileNumber, ticketNumber: await readCode(app) };
}

/** Orders by the path of their operation. The tests beside this file need them too, not only those in `operations/`. */
export const ORDERS = {
  'loan/deposit/pay': () => Services.loanDepositPay({ amount, loanNumber: LOAN, depositNumber: SAVINGS }),
  'deposit/closeDeposit': () =>
    Services.closeDeposit({ depositNumber: '120-850-4530217-3', destinationDepositNumber: DAILY }),
  'card/registerDebitCard': () =>
    Apis.card.registerDebitCard({ ...HOME_ADDRESS, depositNumber: '131-810-7718204-2' }),
  'account/changePassword': () =>
    Services.changeUserPassword({ currentPassword: PASSWORD, newPassword: 'Better-5678' }),
};
