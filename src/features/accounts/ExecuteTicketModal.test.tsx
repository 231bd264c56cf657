import { act, fireEvent, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { openSheet } from '#/kit/ui';
import { OtpUtils } from '#/kit/utils';
import { Services } from '#/network/Services';
import { ConstraintsInput } from '#/security/ConstraintsInput';
import { showPhone } from '#/testing/showPhone';
import { ExecuteTicketModal } from './ExecuteTicketModal';

jest
  .spyOn(Services, 'generateCheckedTicket')
  .mockResolvedValue({ data: {}, status: 200, headers: {} } as never);
jest.spyOn(ConstraintsInput.prototype, 'isTicketGenerated').mockReturnValue(true);
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeAll(() => jest.useFakeTimers());

test.each([
  ['used up when the operation succeeds', true],
  ['still valid when the bank has refused', false],
])('a code from the phone’s generator of one-time passwords is %s', async (_, isDone) => {
  const noteUse = jest.spyOn(OtpUtils, 'setOtpUsageTime').mockReset().mockResolvedValue();
  await showPhone();
  const ask = () =>
    openSheet(ExecuteTicketModal, {
      ticketRequestData: { serviceInfo: { type: 'CARD_SECOND_PIN_STATE', source: { type: 'CARD' } } },
      onSubmit: async () => void (isDone && sheet.dismiss()),
    });
  const sheet = await act(async () => ask());
  await wait();
  fireEvent.changeText(screen.getByLabelText(i18n.paymentScreen.constraints.ticket), '1234');
  fireEvent.press(screen.getByText(i18n.general.done));
  await wait();
  expect(noteUse).toHaveBeenCalledTimes(Number(isDone));
  act(() => sheet.dismiss());
  await wait();
});
