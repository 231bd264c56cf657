import { drawPlainly } from './drawPlainly';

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
