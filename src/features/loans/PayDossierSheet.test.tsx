import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { publish } from '#/utils/topicBus';
import { PayDossierSheet } from './PayDossierSheet';

const { totalPayDebitAmount } = i18n.creditDossier;
const dossier = { dossierNumber: '7', currency: 'IRR' };

test('all of a debt is offered as soon as it is known, but not nothing', () => {
  const onContinue = jest.fn();
  render(<PayDossierSheet dossier={dossier} onContinue={onContinue} />);
  const tell = (dossierNumber: string, amount: number) =>
    act(() =>
      publish([AppConstants.OBSERVER_TOPICS.CREDIT_DOSSIER_AFTER_DEBIT_UPDATED], {
        ...dossier,
        dossierNumber,
        debit: { amount, currency: 'IRR' },
      }),
    );
  tell('8', 500);
  tell('7', 0);
  expect(screen.queryByText(totalPayDebitAmount)).toBeNull();
  tell('7', 900);
  fireEvent.press(screen.getByText(totalPayDebitAmount));
  fireEvent.press(screen.getByText(i18n.general.continue));
  expect(onContinue).toHaveBeenCalledWith(expect.objectContaining({ amount: '900', isFull: true }));
});
