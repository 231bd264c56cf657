import { act, render, screen } from '@testing-library/react-native';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { OtpItem } from './OtpItem';

jest.mock('#/platform/secureStore');

const SEED = '3132333435363738393031323334353637383930';
const PERIOD = 30_000;

/** Checks that the code on the screen is the one that is valid now. */
async function checkCode(): Promise<void> {
  const code = await OtpUtils.getNewOtp('CARD_SECOND_PASSWORD');
  expect(screen.getByText(/\d/)).toHaveTextContent(`\u200e${code.slice(0, 3)} ${code.slice(3)}`);
}

test('the code on screen is always the one that is valid now, also after the phone’s clock has been corrected', async () => {
  jest.useFakeTimers({ now: 1_800_000_019_600, doNotFake: ['nextTick', 'setImmediate'] });
  await OtpUtils.addNewOtp('1', 'CARD_SECOND_PASSWORD', undefined, 6, PERIOD, SEED);
  render(<OtpItem briefMode otpType="CARD_SECOND_PASSWORD" otpGenerationPeriod={PERIOD} />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  await checkCode();
  await act(() => jest.advanceTimersByTimeAsync(10_400));
  await checkCode();
  for (const minutes of [-7, 90]) {
    jest.setSystemTime(Date.now() + minutes * 60_000);
    await act(() => jest.advanceTimersByTimeAsync(1000));
    await checkCode();
  }
  jest.useRealTimers();
});
