import { ThemeConfigs } from '#/app/ThemeConfigs';
import { i18n, reInitI18n, textOf } from '.';
import { BankStringOverlay } from './BankStringOverlay';
import { mergeJSON } from './mergeJSON';
import { unflattenJSON } from './unflattenJSON';

const { localeSetting } = ThemeConfigs.getInstance();

afterEach(() => {
  jest.restoreAllMocks();
  localeSetting.currentLocale = null;
  reInitI18n();
});

test.each([
  ['en_us', 'Login'],
  ['fa_ir', 'ورود'],
  ['ar_ae', 'ورود'],
  ['', 'Login'],
])('with the locale "%s", an English build shows "%s"', (locale, signIn) => {
  localeSetting.currentLocale = locale;
  reInitI18n();
  expect(i18n.login.signIn).toBe(signIn);
});

test('texts that the server changes stay until `reInitI18n` is called again, and all others stay as they are', () => {
  const { signIn, signUp } = i18n.login;
  const { general } = i18n;
  reInitI18n({ 'login.signIn': 'Enter', 'news.title': 'News', 'messages.copied': null });
  expect(i18n.login).toMatchObject({ signIn: 'Enter', signUp });
  expect(i18n.general).toBe(general);
  expect(i18n.messages.copied).toBe('');
  expect(Object.keys(i18n).at(-1)).toBe('news');
  reInitI18n();
  expect(i18n.login.signIn).toBe(signIn);
  expect(i18n).not.toHaveProperty('news');
});

test('a bank’s own texts replace the app’s general ones', () => {
  jest.replaceProperty(BankStringOverlay, 'en', { login: { signIn: 'Enter' } });
  reInitI18n();
  expect(i18n.login).toMatchObject({ signIn: 'Enter', signUp: 'Sign up' });
});

test('names such as "__proto__" in the server’s texts change nothing but texts', () => {
  reInitI18n({
    '__proto__.polluted': 'x',
    'constructor.prototype.polluted': 'x',
    'login.__proto__.polluted': 'x',
    login: JSON.parse('{"__proto__": {"polluted": "x"}}'),
    'login.__proto__.again': 'x',
    exceptions: null,
  });
  expect(({} as { polluted?: string }).polluted).toBeUndefined();
  expect(i18n.login.signIn).toBe('Login');
  expect(i18n.exceptions.general_error).toBe('');
});

test.each([
  ['a text can’t replace a section', { a: { b: 'x' }, c: 'y' }, { a: 'z' }, { a: { b: 'x' }, c: 'y' }],
  ['a section can’t replace a text', { a: 'x' }, { a: { b: 'y' } }, { a: 'x' }],
  [
    'a section replaced by null keeps its structure, with empty texts',
    { a: { b: { c: 'x' } } },
    { a: null },
    { a: { b: { c: '' } } },
  ],
  ['a number becomes a text', { a: 'x' }, { a: 5 }, { a: '5' }],
  ['a list changes by position', { a: ['x', 'y'] }, { a: { 0: 'z' } }, { a: { 0: 'z', 1: 'y' } }],
])('`mergeJSON`: %s', (_, left, right, merged) => {
  const before = JSON.stringify(left);
  expect(mergeJSON(left, right)).toEqual(merged);
  expect(JSON.stringify(left)).toBe(before);
});

test.each([
  [
    'a path through a text is dropped',
    [
      ['a', 'x'],
      ['a.b', 'y'],
    ],
    { a: 'x' },
  ],
  [
    'a path may run through an empty text',
    [
      ['a', ''],
      ['a.b', 'y'],
    ],
    { a: { b: 'y' } },
  ],
  [
    'a text replaces what was below its path',
    [
      ['a.b', 'y'],
      ['a', 'x'],
    ],
    { a: 'x' },
  ],
  [
    'texts below a path that has become a text are dropped, and other sections stay',
    [
      ['a.b.c', '1'],
      ['a.b.d', '2'],
      ['a.b', '3'],
      ['a.b.e', '4'],
      ['f', '5'],
    ],
    { a: { b: '3' }, f: '5' },
  ],
])('`unflattenJSON`: %s', (_, entries, tree) => {
  expect(unflattenJSON(Object.fromEntries(entries as [string, string][]))).toEqual(tree);
});

test('`textOf` returns an empty text for unknown words, also for names that every object has', () => {
  const { currency } = i18n;
  expect(['IRR', 'XYZ', 'constructor', undefined].map((word) => textOf(currency, word))).toEqual([
    currency.IRR,
    '',
    '',
    '',
  ]);
});
