import { act, fireEvent, screen } from '@testing-library/react-native';
import { DevicePermissions } from '#/app/DevicePermissions';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Networking } from '#/network/Networking';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { openFile, removeFolder, writeFile } from '#/platform/files';
import { closeModal } from '#/utils/events/sheetEvents';
import { showPhone } from '#/testing/showPhone';
import { PdfUtils } from './PdfUtils';

jest.mock('#/platform/files', () => ({ openFile: jest.fn(), removeFolder: jest.fn(), writeFile: jest.fn() }));

const pdf = { data: { result: 'JVBERi0=' }, status: 200, headers: {} };
const refusal = new ServiceCallError({ data: { error: { key: 'permission_error' } } });
const generateStatement = jest.spyOn(Services, 'generateTransactionsPDF');

const wait = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));
const isBusy = () => screen.queryByText(i18n.messages.generatingPdf) !== null;

async function run(operation: () => Promise<void>): Promise<void> {
  await act(async () => void operation());
  await wait();
}

const exportStatement = (request = {}) => run(() => PdfUtils.generatePDF(request, 'transactionsReport'));

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2026, 1, 3, 9, 5, 7) });
  System.getInstance().deviceInfo.osVersion = '14';
  for (const operation of [openFile, removeFolder, writeFile])
    jest.mocked(operation).mockReset().mockResolvedValue();
  generateStatement.mockReset().mockResolvedValue(pdf);
  await showPhone();
});
afterEach(async () => {
  await wait(6000);
  jest.useRealTimers();
});

test('an exported statement replaces the last exported file, and opens once the sheet that asks the customer to wait has closed', async () => {
  const wasBusy: boolean[] = [];
  jest.mocked(openFile).mockImplementation(async () => void wasBusy.push(isBusy()));
  let answer: (response: typeof pdf) => void = () => undefined;
  generateStatement.mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  await exportStatement({ depositNumber: '1', offset: 40 });
  expect(isBusy()).toBe(true);
  expect(generateStatement.mock.lastCall?.[0]).toEqual({
    depositNumber: '1',
    offset: 0,
    calendar: 'gregorian',
  });
  answer(pdf);
  await wait();
  expect(removeFolder).toHaveBeenCalledWith('export_pdf');
  const path = jest.mocked(writeFile).mock.lastCall?.[0];
  expect(path).toMatch(/^export_pdf\/202623_95\d+_receipt\.pdf$/);
  expect(openFile).toHaveBeenCalledWith(path, 'application/pdf');
  expect(wasBusy).toEqual([false]);
});

test.each<[string, () => void, string]>([
  [
    'a refusal',
    () => generateStatement.mockRejectedValue(refusal),
    'This service is not switched on for you. Ask your branch.',
  ],
  [
    'a full phone',
    () => jest.mocked(writeFile).mockRejectedValue(new Error('full')),
    'Service is not available at the moment',
  ],
  [
    'no app for the file',
    () => jest.mocked(openFile).mockRejectedValue(new Error('none')),
    'An error occurred during open item',
  ],
  [
    'a refusal after an expired session, which closes every sheet',
    () =>
      generateStatement.mockImplementation(async () => {
        closeModal();
        throw refusal;
      }),
    'This service is not switched on for you. Ask your branch.',
  ],
])('%s: the customer reads an error instead of “please wait”', async (_, prepare, text) => {
  prepare();
  await exportStatement();
  await wait();
  expect(screen.getByText(text)).toBeTruthy();
  expect(isBusy()).toBe(false);
});

test('a transfer report is requested with all its records', async () => {
  const post = jest.spyOn(Networking, 'post').mockRejectedValue(refusal);
  await run(() => PdfUtils.generatePDF({ status: 'ACTIVE' }, 'automateTransferReport'));
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'report/transfer/continuous/transferListPdf',
    { status: 'ACTIVE', length: 32800, offset: 0 },
  ]);
});

test('older phones ask for permission to use the storage first', async () => {
  System.getInstance().deviceInfo.osVersion = '12';
  jest
    .spyOn(DevicePermissions, 'requestMultiple')
    .mockResolvedValue({ 'android.permission.WRITE_EXTERNAL_STORAGE': 'denied' });
  await exportStatement();
  expect(screen.getByText('Creating PDF requires access to read and write to storage')).toBeTruthy();
  expect(generateStatement).not.toHaveBeenCalled();
});

test.each([
  ['Confirm', 1],
  ['Cancel', 0],
])(
  'the button "%s" in the question about the last 30 days starts %i exports',
  async (button, confirmations) => {
    const onGeneratePdfConfirm = jest.fn();
    await run(() => PdfUtils.confirmGeneratePdf({ onGeneratePdfConfirm }));
    screen.getByText('Creating PDF for last 30 days. You can change period in filters section');
    fireEvent.press(screen.getByRole('button', { name: button }));
    await wait();
    expect(onGeneratePdfConfirm).toHaveBeenCalledTimes(confirmations);
  },
);
