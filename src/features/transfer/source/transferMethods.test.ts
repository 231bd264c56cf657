import { System } from '#/app/System';
import { logInAs } from '#/testing/logInAs';
import type { TransferDetailPreview } from '#/network/services/transferServices';
import { Permissions } from '#/utils/permissions/Permissions';
import { describeLack, describeMethod, mergeMethods } from './transferMethods';

const MILLION = 1_000_000;
const now = new Date(2026, 4, 4, 8).getTime();
const hours = (count: number) => now + count * 3_600_000;

beforeAll(() => {
  jest.useFakeTimers({ now });
  logInAs('1');
  const { ACH_TRANSFER, RTGS_TRANSFER, POL_TRANSFER } = Permissions;
  Object.assign(System.getInstance().mivoServerConfigs, {
    customersPrivatePermissions: [ACH_TRANSFER, RTGS_TRANSFER, POL_TRANSFER],
    transfersAmountConfigs: { RTGSMin: 100 * MILLION, ACHMax: 500 * MILLION, POLMax: 120 * MILLION },
  });
});
afterAll(() => jest.useRealTimers());

const list = (changes: Partial<Record<'POL' | 'ACH' | 'RTGS', TransferDetailPreview>> = {}) => [
  { type: 'RTGS', status: 'SUCCESSFUL', estimatedTransferTime: hours(6), ...changes.RTGS },
  { type: 'ACH', status: 'SUCCESSFUL', estimatedTransferTime: hours(25), ...changes.ACH },
  { type: 'POL', status: 'SUCCESSFUL', ...changes.POL },
];

test.each<[string, TransferDetailPreview[], number, boolean, string]>([
  ['the fastest first', list(), 110, true, 'POL RTGS ACH'],
  ['no instant one if a bank takes no part in it', list(), 110, false, 'RTGS ACH'],
  ['only those whose limits fit the amount', list(), 50, true, 'POL ACH'],
  ['a fixed order when times are unknown', list({ ACH: { status: 'FAILED' } }), 110, true, 'POL RTGS ACH'],
  ['closed ones last', list({ POL: { registrationAllowed: false } }), 110, true, 'RTGS ACH POL'],
  ['none that the bank leaves out', list().slice(0, 1), 50, true, ''],
])('methods for a transfer to an IBAN: %s', (_, answer, millions, isPolActive, expected) => {
  const methods = mergeMethods(answer, String(millions * MILLION), isPolActive);
  expect(methods.map(({ type }) => type).join(' ')).toBe(expected);
});

test('each transfer method says when the money arrives, or why it is closed', () => {
  const closed = list({ ACH: { registrationAllowed: false } });
  expect(mergeMethods(closed, 110 * MILLION).map(describeMethod)).toEqual([
    'Transfer Immediately',
    'Transfer today until 14:00',
    'ACH Transfer is not available',
  ]);
});

test.each([
  [50, 'POL transfer is not available'],
  [130, 'ACH Transfer is not available'],
  [501, 'RTGS transfers cannot be registered outside office hours and on holidays'],
])(
  'without any method for %i million, the message names the one that would fit the amount',
  (millions, text) => {
    expect(describeLack(millions * MILLION)).toBe(text);
  },
);
