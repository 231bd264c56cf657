import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { DepositModel } from '#/models/DepositModel';
import { logInAs } from '#/testing/logInAs';
import { SessionManager } from '#/network/SessionManager';
import { Permissions } from '../permissions/Permissions';
import { convertServerTransferTypeToLocalType } from './transferKinds';
import * as rules from './transferRules';

const { ACH_TRANSFER, RTGS_TRANSFER, POL_TRANSFER, CARD_TO_IBAN_TRANSFER } = Permissions;
const { CARD_TO_CARD_TRANSFER, CARD_TO_DEPOSIT_TRANSFER } = Permissions;
const { DEPOSIT_TO_CARD_TRANSFER, DEPOSIT_TO_DEPOSIT_TRANSFER } = Permissions;
const IBAN_WAYS = [ACH_TRANSFER, RTGS_TRANSFER, POL_TRANSFER];
const MILLION = 1_000_000;

const configs = System.getInstance().mivoServerConfigs;
const hold = (...permissions: string[]) => (configs.customersPrivatePermissions = permissions);
const limits = { RTGSMin: 150 * MILLION, ACHMax: 500 * MILLION, POLMax: 120 * MILLION };

beforeEach(() => {
  SessionManager.clearData();
  logInAs('1');
  configs.transfersAmountConfigs = limits;
  configs.permissions = {};
});

const all = [...IBAN_WAYS];
test.each<[string, string[], number, Partial<typeof limits>, boolean, boolean, string | undefined]>([
  ['at the pol limit', all, 120, {}, true, false, 'ambiguousPolOrAch'],
  ['with pol closed today', all, 120, {}, false, false, 'depositToIbanAch'],
  ['between pol and RTGS', all, 149, {}, true, false, 'depositToIbanAch'],
  ['from the least of RTGS on', all, 150, {}, true, false, 'ambiguousAchOrRtgs'],
  ['up to the most of ACH', all, 500, {}, true, false, 'ambiguousAchOrRtgs'],
  ['above the most of ACH', all, 501, {}, true, false, 'depositToIbanRtgs'],
  ['inside all three', all, 150, { POLMax: 200 * MILLION }, true, false, 'ambiguousPolOrAchOrRtgs'],
  [
    'without ACH',
    [RTGS_TRANSFER, POL_TRANSFER],
    150,
    { POLMax: 200 * MILLION },
    true,
    false,
    'ambiguousPolOrRtgs',
  ],
  ['with pol alone', [POL_TRANSFER], 5, {}, true, false, 'depositToIbanPol'],
  [
    'with a limit that the bank did not tell',
    all,
    120,
    { ACHMax: undefined },
    true,
    false,
    'depositToIbanPol',
  ],
  ['without any permission', [], 5, {}, true, false, undefined],
  ['scheduled, whatever the amount and the permissions', [], 900, {}, true, true, 'depositToIbanAch'],
])(
  'the kind of a transfer from a deposit to an IBAN %s',
  (_, permissions, millions, changes, isPolOpen, isScheduled, expected) => {
    hold(...permissions);
    configs.transfersAmountConfigs = { ...limits, ...changes };
    // Screens pass amounts as text.
    const amount = String(millions * MILLION);
    expect(rules.detectTransferType('DEPOSIT', amount, 'IBAN', isPolOpen, isScheduled)).toBe(expected);
  },
);

test('other pairs of accounts have one kind of transfer each, whatever is permitted', () => {
  hold();
  const types = (['CARD', 'DEPOSIT', 'IBAN'] as const).map((source) =>
    (['CARD', 'DEPOSIT', 'IBAN'] as const).map((destination) =>
      rules.detectTransferType(source, 5, destination),
    ),
  );
  expect(types).toEqual([
    ['cardToCard', 'cardToDeposit', 'cardToIban'],
    ['depositToCard', 'depositToDeposit', undefined],
    [undefined, undefined, undefined],
  ]);
});

test.each<[string, string[], number, string, string[]]>([
  ['nothing', [], 5, '', []],
  ['card to card', [CARD_TO_CARD_TRANSFER], 5, 'CARD', ['CARD<CARD']],
  ['deposit to card', [DEPOSIT_TO_CARD_TRANSFER], 5, 'CARD', ['CARD<DEPOSIT']],
  [
    'both ways to a deposit',
    [CARD_TO_DEPOSIT_TRANSFER, DEPOSIT_TO_DEPOSIT_TRANSFER],
    5,
    'DEPOSIT',
    ['DEPOSIT<CARD', 'DEPOSIT<DEPOSIT'],
  ],
  ['RTGS, for a small amount', [RTGS_TRANSFER], 5, '', []],
  ['RTGS, for a large amount', [RTGS_TRANSFER], 150, 'IBAN', ['IBAN<DEPOSIT']],
  [
    'pol and card to IBAN, for a large amount',
    [POL_TRANSFER, CARD_TO_IBAN_TRANSFER],
    150,
    'IBAN',
    ['IBAN<CARD'],
  ],
])(
  'accounts are offered to a customer who has permission for %s',
  (_, permissions, millions, destinations, pairs) => {
    hold(...permissions);
    const amount = millions * MILLION;
    expect(rules.getAllowableDestinations(amount).join()).toBe(destinations);
    const offered = (['CARD', 'DEPOSIT', 'IBAN'] as const).flatMap((destination) =>
      rules.getAllowableSources(destination, amount)?.map((source) => `${destination}<${source}`),
    );
    expect(offered).toEqual(pairs);
  },
);

test('a scheduled transfer can’t go to a card, and before login only cards can pay', () => {
  hold(CARD_TO_CARD_TRANSFER, DEPOSIT_TO_DEPOSIT_TRANSFER, ACH_TRANSFER);
  expect(rules.getAllowableDestinations(5, true)).toEqual(['DEPOSIT', 'IBAN']);
  SessionManager.clearData();
  expect(rules.getAllowableSources('IBAN', 5)).toEqual(['CARD']);
});

test('favourites are requested only for the kinds of transfer that the customer may make', () => {
  hold(POL_TRANSFER, DEPOSIT_TO_DEPOSIT_TRANSFER, CARD_TO_CARD_TRANSFER);
  const types = rules.getAllowableFavouriteTransfers();
  expect(types).toEqual(['CARD_TO_CARD_TRANSFER', 'NORMAL_TRANSFER', 'INSTANT_INTERBANK_TRANSFER']);
  expect(types.map(convertServerTransferTypeToLocalType)).toEqual([
    'cardToCard',
    'depositToDeposit',
    'depositToIbanPol',
  ]);
});

test('the customer’s own deposits are recognised by number and by IBAN', () => {
  const isOwn = (...accounts: Parameters<typeof rules.isToOwnTransfer>) => rules.isToOwnTransfer(...accounts);
  expect([isOwn('DEPOSIT', 'CARD', '1'), isOwn('DEPOSIT', 'DEPOSIT', '1-2')]).toEqual([true, false]);
  DepositModel.getInstance().depositList = {
    data: [{ depositNumber: '1-2', ibanNumber: 'IR12' }, { depositNumber: '3-4' }],
    error: undefined,
    initialized: true,
  };
  expect([isOwn('DEPOSIT', 'DEPOSIT', '1-2'), isOwn('DEPOSIT', 'IBAN', 'IR12')]).toEqual([true, true]);
  expect([isOwn('DEPOSIT', 'IBAN', undefined), isOwn('DEPOSIT', 'DEPOSIT', 'IR12')]).toEqual([false, false]);
});

test('the text for a transfer’s time says when the money leaves', () => {
  const { immediately, asap, depositToIbanRtgs, depositToIbanAch, todayOnTime, tomorrowOnTime } =
    i18n.transfer;
  const now = new Date();
  const at = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, 9, 5).getTime();
  const cases = [
    ['FAILED', 'POL', undefined, immediately],
    ['FAILED', 'RTGS', at(0), asap + depositToIbanRtgs],
    ['SUCCESSFUL', 'ACH', undefined, asap + depositToIbanAch],
    ['SUCCESSFUL', 'ACH', at(0), `${todayOnTime} 09:05`],
    ['SUCCESSFUL', 'RTGS', at(1), `${tomorrowOnTime} 09:05`],
    ['SUCCESSFUL', 'ACH', at(2), asap + depositToIbanAch],
  ] as const;
  for (const [status, type, time, expected] of cases) {
    expect(rules.issueTimeSelector(status, type, time)).toBe(expected);
  }
});
