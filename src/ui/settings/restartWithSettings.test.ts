import { i18n } from '#/i18n';
import { restartApp } from '#/platform/appLife';
import { storage } from '#/platform/storage';
import { showError } from '../overlays/notices';
import { restartWithSettings } from './restartWithSettings';

jest.mock('#/platform/appLife', () => ({ restartApp: jest.fn(), exitApp: jest.fn() }));
jest.mock('../overlays/notices', () => ({ showError: jest.fn() }));

test('a full phone ends no session for a choice that it can’t keep, and turns no page round', async () => {
  const turn = jest.fn(() => Promise.resolve());
  jest.spyOn(storage, 'setMany').mockRejectedValueOnce(new Error('full'));
  await restartWithSettings([['display', 'dark']], turn, true);
  expect(showError).toHaveBeenCalledWith(i18n.settingMenus.notSaved);
  expect(turn).not.toHaveBeenCalled();
  expect(restartApp).not.toHaveBeenCalled();

  await restartWithSettings([['display', 'dark']], turn, true);
  expect(turn).toHaveBeenCalled();
  expect(restartApp).toHaveBeenCalled();
});
