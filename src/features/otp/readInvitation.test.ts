import { readInvitation } from './readInvitation';

const CODE = { token: 't1', cif: '7', verificationCodeLength: '5', serviceChannelOtpType: 'BRANCH' };

test.each<[string, object, object | undefined]>([
  ['names its type', CODE, { token: 't1', verificationCodeLength: 5, serviceChannelOtpType: 'BRANCH' }],
  [
    'names a channel instead of a type',
    { ...CODE, serviceChannelOtpType: undefined, channelNameInAuthServer: 'CARD' },
    { cif: '7', serviceChannelOtpType: undefined },
  ],
  ['names neither a type nor a channel', { ...CODE, serviceChannelOtpType: '' }, undefined],
  ['names a type that phones can’t generate', { ...CODE, serviceChannelOtpType: 'PIN' }, undefined],
  ['has no token', { ...CODE, token: undefined }, undefined],
  ['has no customer', { ...CODE, cif: '' }, undefined],
  ['has no valid length for the code', { ...CODE, verificationCodeLength: 'five' }, undefined],
])('reading a QR code that %s', (_what, content, expected) => {
  const invitation = readInvitation(JSON.stringify(content));
  if (expected) expect(invitation).toMatchObject(expected);
  else expect(invitation).toBeUndefined();
});

test.each(['https://bank.example', '"text"', 'null', ''])("%j is none of the bank's codes", (text) => {
  expect(readInvitation(text)).toBeUndefined();
});
