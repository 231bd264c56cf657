import { Platform } from 'react-native';
import { TypedText, type TypingRules } from './TypedText';

/** Each key after what its owner shows by then, as an empty field gets them. */
function type(keys: readonly string[], rules: TypingRules): string | undefined {
  const text = new TypedText();
  let value = '';
  for (const key of keys) {
    text.type(value + key, { ...rules, value }, value.length + key.length);
    value = text.news?.text ?? value;
    text.news = undefined;
    text.settle({ ...rules, value });
  }
  return value;
}

const amount = { type: 'amount', keyboardType: 'numeric' } as const;

test.each([
  ['ios', 2, [...'12,50'], '12.50'],
  ['ios', 2, [...'1234,5'], '1,234.5'],
  ['ios', 0, [...'12,50'], '1,250'],
  ['ios', 2, ['1,250'], '1,250'],
  ['android', 2, [...'12,50'], '1,250'],
] as const)(
  'the comma on a pad without a point: %s, %i digits behind it, %j',
  (os, fractionDigit, keys, sum) => {
    jest.replaceProperty(Platform, 'OS', os);
    expect(type(keys, { ...amount, fractionDigit })).toBe(sum);
    jest.restoreAllMocks();
  },
);

const card = { type: 'card', keyboardType: 'numeric', maxLength: 16 } as const;
const iban = { type: 'iban', keyboardType: 'numeric', maxLength: 24 } as const;

test.each([
  [card, '', 'شماره کارت: ۶۰۳۷-۹۹۱۱-۲۲۳۳-۴۴۵۵\nنگار احمدی', '6037  9911  2233  4455'],
  [card, '603799', ' Negar (Melli): 6037 9911 2233 4455', '6037  9911  2233  4455'],
  [iban, '', 'Negar Ahmadi, IR06 0170 0000 0010 0324 2000 01', '060170000000100324200001'],
  [iban, '', 'شبا: ۰۶۰۱-۷۰۰۰-۰۰۰۰-۱۰۰۳-۲۴۲۰-۰۰۰۱ (نگار)', '060170000000100324200001'],
])('a number pasted with the name of its owner: %o', (rules, before, pasted, taken) => {
  const text = new TypedText();
  expect(text.type(before + pasted, { ...rules, value: before })).toBeUndefined();
  expect(text.news?.text).toBe(taken);
});

test('a pasted text without a number is refused aloud', () => {
  const text = new TypedText();
  expect(text.type('Negar: 6037 99', { ...card, value: '' })).toBe('Character : is not valid');
  expect(text.news).toBeUndefined();
});
