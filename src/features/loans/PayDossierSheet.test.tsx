import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import { showPhone, standStill } from '#/testing/showPhone';
import { openSheet } from '#/ui/sheets/openSheet';
import { publish } from '#/utils/events/topicBus';
import { PayDossierSheet } from './PayDossierSheet';

const { partialPayDebitAmount, totalPayDebitAmount } = i18n.creditDossier;
const dossier = { dossierNumber: '7', currency: 'IRR' };

jest.useFakeTimers();

test('the whole debt can be chosen once it is known and not zero; the sheet stays open until the payment can start', async () => {
  await showPhone();
  const prepare = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const sheet = await act(async () => openSheet(PayDossierSheet, { dossier, prepare }));
  await standStill();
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
  const goOn = () => act(async () => fireEvent.press(screen.getByText(i18n.general.continue)));
  await goOn();
  expect(sheet.isOpen).toBe(true);
  await goOn();
  await expect(sheet.answer).resolves.toMatchObject({ amount: '900', isFull: true });
});

test('pressing “Partial pay” again keeps the typed amount', async () => {
  await showPhone();
  const owing = { ...dossier, debit: { amount: 900, currency: 'IRR' } };
  const sheet = await act(async () =>
    openSheet(PayDossierSheet, { dossier: owing, prepare: async () => true }),
  );
  await standStill();
  fireEvent.changeText(screen.getByLabelText(i18n.creditDossier.amount), '500');
  fireEvent.press(screen.getByText(partialPayDebitAmount));
  await act(async () => fireEvent.press(screen.getByText(i18n.general.continue)));
  await expect(sheet.answer).resolves.toMatchObject({ amount: '500', isFull: false });
});
