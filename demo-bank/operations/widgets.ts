import { randomUUID } from 'node:crypto';
import { operation } from '../operation';
import { addressOf, WIDGETS } from '../widgets';

export const widgetOperations = [
  operation({
    method: 'GET',
    path: 'widget/widgetList',
    access: 'customer',
    answer: ({ language, headers }) => ({
      widgets: WIDGETS.map(({ name, clientId, title }) => ({
        title: title[language],
        startUrl: addressOf(headers.host, name),
        icon: 'widget',
        clientId,
        viewType: 'INTERNAL',
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'widget/jwtTokenClientId',
    access: 'customer',
    fields: { clientId: 'text' },
    answer({ world, customer, input: { clientId }, language }) {
      const jwt = randomUUID();
      world.visits.set(jwt, { customer, clientId, language });
      return { jwt };
    },
  }),
];
