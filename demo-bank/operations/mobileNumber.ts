import type { Customer } from '../customers';
import { type Call, operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import type { Session } from '../sessions';
import { redeemMessage, sendTicket } from '../tickets';

/** To change the mobile number without a login, the customer must have proven by a PIN that he has his card. */
function findOwner({ stage, customer, shown }: Session): Customer {
  if (!customer || !(stage === 'customer' || (stage === 'named' && shown?.hasCard))) {
    throw new Refusal('constraint_permission_error');
  }
  return customer;
}

const serviceOf = (mobileNumber: string): string => `EDIT_MOBILE_NUMBER ${mobileNumber}`;

const CHANGE = { mobileNumber: 'text', ticket: 'text' } as const;

function change({ world, session, input }: Call<'session', { mobileNumber: string; ticket: string }>): void {
  const owner = findOwner(session);
  const { mobileNumber, ticket } = input;
  redeemMessage(world, session, serviceOf(mobileNumber), ticket, 'invalid_ticket_error');
  owner.mobileNumber = mobileNumber;
  session.shown = undefined;
}

export const mobileNumberOperations = [
  operation({
    method: 'POST',
    path: 'customers/generateTicketForEditMobileNumber',
    access: 'session',
    fields: { mobileNumber: 'text', appHashForSMS: 'text?' },
    answer({ world, session, input: { mobileNumber }, language }) {
      findOwner(session);
      if (!/^(0|98)9\d{9}$/.test(mobileNumber)) throw illegalRequest('That is no mobile number.');
      sendTicket(world, session, mobileNumber, serviceOf(mobileNumber), language);
    },
  }),

  operation({
    method: 'POST',
    path: 'account/updateMobileNumberWithCardAuthentication',
    access: 'named',
    fields: CHANGE,
    answer: change,
  }),

  operation({
    method: 'POST',
    path: 'account/updateMobileNumber',
    access: 'customer',
    fields: CHANGE,
    answer: change,
  }),
];
