import { System } from '#/app/System';
import { Services } from '#/network/Services';
import { storage } from '#/platform/storage';
import { UserHelpUtils } from './UserHelpUtils';
import { WidgetUtils } from './WidgetUtils';

test('help is shown once automatically, and whenever the customer asks for it', async () => {
  const scope = { showAlert: jest.fn() };
  const help = { message: 'Drag the cards.', key: 'HELP_SORT_CARDS_AND_DEPOSITS', scope };
  await UserHelpUtils.showHelpInAlert({ ...help, forceShow: true });
  expect(await storage.get(help.key)).toBeNull();
  await UserHelpUtils.showHelpInAlert(help);
  await UserHelpUtils.showHelpInAlert(help);
  expect(scope.showAlert).toHaveBeenCalledTimes(2);
});

test('the bank is asked for widgets only if the customer has both permissions for them', async () => {
  const ask = jest.spyOn(Services, 'getWidgetList');
  System.getInstance().mivoServerConfigs.customersPermissions = ['getUserWidgetList'];
  await expect(WidgetUtils.getUserWidget()).rejects.toMatchObject({ body: '' });
  expect(ask).not.toHaveBeenCalled();
});
