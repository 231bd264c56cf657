import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { showPhone, standStill } from '#/testing/showPhone';
import { SinglePicker } from './SinglePicker';

interface City {
  readonly code: number;
  readonly name: string;
}

jest.useFakeTimers();

const CITIES = Array.from({ length: 70 }, (_, code): City => ({ code, name: `City ${code}` }));

test('a long list is loaded from the bank page by page, and searched by the bank', async () => {
  const load = jest.fn(async ({ length, offset, text = '' }: Readonly<Record<string, unknown>>) => {
    const found = CITIES.filter(({ name }) => name.includes(String(text)));
    const start = Number(offset);
    return {
      data: { totalRecordCount: found.length, cities: found.slice(start, start + Number(length)) },
    };
  });
  const field = createRef<SinglePicker<City>>();
  await showPhone(
    <SinglePicker<City>
      ref={field}
      title="City"
      singlePickerNameField="name"
      singlePickerValueField="code"
      getSinglePickerItems={load}
      singlePickerListName="cities"
      searchKey="text"
    />,
  );
  const open = async () => {
    fireEvent.press(screen.getAllByRole('button', { name: /^City/ })[0]!);
    await standStill();
  };
  const reachEnd = async () => {
    fireEvent.press(screen.getByText(i18n.general.more));
    await act(async () => undefined);
  };
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('City'), text);
    await standStill();
  };
  const requests = () => load.mock.calls.splice(0).map(([request]) => request);

  await open();
  await reachEnd();
  await reachEnd();
  expect(requests()).toEqual([
    { length: 10, offset: 0 },
    { length: 50, offset: 10 },
    { length: 50, offset: 60 },
  ]);

  fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
  await search('6');
  expect(requests()).toEqual([]);
  await search('۶۹');
  expect(requests()).toEqual([{ length: 50, offset: 0, text: '69' }]);
  // Rows ignore touches for a moment after they have moved.
  await standStill();
  fireEvent.press(screen.getByText('City 69'));
  await standStill();
  expect(field.current?.getValue()).toEqual({ value: 69, name: 'City 69' });

  await open();
  expect(requests()).toEqual([{ length: 10, offset: 0 }]);
});

test('cancelling a search shows the whole list again, and the keyboard’s search key keeps the results', async () => {
  await showPhone(
    <SinglePicker<City>
      title="City"
      singlePickerNameField="name"
      singlePickerValueField="code"
      singlePickerDefaultList={CITIES.slice(0, 3)}
    />,
  );
  fireEvent.press(screen.getAllByRole('button', { name: /^City/ })[0]!);
  await standStill();
  fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
  const field = screen.getByPlaceholderText('City');
  fireEvent.changeText(field, '2');
  fireEvent(field, 'submitEditing');
  await standStill();
  expect(screen.getAllByText(/^City \d/)).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: i18n.general.cancel }));
  await standStill();
  expect(screen.getAllByText(/^City \d/)).toHaveLength(3);
});
