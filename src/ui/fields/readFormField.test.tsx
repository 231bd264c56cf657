import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { CustomDepositPicker } from './CustomDepositPicker';
import { CustomEnumMultiSelect } from './CustomEnumMultiSelect';
import { CustomEnumSingleSelect } from './CustomEnumSingleSelect';
import { type FormField } from './FormField';
import { createFormEntry, type FormEntry, readFormField } from './readFormField';

const required = createRef<CustomDepositPicker>();
const optional = createRef<CustomDepositPicker>();
const untouched = createRef<CustomDepositPicker>();
const cities = createRef<CustomEnumMultiSelect>();
const branch = createRef<CustomEnumSingleSelect>();

const DIGITS = '^[0-9]{10}$';
const { exceptions } = i18n.bpms;

/** Does what a form does when the customer confirms it: reads all fields and returns nothing if any is wrong. */
function confirm(): readonly FormEntry[] | undefined {
  const entries: FormEntry[] = [];
  let isWrong = false;
  act(() => {
    for (const { current } of [required, optional, untouched, cities, branch]) {
      const field = current as FormField;
      const answer = readFormField(field, field.getValue().required);
      if (answer === 'wrong') isWrong = true;
      else if (answer) entries.push(createFormEntry(field, answer));
    }
  });
  return isWrong ? undefined : entries;
}

test('a form is sent only when no required field is empty and no field is wrong', () => {
  render(
    <>
      <CustomDepositPicker ref={required} id="payer" placeholder="Payer" required />
      <CustomDepositPicker ref={optional} id="payee" placeholder="Payee" validationPattern={DIGITS} />
      <CustomDepositPicker ref={untouched} id="spare" placeholder="Spare" validationPattern={DIGITS} />
      <CustomEnumMultiSelect
        ref={cities}
        id="cities"
        definitionValues={[
          { name: 7, value: 'Tehran', active: true },
          { name: 8, value: 'Shiraz' },
          { name: 9, value: 'Tabriz', active: true },
        ]}
      />
      <CustomEnumSingleSelect
        ref={branch}
        id="branch"
        definitionValues={[{ name: 12, value: 'Vanak' }]}
        defaultValue="12"
      />
    </>,
  );
  const type = (label: string, text: string) =>
    fireEvent.changeText(screen.getAllByLabelText(label)[0]!, text);
  type('Payee', '123');
  expect(confirm()).toBeUndefined();
  expect(screen.getAllByText(exceptions.required)).toHaveLength(1);
  expect(screen.getAllByText(exceptions.validationPattern)).toHaveLength(1);
  expect(confirm()).toBeUndefined();

  type('Payer', '۱۲۰-800-4530217-1');
  type('Payee', '1234567890');
  expect(confirm()).toEqual([
    { id: 'payer', type: 'input', value: ['120-800-4530217-1'] },
    { id: 'payee', type: 'input', value: ['1234567890'] },
    { id: 'cities', type: 'input', value: ['7', '9'] },
    { id: 'branch', type: 'input', value: ['12'] },
  ]);
  expect(screen.queryByText(exceptions.validationPattern)).toBeNull();
});

test('an invalid regular expression in a form’s definition is ignored', () => {
  render(<CustomDepositPicker ref={optional} defaultValue="12" validationPattern="([" />);
  expect(optional.current?.getValue().value).toBe('12');
});
