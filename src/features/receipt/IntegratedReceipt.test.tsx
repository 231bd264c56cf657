import { act, render, screen } from '@testing-library/react-native';
import { System } from '#/app/System';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { sampleReceipts } from '#/ui/gallery/sampleReceipts';
import { listenToTopics } from '#/utils/events/topicBus';
import { IntegratedReceipt } from './IntegratedReceipt';

jest.mock('#/platform/capture', () => ({}));
jest.mock('#/platform/share', () => ({}));

const left: string[] = [];
const openScreens = ['SmartKestroScreen', 'NewChequeManagement'];

beforeEach(() => {
  left.length = 0;
  jest
    .spyOn(BaseScreen.prototype, 'navigationPop')
    .mockImplementation((toRoot) => void left.push(toRoot ? 'start of the flow' : 'one screen'));
  jest.spyOn(BaseScreen.prototype, 'resetToHomeScreen').mockImplementation(() => void left.push('home'));
  jest.spyOn(BaseScreen.prototype, 'navigationPopTo').mockImplementation((name) => {
    const isOpen = openScreens.includes(String(name));
    if (isOpen) left.push(String(name));
    return isOpen;
  });
});

function open(receipt: IntegratedReceiptProps): IntegratedReceipt {
  let receiptScreen: IntegratedReceipt | null = null;
  render(<IntegratedReceipt {...receipt} ref={(instance) => void (receiptScreen ??= instance)} />);
  return receiptScreen!;
}

const cheque = sampleReceipts.Cheque;

test.each<[string, IntegratedReceiptProps, string]>([
  ['a transfer', sampleReceipts['Card to card'], 'start of the flow'],
  ['an SMS package', sampleReceipts['SMS package'], 'SmartKestroScreen'],
  ['a cheque', cheque, 'NewChequeManagement'],
  ['a new deposit', sampleReceipts['Deposit opened'], 'home'],
])('“Back” on the receipt of %s skips the screens of the finished flow', (_, receipt, place) => {
  open(receipt).onBackPress();
  expect(left).toEqual([place]);
});

test('the receipt of a transfer clears the amount in the transfer form, and keeps its own time when it renders again', () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 5, 10, 0) });
  const heard = jest.fn();
  const listener = listenToTopics(['CLEAR_TRANSFER_AMOUNT'], heard);
  const { receiptInfo, ...receipt } = sampleReceipts['Card to card'];
  const receiptScreen = open({ ...receipt, receiptInfo: { ...receiptInfo, date: undefined } });
  expect(heard).toHaveBeenCalledTimes(1);
  listener.remove();

  act(() => jest.advanceTimersByTime(600_000));
  act(() => receiptScreen.forceUpdate());
  expect(screen.getByText(/10:00$/)).toBeTruthy();
  jest.useRealTimers();
});

test.each<[IntegratedReceiptProps, RegExp]>([
  [sampleReceipts['Gift card'], /^Done, 5,000,000 Rial$/],
  [sampleReceipts['Deposit closed'], /^Done$/],
  // One of the bills was refused, so the title doesn't say "Done".
  [sampleReceipts.Bills, /^Bill payment, [\d,]+ Rial$/],
])('screen readers announce the outcome and the amount as one heading', (receipt, title) => {
  open(receipt);
  expect(screen.getByRole('header', { name: title })).toBeTruthy();
});

test('screen readers get the amount in Persian digits too', () => {
  const { localeSetting } = System.getInstance().themeConfig;
  const before = { ...localeSetting };
  Object.assign(localeSetting, { currentLocale: 'fa_ir', isRTL: true });
  open(sampleReceipts['Gift card']);
  expect(screen.getByRole('header', { name: /، ۵,۰۰۰,۰۰۰ / })).toBeTruthy();
  Object.assign(localeSetting, before);
});
