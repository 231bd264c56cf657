import { share } from '#/platform/share';
import { shareText } from './shareText';

jest.mock('#/platform/share', () => ({ share: jest.fn() }));

test.each([
  [
    'after Persian words has a mark that keeps its groups in order',
    'تسویه سپرده ۱۲۰-۸۰۰-۴۵۳۰۲۱۷-۱',
    '\u200e۱۲۰-',
  ],
  ['on a line of its own can be copied without a mark', 'شماره سپرده:\n۱۲۰-۸۰۰-۴۵۳۰۲۱۷-۱', '\n۱۲۰-'],
])('a deposit number %s', async (_, text, start) => {
  await shareText(text);
  expect(jest.mocked(share).mock.lastCall?.[0].message).toContain(start);
});
