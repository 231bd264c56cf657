import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DevicePermissions } from '#/app/DevicePermissions';
import { i18n } from '#/i18n';
import { logInAs } from '#/testing/logInAs';
import { SessionManager } from '#/network/SessionManager';
import { Apis } from '#/network/Apis';
import { ClipboardUtils } from '#/utils/text/ClipboardUtils';
import { QRCodeManager } from '#/ui/camera/QRCodeManager';
import { saveReceiptContact } from '#/utils/bills/receiptContact';
import { BillPaymentScreen } from './BillPaymentScreen';

jest.mock('#/ui/styles/motion', () => ({
  ...jest.requireActual('#/ui/styles/motion'),
  isMotionReduced: () => true,
}));

const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const preview = jest.spyOn(Apis.PaymentBillServices, 'billPreview');
const constraints = jest.spyOn(Apis.PaymentBillServices, 'getBillConstraints');

const texts = i18n.billPaymentScreen;
const field = (label: string) => screen.getByLabelText(label);

async function ask(billId: number): Promise<void> {
  const again = screen.queryByLabelText(texts.addNewBill);
  if (again) await act(async () => fireEvent.press(again));
  fireEvent.changeText(field(texts.billId), String(billId));
  fireEvent.changeText(field(texts.payId), '9');
  await act(async () => fireEvent.press(screen.getByLabelText(texts.get)));
}

test('deleting a bill removes that bill, not the one that has moved to its place meanwhile', async () => {
  logInAs('1');
  preview.mockImplementation(async ({ billId }) =>
    answer({ amount: Number(billId), type: 'GAS', currency: 'IRR' }),
  );
  let settle = (_: never): void => undefined;
  constraints.mockReturnValue(new Promise((resolve) => (settle = resolve)));
  render(<BillPaymentScreen />);
  await ask(100);
  await ask(200);
  fireEvent.press(screen.getByLabelText(`${i18n.general.remove} 200`));
  expect(constraints).toHaveBeenLastCalledWith({ totalAmount: 100 });
  await ask(400);
  expect(preview).toHaveBeenLastCalledWith({ billId: 400, payId: 9, totalAmount: 100 });
  await act(async () => settle(answer({ constraints: [] })));
  expect(screen.queryByText(/^200/)).toBeNull();
  expect([screen.getAllByText(/^400/).length, screen.getAllByText(/^100/).length]).toEqual([2, 2]);

  // The second factors for a sum of 100 don't hold for 500: the bank must be asked again.
  constraints.mockResolvedValue(answer({ constraints: ['ticket'] }));
  await act(async () => fireEvent.press(screen.getByLabelText(texts.continueToNextLevel)));
  expect(constraints).toHaveBeenLastCalledWith({ totalAmount: 500 });
});

test('a bill deleted before the bank has told its amount is not paid', async () => {
  logInAs('1');
  const scanner = jest.spyOn(QRCodeManager, 'popQrScannerModal').mockReturnValue(undefined as never);
  jest.spyOn(DevicePermissions, 'request').mockResolvedValue('granted');
  const showError = jest.spyOn(BillPaymentScreen.prototype, 'showError').mockReturnValue(undefined);
  let tell = (_: never): void => undefined;
  preview.mockReturnValue(new Promise((resolve) => (tell = resolve)));
  constraints.mockReturnValue(new Promise(() => undefined));
  render(<BillPaymentScreen />);
  fireEvent.press(screen.getByLabelText(texts.barcode));
  await act(async () =>
    scanner.mock.lastCall?.[0].onBarCodeRead({ data: `${'300'.padStart(13, '0')}${'9'.padStart(13, '0')}` }),
  );
  fireEvent.press(screen.getByLabelText(`${i18n.general.remove} 300`));
  await act(async () => tell(answer({ amount: 300, type: 'GAS', currency: 'IRR' })));
  await act(async () => fireEvent.press(screen.getByLabelText(texts.continueToNextLevel)));
  expect(showError).toHaveBeenLastCalledWith(i18n.general.error, i18n.validation.billListNotClearForPayment);
});

test('a late answer of the bank does not clear the bill that the customer is typing by then', async () => {
  let tell = (_: never): void => undefined;
  preview.mockReturnValue(new Promise((resolve) => (tell = resolve)));
  render(<BillPaymentScreen />);
  await ask(700);
  fireEvent.changeText(field(texts.billId), '80');
  await act(async () => tell(answer({ amount: 700, type: 'GAS', currency: 'IRR' })));
  expect(screen.getAllByText(/^700/)).toHaveLength(2);
  expect(field(texts.billId).props.value).toBe('80');
});

test('the choice to send receipts stays on when another bill replaces the only one on the list', async () => {
  SessionManager.clearData();
  preview.mockImplementation(async ({ billId }) => answer({ amount: Number(billId), type: 'GAS' }));
  await saveReceiptContact({ email: 'a@b.ir' });
  render(<BillPaymentScreen />);
  await ask(500);
  const isSent = () => screen.getByLabelText(texts.sendReceiptText).props.on as boolean;
  await act(async () => fireEvent(screen.getByLabelText(texts.sendReceiptText), 'valueChange', true));
  expect(isSent()).toBe(true);
  await act(async () => fireEvent.press(screen.getByLabelText(`${i18n.general.remove} 500`)));
  expect(screen.queryByLabelText(texts.sendReceiptText)).toBeNull();
  await ask(600);
  expect(isSent()).toBe(true);
});

test('the bill that is being typed survives the deletion of the last one on the list', async () => {
  SessionManager.clearData();
  preview.mockImplementation(async ({ billId }) => answer({ amount: Number(billId), type: 'GAS' }));
  render(<BillPaymentScreen />);
  await ask(500);
  fireEvent.press(screen.getByLabelText(texts.addNewBill));
  fireEvent.changeText(field(texts.billId), '60');
  await act(async () => fireEvent.press(screen.getByLabelText(`${i18n.general.remove} 500`)));
  expect(screen.queryByText(/^500/)).toBeNull();
  expect(field(texts.billId).props.value).toBe('60');
});

test('nothing is paid while the next bill is still being asked about', async () => {
  SessionManager.clearData();
  const showError = jest.spyOn(BillPaymentScreen.prototype, 'showError').mockReturnValue(undefined);
  preview.mockImplementation(async ({ billId }) => answer({ amount: Number(billId), type: 'GAS' }));
  render(<BillPaymentScreen />);
  await ask(500);
  preview.mockReturnValue(new Promise(() => undefined));
  await ask(600);
  await act(async () => fireEvent.press(screen.getByLabelText(texts.continueToNextLevel)));
  expect(showError).toHaveBeenLastCalledWith(i18n.general.error, i18n.exceptions.someItemIsLoading);
});

test.each([
  ['fills the empty form', '', '77'],
  ['leaves alone what is typed before the browser may read it', '5', '5'],
])('a copied bill %s', async (_, typed, shown) => {
  let allow = (__: object): void => undefined;
  jest
    .spyOn(ClipboardUtils, 'getBillInfoFromClipboard')
    .mockReturnValueOnce(new Promise((resolve) => (allow = resolve)));
  render(<BillPaymentScreen />);
  if (typed) fireEvent.changeText(field(texts.billId), typed);
  await act(async () => allow({ billId: 77, payId: 9 }));
  expect(field(texts.billId).props.value).toBe(shown);
});
