import { System } from '#/app/System';
import { Constants } from '#/theme/Constants';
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

test('the labels of five tabs get smaller together on a narrow phone, so that they never touch', () => {
  themeConfig.homeScreenTemplate = 'V2';
  themeConfig.localeSetting.isRTL = false;
  jest.spyOn(PermissionUtils, 'menuCanBeDisplayed').mockReturnValue(true);
  mivoServerConfigs.dashboardConfigs = { showLoanWidget: true } as never;
  const sizesAt = (width: number) => {
    jest.replaceProperty(Constants, 'screenWidth', width);
    return [...new Set(getBottomTabs().map(({ options }) => options?.bottomTab?.fontSize))];
  };
  expect(sizesAt(390)).toEqual([11]);
  expect(sizesAt(320)).toEqual([10]);
});
