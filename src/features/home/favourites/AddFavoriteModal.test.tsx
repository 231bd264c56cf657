import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ServerText } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { openSheet } from '#/kit/ui';
import { showPhone, standStill } from '#/testing/showPhone';
import { AddFavoriteModal } from './AddFavoriteModal';

jest.useFakeTimers();

const { favorite, general } = i18n;

test.each<[string, ServerText, emptied: string, saved: ServerText]>([
  [
    'in two languages changes only the current one',
    { fa_ir: 'شبا', en_us: 'IBAN' },
    '',
    { fa_ir: 'شبا', en_us: 'Mine' },
  ],
  ['without a text in the current language adds one', { fa_ir: 'شبا' }, '', { fa_ir: 'شبا', en_us: 'Mine' }],
  ['that is one text for all languages replaces it', 'IBAN', 'IBAN', 'Mine'],
])('editing a favourite’s title %s', async (_, title, emptied, saved) => {
  System.getInstance().themeConfig.localeSetting.currentLocale = 'en_us';
  await showPhone();
  const { answer } = await act(async () => openSheet(AddFavoriteModal, { item: { name: 'iban', title } }));
  await standStill();
  const field = () => screen.getByLabelText(favorite.title);
  const confirm = async () => {
    fireEvent.press(screen.getByRole('button', { name: general.confirm }));
    await standStill();
  };

  fireEvent.changeText(field(), '');
  expect(field().props.value).toBe(emptied);
  if (!emptied) {
    await confirm();
    screen.getByText(favorite.errorFavoriteTitle);
  }
  fireEvent.changeText(field(), 'Mine');
  await confirm();
  expect(await answer).toMatchObject({ title: saved });
});
