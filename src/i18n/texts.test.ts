import { texts as english } from './en';
import { texts as persian } from './fa';

type Leaves = ReadonlyMap<string, string>;

function leavesOf(tree: object): Leaves {
  const leaves = new Map<string, string>();
  const visit = (node: unknown, path: string): void => {
    if (typeof node === 'string') leaves.set(path.slice(1), node);
    else for (const [name, child] of Object.entries(node as object)) visit(child, `${path}.${name}`);
  };
  visit(tree, '');
  return leaves;
}

const en = leavesOf(english);
const fa = leavesOf(persian);
const languages: readonly (readonly [string, Leaves])[] = [
  ['English', en],
  ['Persian', fa],
];

const tokens = (text = ''): string => (text.match(/\{\d\}|%\w+%/g) ?? []).sort().join(' ');

test('both languages have the same placeholders in their texts', () => {
  const onlyInPersian = [
    'exceptions.invalid_cheque_user_identification_code_error',
    'exceptions.invalid_cheque_user_shahab_code_error',
    'login.loginModalInfo',
    'login.signUpForgetPassLogin',
    'payCheque.screens.getDescAndReason.hint',
  ];
  const different = [...en].filter(([path, text]) => tokens(text) !== tokens(fa.get(path)));
  expect(different.map(([path]) => path).sort()).toEqual(onlyInPersian);
  for (const path of onlyInPersian) expect(tokens(en.get(path))).toBe('');
});

test.each([
  ['Arabic letters', /[\u0643\u064A\u0649\u06C0\u0629]/],
  ['Latin words', /[A-Za-z]/],
  ['Latin digits', /[0-9]/],
  ['Latin punctuation', /[,;?]/],
  ['a blank where a half-space belongs', /(^|[\s«(])ن?می |[^\s] (ها|های|هایی|تر|ترین)(?=[\s.،؟»]|$)/],
  ['a half-space beside a blank', /\u200C\s|\s\u200C|\u200C$/],
])('no Persian text contains %s', (_, pattern) => {
  // These names are always written with Latin letters.
  const plain = (text: string): string => text.replace(/\{\d\}|%\w+%|\b(CVV2|IP|IR|PDF|QR|VPN|X+)\b/g, '');
  expect([...fa].filter(([, text]) => pattern.test(plain(text)))).toEqual([]);
});

/** Screens compare these texts with each other, so some must stay equal and others must stay different. */
describe.each(languages)('in %s', (_, leaves) => {
  const read = (path: string): string => {
    const text = leaves.get(path);
    if (text === undefined) throw new Error(`There is no text ${path}.`);
    return text;
  };

  test.each([
    ['transfer.iban', 'accountInfoScreen.iban'],
    ['kartabl.status.member.ACCEPTED', 'kartabl.status.SIGNED'],
    ['kartabl.status.member.REJECTED', 'kartabl.status.DECLINED'],
    ['kartabl.status.member.REJECTED', 'kartabl.status.DENIED'],
    ['kartabl.status.member.EXPIRED', 'kartabl.status.EXPIRED'],
    ['kartabl.status.member.CANCELED', 'kartabl.status.CANCELED'],
    ['kartabl.status.member.CANCELED', 'kartabl.status.CANCELLED'],
  ])('%s and %s are equal', (one, other) => {
    expect(read(one)).toBe(read(other));
  });

  test.each([
    [['login.signUp', 'login.forgetPassword']],
    [['transfer.card', 'transfer.deposit', 'transfer.iban']],
    [['thirdPartyPayments.successPayment', 'thirdPartyPayments.billAlreadyPaid']],
    [['notificationCenter.pushNotificationType.incomes', 'notificationCenter.pushNotificationType.expenses']],
    [
      Object.keys(english.notificationCenter.smartKestro.packageDetailKey).map(
        (key) => `notificationCenter.smartKestro.packageDetailKey.${key}`,
      ),
    ],
    [['cheque.receivingCheque', 'cheque.chequeManagement']],
    [['creditDossier.partialPayDebitAmount', 'creditDossier.totalPayDebitAmount']],
    [
      [
        'transferReport.receipt',
        'transfer.transferTypes.cardTransactions',
        'transfer.transferTypes.payments',
        'transfer.transferTypes.ACH',
        'transfer.transferTypes.RTGS',
        'transfer.transferTypes.continuous',
        'transfer.transferTypes.continuousDestination',
        'transfer.transferTypes.paymentByInstitutionId',
      ],
    ],
  ])('%j are all different', (paths) => {
    expect(new Set(paths.map(read)).size).toBe(paths.length);
  });

  test('no error text equals that of a payment’s result, and no other currency has the name of the rial', () => {
    const errors = [...leaves].filter(([path]) => path.startsWith('exceptions.')).map(([, text]) => text);
    expect(errors).not.toContain(read('thirdPartyPayments.successPayment'));
    expect(errors).not.toContain(read('thirdPartyPayments.billAlreadyPaid'));
    const rials = [...leaves].filter(
      ([path, text]) => path.startsWith('currency.') && text === read('currency.IRR'),
    );
    expect(rials).toHaveLength(1);
  });
});
