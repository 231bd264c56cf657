import { operation } from '../operation';
import { Refusal } from '../refusal';

export const favouriteTransferOperations = [
  operation({
    method: 'POST',
    path: 'transfers/favorite/save',
    access: 'customer',
    fields: {
      title: 'text',
      type: 'text',
      amount: 'amount',
      currency: 'text',
      source: 'text',
      destination: 'text',
      destinationName: 'text?',
    },
    answer({ world, customer: { favouriteTransfers }, input }) {
      const id = Math.max(9000, ...favouriteTransfers.map((favourite) => favourite.id)) + 1;
      favouriteTransfers.push({ ...input, id, saved: world.now() });
      return { id, title: input.title };
    },
  }),

  operation({
    method: 'POST',
    path: 'transfers/favorite/list',
    access: 'customer',
    fields: { types: 'list', order: 'text?', length: 'number' },
    answer({ world, customer: { favouriteTransfers }, input }) {
      const favorites = favouriteTransfers
        .filter(({ type }) => input.types.includes(type))
        .map(({ saved, ...favourite }) => {
          const { source, destination, amount } = favourite;
          const lastUse = world.transfers.made.findLast(
            (made) => made.source === source && made.destination === destination,
          );
          const lastUsageTime = Math.max(saved, lastUse?.time ?? 0);
          return { ...favourite, uniqueId: `${source}${destination}${amount}`, lastUsageTime };
        });
      if (input.order === 'LAST_USAGE_TIME') {
        favorites.sort((one, other) => other.lastUsageTime - one.lastUsageTime);
      }
      return { favorites: favorites.slice(0, input.length) };
    },
  }),

  operation({
    method: 'POST',
    path: 'transfers/favorite/remove',
    access: 'customer',
    fields: { id: 'number' },
    answer({ customer: { favouriteTransfers }, input }) {
      const index = favouriteTransfers.findIndex(({ id }) => id === input.id);
      if (index < 0) throw new Refusal('entity_not_found_error');
      favouriteTransfers.splice(index, 1);
    },
  }),
];
