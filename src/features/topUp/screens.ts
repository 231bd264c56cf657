import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const topUpScreens = {
  [ScreensName.topUp]: () => import('./InputScreen').then((file) => file.InputScreen),
} satisfies ScreenTable;
