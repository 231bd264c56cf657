import { System } from '#/app/System';
import { PermissionUtils } from '#/utils/permissions/PermissionUtils';
import { getBottomTabs, getCurrentTabIndex } from './bottomTabs';

const { themeConfig, mivoServerConfigs } = System.getInstance();

test.each([
  ['V2', true, false, ['home', 'transfer', 'dashboard', 'cardAndDeposit', 'profile'], 0],
  ['V2', true, true, ['profile', 'cardAndDeposit', 'dashboard', 'transfer', 'home'], 4],
  ['V3', true, false, ['home', 'dashboard', 'cardAndDeposit', 'profile'], 0],
  ['V3', false, true, ['profile', 'home'], 1],
] as const)(
  'tabs of %s, everything allowed: %s, right to left: %s',
  (template, allowed, isRTL, ids, home) => {
    themeConfig.homeScreenTemplate = template;
    themeConfig.localeSetting.isRTL = isRTL;
    jest.spyOn(PermissionUtils, 'menuCanBeDisplayed').mockReturnValue(allowed);
    mivoServerConfigs.dashboardConfigs = {
      showDepositWidget: allowed,
      showLastTransactionWidget: false,
      showLoanWidget: false,
    };
    expect(getBottomTabs().map(({ id }) => id)).toEqual(ids);
    expect(getCurrentTabIndex()).toBe(home);
  },
);
