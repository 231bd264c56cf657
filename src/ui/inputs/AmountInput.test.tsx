import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { System } from '#/app/System';
import { AmountInput } from './AmountInput';

const field = () => screen.getByLabelText('Amount');
const type = (text: string) => fireEvent.changeText(field(), text);

test('an amount is reported as digits, shown in words too, and can’t begin with a zero', () => {
  const onChange = jest.fn();
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} onChange={onChange} />);
  for (const text of ['0', '1', '12', '1,234', '0,000', '150,000,000']) type(text);
  expect(onChange.mock.calls.flat()).toEqual(['1', '12', '1234', '150000000']);
  expect(field().props.value).toBe('150,000,000');
  screen.getByText(/^15 Million Toman/);
  type('');
  expect(input.current?.getValue()).toBe('');
  expect(screen.queryByText(/Toman/)).toBeNull();
});

test('with `mayBeNothing`, "0" is kept, gives way to the next digit and can be typed again', () => {
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} defaultValue="0" mayBeNothing />);
  const seen = [input.current?.getValue()];
  for (const text of ['05', '', '0', '00', '0']) {
    type(text);
    seen.push(input.current?.getValue());
  }
  expect(seen).toEqual(['0', '5', '', '0', '0', '0']);
});

test('leading zeros left by an erased digit stay visible, but don’t count in the amount', () => {
  const onChange = jest.fn();
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} defaultValue={105000} onChange={onChange} />);
  type('05,000');
  expect(field().props.value).toBe('05,000');
  expect([input.current?.getValue(), onChange.mock.lastCall?.[0]]).toEqual(['5000', '5000']);
  type('205,000');
  expect(input.current?.getValue()).toBe('205000');
});

/** Types one character after the other, each at the end of what the field then shows. */
function typeOneByOne(text: string): void {
  type('');
  for (const character of text) type(`${field().props.value as string}${character}`);
}

test.each([
  ['USD', '12.5', '12.5'],
  ['USD', '0.05', '0.05'],
  ['USD', '.5', '0.5'],
  ['USD', '12.345', '12.34'],
  ['IRR', '12.5', '12'],
  ['IRR', '1234567.89', '1234567'],
  ['IRR', '0.5', ''],
  ['IRR', '.5', ''],
])('a typed decimal point never makes the amount larger: %s %s is taken as %s', (currency, typed, taken) => {
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} currency={currency} />);
  typeOneByOne(typed);
  expect(input.current?.getValue()).toBe(taken);
});

test.each([
  ['60.25', '60.285'],
  ['56,859,409', '56,.859,409'],
])('the amount %s loses no digits when the field’s text becomes %s', (amount, typed) => {
  render(<AmountInput currency="USD" defaultValue={amount.replaceAll(',', '')} />);
  type(typed);
  expect(field().props.value).toBe(amount);
});

test('the first digit can be replaced even when only zeros follow it', () => {
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} defaultValue={1000} />);
  type(',000');
  expect([field().props.value, input.current?.getValue()]).toEqual(['000', '']);
  type('2000');
  expect(input.current?.getValue()).toBe('2000');
});

test.each([
  ['5,000,000.00', '5,000,000'],
  ['0002000000', '2,000,000'],
])('a pasted %s is shown without leading zeros or an empty fraction', (pasted, shown) => {
  render(<AmountInput />);
  type(pasted);
  expect(field().props.value).toBe(shown);
});

test('amounts have no commas on phones whose keyboards misplace the caret', () => {
  const { deviceInfo } = System.getInstance();
  deviceInfo.manufacturer = 'Huawei';
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} />);
  typeOneByOne('12345');
  expect([field().props.value, input.current?.getValue()]).toEqual(['12345', '12345']);
  deviceInfo.manufacturer = undefined;
});

test('a pasted amount that is too long is cut like a typed one, so that words and digits agree', () => {
  const input = createRef<AmountInput>();
  render(<AmountInput ref={input} />);
  type('1234567890123456789');
  expect(input.current?.getValue()).toBe('123456789012345');
  screen.getByText(/^12 Trillion and 345 Billion/);
});
