import { operation } from '../operation';
import { Refusal } from '../refusal';

export const notificationOperations = [
  operation({
    method: 'GET',
    path: 'customers/note',
    access: 'customer',
    answer: ({ world: { note } }) => ({ note }),
  }),

  operation({
    method: 'POST',
    path: 'notification/mobileBank/registerToken',
    access: 'customer',
    fields: { token: 'text', topics: 'list', publicKey: 'text?', tokenAdditionalInformation: 'record' },
    answer({ customer, input }) {
      customer.pushTokens.add(input.token);
    },
  }),

  operation({
    method: 'POST',
    path: 'notification/mobileBank/unregisterToken',
    access: 'customer',
    fields: { token: 'text' },
    answer({ customer, input }) {
      if (!customer.pushTokens.delete(input.token)) throw new Refusal('invalid_push_token_error');
    },
  }),
];
