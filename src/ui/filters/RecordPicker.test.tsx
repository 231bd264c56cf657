import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { showPhone, standStill } from '#/testing/showPhone';
import { type NamedRecord, RecordPicker } from './RecordPicker';

jest.useFakeTimers();

test('the list isn’t shown as empty while it is loading, and is requested again if it has no records', async () => {
  const answers: { resolve: (records: readonly NamedRecord[]) => void; reject: (error: Error) => void }[] =
    [];
  const load = () =>
    new Promise<readonly NamedRecord[]>((resolve, reject) => void answers.push({ resolve, reject }));
  const choose = jest.fn();
  await showPhone(<RecordPicker title="Bank" load={load} onChoose={choose} />);
  fireEvent.press(screen.getAllByRole('button', { name: 'Bank' })[0]!);
  await standStill();
  expect(screen.queryByText(i18n.messages.noItemToShow)).toBeNull();

  await act(async () => answers[0]?.reject(new Error('no line')));
  fireEvent.press(screen.getByText(i18n.general.tryAgain));
  await act(async () => answers[1]?.resolve([]));
  fireEvent.press(screen.getByText(i18n.general.tryAgain));
  await act(async () => answers[2]?.resolve([{ id: 7, name: 'Bank of the North' }]));
  fireEvent.press(screen.getByText('Bank of the North'));
  await standStill();
  expect(choose).toHaveBeenCalledWith({ id: 7, name: 'Bank of the North' });
  expect(answers).toHaveLength(3);
});
