import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import type { DepositRecord } from '#/models/DepositRecord';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { DepositPicker } from './DepositPicker';

const deposit = (depositNumber: string): DepositRecord => ({ depositNumber, status: 'OPEN' });
const load = (...numbers: string[]) => act(() => DepositUtils.setDepositCache(numbers.map(deposit)));

test('`getValue` tells apart: list not loaded, nothing chosen yet, chosen deposit gone, and choice cleared', () => {
  jest.spyOn(AccountUtils, 'loadMissing').mockResolvedValue();
  const picker = createRef<DepositPicker>();
  const hear = jest.fn();
  render(<DepositPicker ref={picker} defaultValue="2" onSelectItem={hear} />);
  expect(picker.current?.getValue()).toEqual({ missing: 'notLoaded' });

  load('1', '2', '3');
  expect(picker.current?.getValue()).toEqual({ value: '2' });
  expect(hear).toHaveBeenLastCalledWith(expect.objectContaining({ depositNumber: '2' }));
  load('3', '2');
  expect(picker.current?.getValue()).toEqual({ value: '2' });
  expect(hear).toHaveBeenCalledTimes(1);

  // The chosen deposit is gone. The one that takes its place in the list must not be chosen instead.
  load('3', '1');
  expect(picker.current?.getValue()).toEqual({ missing: 'notChosen' });
  expect(hear).toHaveBeenLastCalledWith(undefined);

  act(() => picker.current?.clear());
  expect(picker.current?.getValue()).toEqual({ missing: 'erased' });
  load('2');
  expect(picker.current?.getValue()).toEqual({ missing: 'erased' });
});
