import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { BiometricsUtils } from '#/utils/customer/BiometricsUtils';
import { FingerPrintEnable } from './FingerPrintEnable';

const toggle = () => screen.getByLabelText(/Activation/);

test('if a stored biometric login can’t be deleted, it goes on working and the switch stays on', async () => {
  jest.spyOn(BaseComponent.prototype, 'showError').mockReturnValue();
  jest.spyOn(BiometricsUtils, 'isEligibleLoginWithBiometric').mockResolvedValue(true);
  jest.spyOn(BiometricsUtils, 'resetBiometric').mockRejectedValue(new Error());
  render(<FingerPrintEnable />);
  await act(async () => undefined);
  await act(async () => fireEvent(toggle(), 'valueChange', false));
  expect(BiometricsUtils.resetBiometric).toHaveBeenCalledTimes(1);
  expect(toggle().props.on).toBe(true);
});
