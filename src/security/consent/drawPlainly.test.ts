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
  ['tiny letters', 'I agree. ᴵ ᵒʷᵉ you 10⁹.', 'I agree. I owe you 10⁹.'],
  ['nothing of a contract', '1. می\u200cپذیرم.\n\n2. 50 m² 👨‍👩‍👧', '1. می\u200cپذیرم.\n\n2. 50 m² 👨‍👩‍👧'],
])('%s', (_, text, drawn) => {
  expect(drawPlainly(text)).toBe(drawn);
});
