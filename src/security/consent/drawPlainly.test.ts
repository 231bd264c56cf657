import { System } from '#/app/System';
import { alignLines, drawPlainly } from './drawPlainly';

test.each([
  [
    'what turns words round',
    'The deposit of \u2067Ali Karimi\u200f goes to \u200fReza Ahmadi\u2069.',
    'The deposit of Ali Karimi goes to Reza Ahmadi.',
  ],
  [
    'lines of nothing',
    `I agree.${'\n \u200b\u2800\r\n\u2028'.repeat(60)}I owe you 9.\n\n`,
    'I agree.\n\nI owe you 9.',
  ],
  ['a wide gap', `I agree.${'\u3000\u3164\t'.repeat(500)}I owe you 9.`, 'I agree. I owe you 9.'],
  ['tiny letters', 'I agree. ᴵ ᵒʷᵉ you 10⁹ + 9₀₀₀.', 'I agree. I owe you 10⁹ + 9000.'],
  [
    'a line through a debt, or over it',
    `${[...'I owe 9'].join('\u0336')}\u0489\nI a${'\u033f'.repeat(40)}gree: a =\u0338 b.`,
    'I owe 9\nI a\u033f\u033fgree: a ≠ b.',
  ],
  [
    'what phones don’t draw, or above other letters',
    'I agree\u{e0049}\u{e006f}\u{e0077}\u{e0065} to\u0364\u0365 all \ue000.',
    'I agree\ufffd to\ufffd all \ufffd.',
  ],
  [
    'nothing of a contract',
    '1. می\u200cپذیرم، لطفّاً.\n\n2. 50 m² 👨‍👩‍👧',
    '1. می\u200cپذیرم، لطفّاً.\n\n2. 50 m² 👨‍👩‍👧',
  ],
])('%s', (_, text, drawn) => {
  expect(drawPlainly(text)).toBe(drawn);
});

test.each([
  ['English', false, '\u200e'],
  ['Persian', true, '\u200f'],
])('whoever pays in a line of both scripts does so in %s, too', (_, isRTL, mark) => {
  const { localeSetting } = System.getInstance().themeConfig;
  const before = localeSetting.isRTL;
  localeSetting.isRTL = isRTL;
  expect(alignLines('I agree.\nسارا pays علی\n\nAli pays رضا.\nسارا ۵ ریال به علی می‌دهد.')).toBe(
    `I agree.\n${mark}سارا pays علی\n\n${mark}Ali pays رضا.\nسارا ۵ ریال به علی می‌دهد.`,
  );
  localeSetting.isRTL = before;
});

test.each([
  ['a deposit', 'به 120-800-4530217-1 علی', 'به \u2066120-800-4530217-1\u2069 علی'],
  ['a card', 'به ۶۲۱۹ ۸۶۱۰ ۱۲۳۴ ۵۶۷۸', 'به \u2066۶۲۱۹ ۸۶۱۰ ۱۲۳۴ ۵۶۷۸\u2069'],
  ['two sums', 'علی 5000 6000', 'علی 5000 6000'],
])('%s among Persian words keeps its order', (_, text, drawn) => {
  expect(alignLines(text)).toBe(drawn);
});
