import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PaymentModal } from '#/kit/ui';
import { i18n } from '#/i18n';
import { Services } from '#/network/Services';
import { CommissionInfoScreen } from './CommissionInfoScreen';

test('if the connection was lost when the page opened, “Pay” first loads what a card’s second PIN needs', async () => {
  const description = { serviceId: '7' };
  jest
    .spyOn(Services, 'getDefineCustomerPaymentPreview')
    .mockRejectedValueOnce(new Error('No answer'))
    .mockResolvedValue({ data: description } as never);
  const show = jest.fn();
  i18n.digitalSigning.agreements.commissionInformation.description = '';
  render(<CommissionInfoScreen wish={{} as never} commissionDetails={{ TOTAL: { amount: 1000 } }} />);
  await act(async () => undefined);
  Object.assign(screen.UNSAFE_getByType(PaymentModal).instance as object, { show });
  await act(async () => fireEvent.press(screen.getByText(i18n.paymentScreen.pay)));
  expect(screen.UNSAFE_getByType(PaymentModal).props.otpDetailValue).toBe(description);
  expect(show).toHaveBeenCalledTimes(1);
});
