import {
  base64ToBytes,
  bytesToBase64,
  bytesToHex,
  bytesToUtf8,
  hmacSha1,
  md5,
  sha1,
  utf8ToBytes,
} from './digests';

test('digests match the published test vectors', () => {
  expect(md5('abc')).toBe('900150983cd24fb0d6963f7d28e17f72');
  expect(md5('card/list|{}')).toBe('234c1b16c6c76d7d461bd5bd05b534a4');
  expect(sha1('abc')).toBe('a9993e364706816aba3e25717850c26c9cd0d89d');
  expect(bytesToHex(hmacSha1(new Uint8Array(20).fill(0x0b), utf8ToBytes('Hi There')))).toBe(
    'b617318655057264e28bc0b6fb378c8ef146be00',
  );
});

test.each([
  ['', ''],
  ['f', 'Zg=='],
  ['fo', 'Zm8='],
  ['foo', 'Zm9v'],
  ['foobar', 'Zm9vYmFy'],
  ['بانک', '2KjYp9mG2qk='],
])('"%s" is %s in Base64', (text, base64) => {
  expect(bytesToBase64(utf8ToBytes(text))).toBe(base64);
  expect(bytesToUtf8(base64ToBytes(base64))).toBe(text);
});

test('text that isn’t valid Base64 is refused', () => {
  expect(() => base64ToBytes('Zm9*')).toThrow();
});
