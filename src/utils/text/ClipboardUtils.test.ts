import { System } from '#/app/System';
import { readClipboard } from '#/platform/clipboard';
import { ClipboardUtils } from './ClipboardUtils';

jest.mock('#/platform/clipboard', () => ({ readClipboard: jest.fn() }));

const copy = (text: string) => jest.mocked(readClipboard).mockResolvedValue(text);

beforeAll(() => {
  System.getInstance().mivoServerConfigs.billPatterns = [
    { billId: 'قبض', payId: 'پرداخت' },
    { billId: 'Bill', payId: 'Pay' },
  ];
});

test.each([
  ['قبض: ۱۲۳۴ پرداخت: ۰۰۵۶', { billId: 1234, payId: 56 }],
  ['قبض: 1 پرداخت: 2 Bill 3 Pay 4', { billId: 3, payId: 4 }],
  ['Bill 0 Pay none', { billId: undefined, payId: undefined }],
  ['Bill 1234', {}],
])('reads the ids of a bill from "%s"', async (text, ids) => {
  copy(text);
  expect(await ClipboardUtils.getBillInfoFromClipboard()).toEqual(ids);
});
