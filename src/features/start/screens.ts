import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const startScreens = {
  [ScreensName.splash]: () => import('./Splash').then((file) => file.Splash),
  [ScreensName.customerOrNotScreen]: () =>
    import('./CustomerOrNotScreen').then((file) => file.CustomerOrNotScreen),
} satisfies ScreenTable;
