import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '#/i18n';
import { Apis } from '#/network/Apis';
import { ServiceGroup } from './ServiceGroup';

test('a form with empty fields is sent too, since only the bank knows which fields are required', async () => {
  const preview = jest.spyOn(Apis.paymentServices, 'preview').mockReturnValue(new Promise(() => undefined));
  const inputParameters = [
    { id: '1', title: 'Code', foreignTitle: 'Code' },
    { id: '2', title: 'Gift', foreignTitle: 'Gift', isAmount: true },
  ];
  render(<ServiceGroup item={{ id: '7', inputParameters }} />);
  fireEvent.changeText(screen.getByLabelText('Code'), '1234');
  await act(async () => fireEvent.press(screen.getByLabelText(i18n.general.confirm)));
  expect(preview).toHaveBeenCalledWith({
    paymentServiceId: '7',
    inputParameters: { 1: '1234', 2: '' },
  });
});
