import { isReadable } from './isReadable';

test.each([
  ['I agree to the terms.', true],
  ['با شرایط بیمه موافقم: ۵٬۰۰۰٬۰۰۰ ریال به IR580540105180021273113007', true],
  ['Insurance', true],
  ['I agree to all.\u{e0049}\u{e0020}\u{e006f}\u{e0077}\u{e0065}', false],
  ['091200000000012345678', false],
  ['6a0b1c2d-aaaa-4bbb-8ccc-0123456789ab', false],
  ['pQ9/xYz+7w== kLm0', false],
  ['Please sign aGVsbG8gd29ybGQgaGVsbG8gd29ybGQgaGVsbG8=', false],
  ['\u2067Pay\u2069 \u202e000,5\u202c \u2067rials\u2069', true],
])('%j', (text, expected) => {
  expect(isReadable(text)).toBe(expected);
});
