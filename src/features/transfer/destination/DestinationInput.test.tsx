import { act, fireEvent, screen } from '@testing-library/react-native';
import { Services } from '#/kit/utils';
import type { DestinationOwnerInfo } from '#/network/services/customerServices';
import { showPhone } from '#/testing/showPhone';
import { DestinationInput } from './DestinationInput';

const CLOSED: DestinationOwnerInfo = {
  fullName: 'Maryam Sadeghi',
  paymentStatus: { accountStatus: 'ACCOUNT_IS_CLOSED' },
};

test.each([
  ['is reported while its IBAN is still in the field', '450560849010400009990001', true],
  ['isn’t reported after its IBAN was corrected', '45056084901040000999000', false],
])('a closed account %s', async (_, typedNext, isTold) => {
  let answer: () => void = () => undefined;
  jest
    .spyOn(Services, 'getCustomerInfo')
    .mockImplementation(
      () => new Promise((resolve) => (answer = () => resolve({ data: CLOSED, status: 200, headers: {} }))),
    );
  await showPhone(<DestinationInput destinationType="IBAN" onQrScannerScanned={() => false} />);
  const field = screen.getByLabelText('The destination IBAN');
  fireEvent.changeText(field, '450560849010400009990001');
  fireEvent.changeText(field, typedNext);
  await act(async () => answer());
  await act(async () => undefined);
  expect(screen.queryAllByText(/IBAN is closed/)).toHaveLength(isTold ? 1 : 0);
});
