import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import { System } from '#/app/System';
import * as caret from '#/platform/caret';
import * as notices from '../overlays/notices';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';

const onChangeText = jest.fn();
const showRefusal = jest.spyOn(notices, 'showMistakeAt').mockImplementation();

function Owner({ value: initial, ...rest }: CustomTextInputProps) {
  const [value, setValue] = useState(initial);
  return (
    <CustomTextInput
      {...rest}
      accessibilityLabel="Field"
      value={value}
      onChangeText={(text, digits) => {
        onChangeText(text, digits);
        setValue(text);
      }}
    />
  );
}

const type = (text: string) => {
  const input = screen.getByLabelText('Field');
  fireEvent.changeText(input, text);
  return input;
};

beforeEach(() => jest.clearAllMocks());

test('hands on an amount in ASCII digits and shows it grouped', () => {
  render(<Owner type="amount" keyboardType="numeric" value="48500" />);
  expect(screen.getByDisplayValue('48,500')).toBeTruthy();
  type('48,500۷');
  expect(onChangeText).toHaveBeenCalledWith('485,007', undefined);
  expect(screen.getByDisplayValue('485,007')).toBeTruthy();
});

test('a point typed between the digits of a whole amount does not cut it', () => {
  render(<Owner type="amount" keyboardType="numeric" value="48500" />);
  type('48.,500');
  expect(onChangeText).not.toHaveBeenCalled();
  expect(screen.getByDisplayValue('48,500')).toBeTruthy();
});

test('a card number comes with its bare digits', () => {
  render(<Owner type="card" maxLength={16} value="" />);
  type('\u200e6037   9911   2233   4455');
  expect(onChangeText).toHaveBeenCalledWith('6037  9911  2233  4455', '6037991122334455');
});

test.each([
  ['card', 16, '6037991122334455', '6037  99711  2233  4455'],
  ['iban', 24, '062960000000100324200001', '0629600000001003242000017'],
  ['phone', 11, '09351112233', '093511172233'],
  ['amount', 19, '123456789012345', '123,4567,789,012,345'],
])('a digit too many pushes out none of a full number: %s', (kind, maxLength, value, typed) => {
  render(<Owner type={kind} keyboardType="numeric" maxLength={maxLength} value={value} />);
  type(typed);
  expect(onChangeText).not.toHaveBeenCalled();
  expect(showRefusal).not.toHaveBeenCalled();
});

test.each([
  ['phone', 11, '', '093511122334'],
  ['card', 16, '6037991122334455', '99000116501464211'],
  [undefined, 10, '', '14155638912'],
])(
  'a pasted number with a digit too many is not cut to another one: %s',
  (kind, maxLength, value, pasted) => {
    render(<Owner type={kind} keyboardType="numeric" maxLength={maxLength} value={value} />);
    type(pasted);
    expect(onChangeText).not.toHaveBeenCalled();
    const text = `You can enter at most ${maxLength} digits here`;
    expect(showRefusal).toHaveBeenCalledWith(expect.anything(), text);
  },
);

test.each([
  ['number', { keyboardType: 'numeric' }, '4839', '4 digits'],
  ['password', { allowSecureCharacters: true }, "o '", '4 characters'],
] as const)('a hidden %s that is too long is refused aloud', (_, kind, short, limit) => {
  render(<Owner {...kind} secureTextEntry maxLength={4} value="" />);
  const { maxLength } = type(short).props as { maxLength?: number };
  // The phone would cut in silence.
  expect(maxLength).toBeUndefined();
  type(`${short}15`);
  expect(onChangeText.mock.calls).toEqual([[short, undefined]]);
  expect(showRefusal).toHaveBeenCalledWith(expect.anything(), `You can enter at most ${limit} here`);
});

/** Types one character after the other where the caret stands, as the phone's keyboard does. */
function typeAtCaret(text: string): string {
  const input = () => screen.getByLabelText('Field');
  const shown = () => input().props.value as string;
  const place = jest.spyOn(caret, 'placeCaret').mockImplementation();
  let at = shown().length;
  for (const character of text) {
    const raw = shown().slice(0, at) + character + shown().slice(at);
    at += 1;
    place.mockClear();
    fireEvent(input(), 'change', { nativeEvent: { text: raw, selection: { start: at, end: at } } });
    fireEvent.changeText(input(), raw);
    at = place.mock.lastCall?.[1] ?? Math.min(at, shown().length);
  }
  return shown();
}

test.each(['+989121234567', '+980912 123 4567', '00989121234567', '989121234567', '۰۹۱۲۱۲۳۴۵۶۷'])(
  '%s, typed, is 09121234567',
  (number) => {
    System.getInstance().mivoServerConfigs.countryCode = '98';
    render(<Owner type="phone" keyboardType="numeric" maxLength={11} value="" />);
    expect(typeAtCaret(number)).toBe('09121234567');
  },
);

test.each([
  ['Delete before a comma', 'amount', '1,234,567', '1234,567', 1, true, '134,567', 1],
  ['Backspace after a comma', 'amount', '1,234,567', '1,234567', 5, false, '123,567', 3],
  ['Delete before a gap', 'card', '6037991122', '6037 9911  22', 4, true, '6037  9112  2', 4],
  ['Backspace after a space between words', undefined, 'Ali Reza', 'AliReza', 3, false, 'AliReza', undefined],
])('%s takes the digit beside it', (_, kind, value, text, at, isAhead, expected, caretThen) => {
  jest.spyOn(caret, 'erasesAhead').mockReturnValue(isAhead);
  const place = jest.spyOn(caret, 'placeCaret').mockReset();
  render(<Owner type={kind} value={value} />);
  const input = screen.getByLabelText('Field');
  fireEvent(input, 'change', { nativeEvent: { text, selection: { start: at, end: at } } });
  fireEvent.changeText(input, text);
  expect(screen.getByLabelText('Field').props.value).toBe(expected);
  expect(place.mock.lastCall?.[1]).toBe(caretThen);
});

test('a code that the phone has read is never cut, nor refused for its length', () => {
  const field = createRef<CustomTextInput>();
  const code = { keyboardType: 'numeric', secureTextEntry: true, maxLength: 4 } as const;
  render(<CustomTextInput ref={field} {...code} value="" onChangeText={onChangeText} />);
  act(() => field.current?.enter('482133'));
  expect(onChangeText).toHaveBeenCalledWith('482133', undefined);
});

test('a refused text stays with the notice that names its character', () => {
  render(<Owner value="Negar" />);
  type('Negar<');
  expect(onChangeText).not.toHaveBeenCalled();
  expect(screen.getByDisplayValue('Negar')).toBeTruthy();
  expect(showRefusal).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('<'));
});

test.each([
  ['a number gets smaller until all of it is in sight', '120-800-4530217-1', false],
  ['words that are typed stay readable', 'Valiasr Street, near the park', true],
])('%s', (_, value, isUsual) => {
  render(<Owner number value={value} />);
  const input = screen.getByLabelText('Field');
  fireEvent(input, 'layout', { nativeEvent: { layout: { width: 80 } } });
  const { fontSize } = StyleSheet.flatten(screen.getByLabelText('Field').props.style);
  expect(fontSize === 14).toBe(isUsual);
});

test('a picker field is pressed, not typed in; a wrong one says why', () => {
  const onPress = jest.fn();
  render(
    <CustomTextInput
      placeholder="Date"
      value="1404"
      editable={false}
      onPress={onPress}
      displayError
      error="Too early"
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Date 1404' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Too early')).toBeTruthy();
});

test('Android still tells the name of a filled field: by its label, or by a hint where there is none', () => {
  render(
    <>
      <CustomTextInput placeholder="Month" value="10" />
      <CustomTextInput aria-label="Deposit number 1" value="120" />
    </>,
  );
  const { accessibilityLabelledBy } = screen.getByDisplayValue('10').props as TextInputProps;
  expect(screen.getByText('Month', { includeHiddenElements: true }).props.id).toBe(accessibilityLabelledBy);
  expect(screen.getByDisplayValue('120').props.accessibilityHint).toBe('Deposit number 1');
});

test.each([
  ['a code that comes by itself takes away the notice that it was missing', '47893', 1],
  ['a field that is emptied keeps the notice that speaks of it', '', 0],
])('%s', (_, next, times) => {
  const forget = jest.spyOn(notices, 'forgetMistake');
  const field = createRef<CustomTextInput>();
  const { rerender } = render(<CustomTextInput ref={field} value=" " />);
  act(() => field.current?.pointOut());
  rerender(<CustomTextInput ref={field} value={next} />);
  expect(forget).toHaveBeenCalledTimes(times);
});

test('a password is hidden until its owner looks at it', () => {
  render(<Owner value="secret" secureTextEntry showSecureCharacter />);
  const input = () => screen.getByLabelText('Field');
  expect(input().props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button'));
  expect(input().props.secureTextEntry).toBe(false);
});
