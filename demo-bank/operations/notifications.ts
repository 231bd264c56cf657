import { randomUUID } from 'node:crypto';
import type { Customer } from '../customers';
import { type Call, operation } from '../operation';
import { describeBooking } from '../phones';
import { illegalRequest, Refusal } from '../refusal';
import type { Session } from '../sessions';
import type { World } from '../world';

const path = <Name extends string>(name: Name) => `notification/mobileBank/${name}` as const;

function readDevice(details: Readonly<Record<string, unknown>>) {
  const read = (name: string) => String(details[name] ?? '');
  if (!details.uniqueId) throw illegalRequest('The device has no "uniqueId".');
  return {
    uniqueId: read('uniqueId'),
    platformType: read('platformType'),
    platformVersion: read('platformVersion'),
    platformModel: read('platformModel'),
  };
}

const findOwner = ({ customers }: World, pushToken: string): Customer | undefined =>
  customers.find(({ phones }) => phones.some(({ token }) => token === pushToken));

/**
 * Without a login, the customer number isn't enough to read the bookings: the phone must be one that the customer has
 * registered.
 */
function findReader(
  { customers }: World,
  { stage, customer }: Session,
  cif: string,
  device: unknown,
): Customer {
  const reader =
    stage === 'customer'
      ? customer?.cif === cif && customer
      : customers.find((one) => one.cif === cif && one.phones.some(({ uniqueId }) => uniqueId === device));
  if (!reader) throw new Refusal('operation_not_permitted_error');
  return reader;
}

/** The customer's bookings from `from` to `to`, the newest first. */
function listBookings({ world: { ledger }, language }: Call, reader: Customer, from: number, to: number) {
  return reader.deposits
    .flatMap(({ number, currency }) =>
      ledger.lines(number).flatMap((line, index) =>
        line.posting.time < from || line.posting.time > to
          ? []
          : {
              id: `${number}/${index + 1}`,
              creationDate: line.posting.time,
              ...describeBooking(number, currency, line, language),
            },
      ),
    )
    .sort((one, other) => other.creationDate - one.creationDate);
}

export const notificationOperations = [
  operation({
    method: 'GET',
    path: 'customers/note',
    access: 'customer',
    answer: ({ world: { note } }) => ({ note }),
  }),

  operation({
    method: 'POST',
    path: path('registerToken'),
    access: 'customer',
    fields: { token: 'text', topics: 'list', publicKey: 'text?', tokenAdditionalInformation: 'record' },
    answer({ world, customer, language, agree, input }) {
      const { token, publicKey, tokenAdditionalInformation } = input;
      const device = readDevice(tokenAdditionalInformation);
      if (findOwner(world, token)) throw new Refusal('duplicate_push_notification_token_error');
      const others = customer.phones.filter(({ uniqueId }) => uniqueId !== device.uniqueId);
      const platformId = randomUUID();
      const secret = publicKey === undefined ? undefined : agree(publicKey);
      customer.phones = [...others, { platformId, token, language, secret, ...device }];
    },
  }),

  operation({
    method: 'POST',
    path: path('getPushNotificationPublicKey'),
    access: 'customer',
    answer: ({ publicKey }) => ({ encodedPublicKey: publicKey }),
  }),

  operation({
    method: 'POST',
    path: path('refreshToken'),
    access: 'customer',
    fields: { newToken: 'text', oldToken: 'text', topics: 'list' },
    answer({ customer, input: { newToken, oldToken } }) {
      const phone = customer.phones.find(({ token }) => token === oldToken);
      if (!phone) throw new Refusal('invalid_push_token_error');
      phone.token = newToken;
    },
  }),

  operation({
    method: 'POST',
    path: path('unregisterToken'),
    access: 'customer',
    fields: { token: 'text' },
    // A phone may have belonged to another customer before. So whoever has it now can end the messages that are meant
    // for that customer.
    answer({ world, input }) {
      const owner = findOwner(world, input.token);
      if (!owner) throw new Refusal('invalid_push_token_error');
      owner.phones = owner.phones.filter(({ token }) => token !== input.token);
    },
  }),

  operation({
    method: 'POST',
    path: path('activeDevices'),
    access: 'customer',
    answer: ({ customer: { phones } }) => ({
      responseData: {
        deviceInfoList: phones.map(
          ({ platformId, uniqueId, platformType, platformVersion, platformModel }) => ({
            platformId,
            uniqueId,
            platformType,
            platformVersion,
            platformModel,
          }),
        ),
      },
    }),
  }),

  operation({
    method: 'POST',
    path: path('removeActiveDevice'),
    access: 'customer',
    fields: { platformId: 'text' },
    answer({ customer, input }) {
      const left = customer.phones.filter(({ platformId }) => platformId !== input.platformId);
      if (left.length === customer.phones.length) throw new Refusal('entity_not_found_error');
      customer.phones = left;
    },
  }),

  operation({
    method: 'POST',
    path: path('getPushNotificationReport'),
    access: 'session',
    fields: { cif: 'text', fromDate: 'time', toDate: 'time', length: 'number', offset: 'number' },
    answer(call) {
      const { world, session, headers, input } = call;
      const reader = findReader(world, session, input.cif, headers['device-dna']);
      const [from, to] = [input.fromDate, input.toDate].map((time) => new Date(time).getTime()) as [
        number,
        number,
      ];
      const bookings = listBookings(call, reader, from, to);
      return { pushNotificationList: bookings.slice(input.offset, input.offset + input.length) };
    },
  }),
];
