import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import type { LoanDetails } from '#/models/LoanDetails';
import { PayLoanSheet } from './PayLoanSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function draw(details: LoanDetails) {
  const told = { onChoose: jest.fn(), onTooMuch: jest.fn(), close: jest.fn() };
  render(<PayLoanSheet details={details} currency="IRR" {...told} />);
  return told;
}

const { loanPay, loansPay, loanPayPenaltyAmount, payLoanTotalAmount, desiredAmount, pay } = i18n.loan;

test.each<[string, LoanDetails, string, string]>([
  ['one instalment', { maturedUnpaid: { count: 1, totalAmount: 500 } }, loanPay, '500'],
  [
    'several, with a penalty',
    { maturedUnpaid: { count: 2, totalAmount: '1000' }, penalty: '50' },
    loansPay + loanPayPenaltyAmount,
    '1050',
  ],
])('%s that is due can be paid at once', (_, details, title, amount) => {
  const { onChoose, close } = draw(details);
  fireEvent.press(screen.getByText(title));
  act(() => jest.runAllTimers());
  expect(close).toHaveBeenCalledTimes(1);
  expect(onChoose.mock.calls).toEqual([[amount]]);
});

test('any amount up to the settling one will do, but nobody pays nothing', () => {
  const { onChoose, onTooMuch, close } = draw({ payAmountForFreeCreditFile: '9000' });
  fireEvent.press(screen.getByText(loanPay));
  act(() => jest.runAllTimers());
  fireEvent.press(screen.getByText(pay));
  expect(onChoose).not.toHaveBeenCalled();

  const field = screen.getByLabelText(desiredAmount);
  fireEvent.changeText(field, '9,001');
  fireEvent.press(screen.getByText(pay));
  expect(onTooMuch).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();

  fireEvent.changeText(field, '9,000');
  fireEvent.press(screen.getByText(pay));
  fireEvent.press(screen.getByText(payLoanTotalAmount));
  act(() => jest.runAllTimers());
  expect(onChoose.mock.calls).toEqual([['9000'], ['9000']]);
});
