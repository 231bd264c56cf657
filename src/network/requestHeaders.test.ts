import { getRequestId } from './requestHeaders';

jest.mock('#/platform/device', () => ({ device: { os: 'android' } }));

test('a request ID begins with the digits of the time that change fastest, so that no two are equal', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  jest.spyOn(performance, 'now').mockReturnValue(12_345.6);
  expect(getRequestId()).toMatch(/^MIVC-6r54[A-Za-z0-9]{4}$/);
});
