import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { Contact } from '#/models/Contact';
import type { LoanRecord } from '#/models/LoanRecord';
import { Services } from '#/network/Services';
import { logInAs } from '#/testing/logInAs';
import { showPhone, standStill } from '#/testing/showPhone';
import { CustomLoanPicker } from './CustomLoanPicker';
import { filterLoans, type LoanDefinition } from './filterLoans';

jest.useFakeTimers();
logInAs();

const loan = (loanNumber: string, rest: Partial<LoanRecord> = {}): LoanRecord => ({
  loanNumber,
  type: 'JOALE',
  status: 'ACTIVE',
  currency: 'IRR',
  payable: true,
  branch: { code: '120' },
  ...rest,
});
const LOANS = [
  loan('usual'),
  loan('paid', { payable: false, status: 'FREE' }),
  loan('dollars', { currency: 'USD' }),
  loan('nowhere', { branch: undefined, type: 'MORABE' }),
];

test.each<[LoanDefinition | undefined, string]>([
  [undefined, 'usual paid dollars nowhere'],
  [{ PAID_LOAN: true }, 'usual dollars nowhere'],
  [{ PAID_LOAN: ['true'] }, 'usual dollars nowhere'],
  [{ PAID_LOAN: 'false' }, 'paid'],
  [{ LOAN_TYPE: ['MORABE', 'SALAF'] }, 'nowhere'],
  [{ LOAN_STATUS: 'ACTIVE' }, 'usual dollars nowhere'],
  [{ LOAN_CURRENCY: '', CURRENCY: ['USD'] }, 'dollars'],
  [{ LOAN_CURRENCY: [], CURRENCY: ['USD'] }, 'usual paid dollars nowhere'],
  [{ LOAN_BRANCH_CODE: ['120'] }, 'usual paid dollars'],
])('the filter %j offers these loans: %s', (definition, expected) => {
  expect(filterLoans(LOANS, definition).map(({ loanNumber }) => loanNumber)).toEqual(expected.split(' '));
});

test('a very long list of loans renders only the visible rows, and the search finds any loan', async () => {
  const contracts = Array.from({ length: 32_800 }, (_, index) =>
    loan(`317.630.${index}.1`, { amount: 1_250_000 }),
  );
  Contact.getInstance().contactList = {
    LOAN: [{ id: 1, fullName: 'Ali', type: 'LOAN', value: '204.615.3300871.1' }],
  };
  let answer: (response: object) => void = () => undefined;
  jest.spyOn(Services, 'loanList').mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  const onChange = jest.fn();
  const field = createRef<CustomLoanPicker>();
  await showPhone(
    <CustomLoanPicker definitionValues={{ CONTACT_LOAN: true }} onChange={onChange} ref={field} />,
  );
  fireEvent.press(screen.getByRole('button', { name: i18n.bpms.loan }));
  await standStill();
  expect(screen.getByText('204.615.3300871.1')).toBeTruthy();
  // The loans arrive while the sheet is open.
  await act(async () => answer({ data: { contracts } }));
  expect(screen.getAllByText(/^317/).length).toBeLessThan(60);

  fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
  fireEvent.changeText(screen.getByPlaceholderText(i18n.bpms.loan), '۳۲۷۹۹');
  expect(screen.queryByText(i18n.bpms.fromContacts)).toBeNull();
  expect(screen.getByText('1,250,000 Rial')).toBeTruthy();
  // Rows ignore touches for a moment after they have moved.
  await standStill();
  fireEvent.press(screen.getByText('317.630.32799.1'));
  await standStill();
  expect(onChange.mock.calls).toEqual([['317.630.32799.1']]);
  expect(field.current?.getValue()).toMatchObject({
    value: '317.630.32799.1',
    loanObject: contracts[32_799],
  });
});

test('when loading loans fails, an error is shown instead of an empty list, and reopening loads them again', async () => {
  const { bpms, exceptions, general } = i18n;
  const list = jest.spyOn(Services, 'loanList').mockRejectedValueOnce(new Error('silent'));
  await showPhone(<CustomLoanPicker />);
  const open = () => fireEvent.press(screen.getByRole('button', { name: bpms.loan }));
  list.mockRejectedValueOnce(new Error('silent'));
  open();
  await standStill();
  screen.getByText(exceptions.general_unknown);
  fireEvent.press(screen.getByRole('button', { name: general.close }));
  await standStill();
  list.mockResolvedValueOnce({ data: { contracts: LOANS } } as never);
  open();
  await standStill();
  screen.getByText('dollars');
});

test('a copied number loses its blanks, and `onChange` is called once', async () => {
  jest.spyOn(Services, 'loanList').mockResolvedValue({ data: { contracts: [] } } as never);
  const onChange = jest.fn();
  await showPhone(<CustomLoanPicker onChange={onChange} />);
  const [field] = screen.getAllByLabelText(i18n.bpms.loan);
  fireEvent.changeText(field!, ' ۱۲۰.۶۱۵.۴۵۳۰۲۱۷.۱\u00a0');
  fireEvent.changeText(field!, '120.615.4530217.1 ');
  expect(onChange.mock.calls).toEqual([['120.615.4530217.1']]);
});
