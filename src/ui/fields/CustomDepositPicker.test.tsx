import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Contact } from '#/models/Contact';
import { logInAs } from '#/testing/logInAs';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { showPhone, standStill } from '#/testing/showPhone';
import { CustomDepositPicker } from './CustomDepositPicker';

jest.useFakeTimers();
logInAs();

const deposits = () => [
  { depositNumber: '120-1', nickname: 'Everyday', type: 'SHORT', balance: '5000', balanceCurrency: 'IRR' },
  { depositNumber: '120-2', nickname: 'House', type: 'LONG', balance: '70' },
  { depositNumber: '131-3', type: 'SHORT' },
];

test('the search covers deposits and contacts, and reopening the sheet lists all of them again', async () => {
  DepositUtils.setDepositCache(deposits());
  const person = { fullName: 'Ali Moradi', title: 'Savings', id: 1 };
  Contact.getInstance().contactList = { DEPOSIT: [{ ...person, type: 'DEPOSIT', value: '204-9' }] };
  const field = createRef<CustomDepositPicker>();
  await showPhone(
    <CustomDepositPicker
      ref={field}
      definitionValues={{ DEPOSIT_TYPE: ['SHORT'], CONTACT_DEPOSIT: ['true'] }}
    />,
  );
  const open = () => {
    fireEvent.press(screen.getByRole('button', { name: 'Deposit' }));
    return standStill();
  };
  const listed = () => screen.queryAllByText(/^\d{3}-\d$/).map(({ props }) => props.children as string);
  const search = (text: string) => {
    fireEvent.press(screen.getByRole('button', { name: i18n.general.search }));
    fireEvent.changeText(screen.getByPlaceholderText('Deposit'), text);
  };

  await open();
  expect(listed()).toEqual(['120-1', '131-3', '204-9']);
  search('۲۰');
  expect(listed()).toEqual(['120-1', '204-9']);
  search('Ali');
  expect(listed()).toEqual(['204-9']);
  // Rows ignore touches for a moment after they have moved.
  await standStill();
  fireEvent.press(screen.getByText('204-9'));
  await standStill();
  expect(listed()).toEqual([]);
  expect(field.current?.getValue().value).toBe('204-9');

  await open();
  expect(listed()).toEqual(['120-1', '131-3', '204-9']);
  // The bank omits the currency of deposits in rials, even if the app's own currency is another one.
  System.getInstance().mivoServerConfigs.currencyCode = 'USD';
  await act(async () =>
    DepositUtils.setDepositCache([{ depositNumber: '131-3', type: 'SHORT', balance: 6000 }]),
  );
  expect(screen.getByText('Balance: 6,000 Rial')).toBeTruthy();
});
