import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const homeScreens = {
  [ScreensName.home]: () => import('./HomeScreen').then((file) => file.HomeScreen),
  [ScreensName.drawer]: () => import('./DrawerScreen').then((file) => file.DrawerScreen),
  [ScreensName.newHome]: () => import('./HomeScreenNew').then((file) => file.HomeScreenNew),
} satisfies ScreenTable;
