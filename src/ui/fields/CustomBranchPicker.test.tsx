import { fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { showPhone, standStill } from '#/testing/showPhone';
import { CustomBranchPicker, type CustomBranchPickerProps } from './CustomBranchPicker';

// Lists render their later rows after a delay.
jest.useFakeTimers();

const branchList = jest.spyOn(Services, 'branchList');

const ALL = Array.from({ length: 25 }, (_, index) => ({
  code: String(101 + index),
  name: index === 20 ? 'شعبه وليعصر' : `Branch ${index + 1}`,
}));

beforeEach(() => {
  branchList.mockReset().mockImplementation((params) => {
    const { offset, length } = params as { offset: number; length: number };
    const data = { branches: ALL.slice(offset, offset + length), totalRecordCount: ALL.length };
    return Promise.resolve({ data, status: 200, headers: {} }) as never;
  });
});

async function open(props: CustomBranchPickerProps = {}) {
  const field = createRef<CustomBranchPicker>();
  await showPhone(<CustomBranchPicker key={JSON.stringify(props)} ref={field} {...props} />);
  fireEvent.press(screen.getAllByRole('button', { name: 'Branch' })[0]!);
  await standStill();
  return field;
}

test.each<[CustomBranchPickerProps, object]>([
  [{}, {}],
  [{ showVisitableBranches: true }, { showVisitableBranches: true }],
  [
    {
      definitionValues: {
        VISITABLE_BRANCH: ['TRUE'],
        INAUGURATED_BRANCH: ['no'],
        CURRENCY: ['EUR', 'USD'],
        DEPOSIT_TYPE: [],
      },
    },
    { showVisitableBranches: true, isForInauguration: false, currency: 'EUR' },
  ],
])('asks the bank for the branches that the form’s definition allows: %j', async (props, filters) => {
  await open(props);
  expect(branchList.mock.lastCall?.[0]).toEqual({ length: 10, offset: 0, ...filters });
});

test('the search finds branches beyond the first page, by code or by any spelling of the name', async () => {
  const field = await open();
  fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Branch'), text);
    await standStill();
  };
  await search('ولیعصر ');
  expect(branchList.mock.lastCall?.[0]).toMatchObject({ offset: 10 });
  expect(screen.getAllByText(/Branch Code/)).toHaveLength(1);
  await search('121');
  fireEvent.press(screen.getByText(/121/));
  await standStill();
  expect(field.current?.getValue()).toMatchObject({ value: '121', branchCode: '121' });
});
