import { Bank } from '#/app/Bank';
import { System } from '#/app/System';
import type { CardRecord } from '#/models/CardRecord';
import { DepositModel } from '#/models/DepositModel';
import { logInAs } from '#/testing/logInAs';
import { SessionManager } from '#/network/SessionManager';
import * as rules from './cardActionRules';

const IBAN = 'IR499900000000000001234567';
const PERMISSIONS = [
  'getBillStatement',
  'setCardFirstPin',
  'changeCardFirstPin',
  'setCardAliasName',
  'changeCardMainDeposit',
  'getCardPayments',
];

const own: CardRecord = {
  pan: '9900010000000001',
  cif: '7',
  status: 'OK',
  type: 'DEBIT',
  depositNumber: '1',
  depositPersonality: 'ACTUAL',
  depositOwnerType: 'BE_TANHAYI',
  secondPinEpaymentStatus: 'OK',
};

const offered = {
  statement: rules.getTransactionButtonPermission,
  iban: rules.getIbanButtonPermission,
  setPin: rules.getSetFirstPinButtonPermission,
  changePin: rules.getChangeFirstPinButtonPermission,
  secondPin: rules.getChangeSecondPinStatusPermission,
  nickname: rules.getNicknameButtonPermission,
  deposit: rules.getChangeTheMainDepositOfTheCardPermission,
  remove: rules.getTrashButtonPermission,
  unblock: rules.getUnblockCardButtonPermission,
  revoke: rules.getRevokeButtonPermission,
  payments: rules.getCardTransactionButtonPermission,
  share: rules.getShareButtonPermission,
};

const offer = (card: CardRecord): string =>
  Object.entries(offered)
    .filter(([, isOffered]) => isOffered(card))
    .map(([name]) => name)
    .join(' ');

beforeEach(() => {
  Bank.getInstance().bankId = 'zarvin';
  logInAs('7');
  const configs = System.getInstance().mivoServerConfigs;
  configs.customersPrivatePermissions = PERMISSIONS;
  configs.customersPermissions = ['ePayment.AccountStatement'];
  const data = [{ depositNumber: '1', ibanNumber: IBAN }];
  DepositModel.getInstance().depositList = { data, initialized: true };
});
afterEach(() => SessionManager.clearData());

const EVERYDAY = 'statement iban setPin changePin secondPin nickname deposit revoke payments share';

test.each<[string, CardRecord, string]>([
  ['in use', own, EVERYDAY],
  ['without a first PIN', { ...own, status: 'DISABLE' }, 'setPin deposit'],
  ['blocked', { ...own, status: 'BLOCKED' }, 'statement iban nickname deposit unblock payments share'],
  ['lost', { ...own, status: 'HOT' }, 'statement iban nickname deposit payments share'],
  ['with a bonus', { ...own, type: 'BONUS' }, 'iban setPin changePin secondPin nickname payments share'],
  ['of an unknown deposit', { ...own, depositNumber: '2' }, EVERYDAY.replace(' iban', '')],
  ['of somebody else', { pan: own.pan }, 'nickname remove share'],
  ['of another bank', { pan: '6219861012345678' }, 'nickname remove share'],
])('what the customer is offered for a card %s', (_, card, expected) => expect(offer(card)).toBe(expected));

test('without a login, the customer can block cards of this bank and remove any card from the app', () => {
  SessionManager.clearData();
  expect(offer({ pan: own.pan, status: 'HOT' })).toBe('statement nickname remove revoke share');
  expect(offer({ pan: '6219861012345678' })).toBe('nickname remove share');
});

test.each<[Partial<CardRecord>, string]>([
  [{ secondPinType: { otpActivated: true, limitedStaticPinActivated: true } }, 'Limited static - Dynamic'],
  [{ secondPinType: { staticPinActivated: true } }, ''],
  [{ secondPinType: { staticPinActivated: true }, staticSecondPinActivated: true }, 'Static'],
  [{ secondPinEpaymentStatus: 'BlOCK' }, 'Block'],
])(
  'the badge for a card’s second PIN shows its status or the kinds that are switched on (case %#)',
  (details, expected) =>
    expect(rules.getSecondPinStateText({ ...own, ...details }).join(' - ')).toBe(expected),
);
