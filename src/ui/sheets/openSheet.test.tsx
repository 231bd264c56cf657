import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { AccessibilityInfo, Keyboard, Text, TextInput } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { pressBack } from '#/platform/navigation/backButton';
import { closeModal } from '#/utils/events/sheetEvents';
import { showPhone } from '#/testing/showPhone';
import { openSheet, type SheetProps } from './openSheet';
import { Sheet } from './Sheet';

interface NameProps extends SheetProps<string> {
  readonly suggestion: string;
  readonly hint?: string;
  readonly title?: string;
}

function NameSheet({ sheet, suggestion, hint, title = 'Name' }: NameProps): ReactNode {
  const [name, setName] = useState(suggestion);
  return (
    <Sheet
      sheet={sheet}
      title={title}
      onSearch={() => undefined}
      buttons={<Text onPress={() => sheet.close(name)}>{`Save ${name}`}</Text>}
    >
      <TextInput accessibilityLabel="field" value={name} onChangeText={setName} />
      <Text>{hint}</Text>
    </Sheet>
  );
}

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function open(suggestion = 'Rose') {
  const sheet = await act(async () => openSheet(NameSheet, { suggestion }));
  await wait(300);
  const gone = jest.fn();
  void sheet.gone.then(gone);
  return { sheet, gone };
}

beforeEach(async () => {
  jest.useFakeTimers();
  await showPhone();
});

afterEach(async () => {
  await wait(1000);
  expect([System.getInstance().appModal, System.getInstance().overlayCount]).toEqual([0, 0]);
  jest.useRealTimers();
});

test('a sheet keeps its own state, takes new properties from its opener, and answers as soon as it closes', async () => {
  const { sheet, gone } = await open();
  expect(screen.getByLabelText('Name')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('field'), 'Lily');
  await act(async () => sheet.update({ hint: 'Your flower' }));
  expect(screen.getByText('Your flower')).toBeTruthy();

  fireEvent.press(screen.getByText('Save Lily'));
  await expect(sheet.answer).resolves.toBe('Lily');
  expect([sheet.isOpen, gone.mock.calls.length]).toEqual([false, 0]);
  await wait(600);
  expect([gone.mock.calls.length, screen.queryByText('Save Lily')]).toEqual([1, null]);
});

test.each<[string, () => unknown]>([
  ['the back button', pressBack],
  ['a tap beside it', () => fireEvent.press(screen.getByRole('button', { name: i18n.general.close }))],
  ['an expired session', () => closeModal()],
])('%s closes a sheet without an answer', async (_, close) => {
  const { sheet, gone } = await open();
  const hideKeyboard = jest.spyOn(Keyboard, 'dismiss').mockClear();
  await act(async () => void close());
  await expect(sheet.answer).resolves.toBeUndefined();
  expect([sheet.isOpen, hideKeyboard.mock.calls.length]).toEqual([false, 1]);
  await wait(600);
  expect(gone).toHaveBeenCalled();
  // By now the keyboard may be open for another field, so it must not be hidden again.
  expect(hideKeyboard).toHaveBeenCalledTimes(1);
});

test('screen readers are led to each new title of a sheet, and the second of two quick back presses doesn’t reach the page', async () => {
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const { sheet } = await open();
  const [title] = lead.mock.lastCall ?? [];
  expect((title as unknown as { props: object }).props).toHaveProperty('children', 'Name');
  lead.mockClear();
  await act(async () => sheet.update({ hint: 'The same step' }));
  expect(lead).not.toHaveBeenCalled();
  await act(async () => sheet.update({ title: 'Confirmation' }));
  expect(lead).toHaveBeenCalledTimes(1);
  const presses: boolean[] = [];
  for (const time of [0, 100, 300, 200]) {
    await wait(time);
    await act(async () => void presses.push(pressBack()));
  }
  expect(presses).toEqual([true, true, true, false]);
});

test('the back button closes a sheet’s search before the sheet', async () => {
  const { sheet } = await open();
  fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
  await act(async () => void pressBack());
  expect(sheet.isOpen).toBe(true);
  await act(async () => void pressBack());
  expect(sheet.isOpen).toBe(false);
});

test('a sheet that is closed before it has appeared goes away by itself', async () => {
  const sheet = await act(async () => openSheet(NameSheet, { suggestion: '' }));
  act(() => sheet.close('early'));
  await expect(sheet.answer).resolves.toBe('early');
  await wait(1000);
  expect(screen.queryByText('Save ')).toBeNull();
});
