import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const bpmsScreens = {
  [ScreensName.bpms]: () => import('./BpmsScreen').then((file) => file.BpmsScreen),
  [ScreensName.inboxScreen]: () => import('./InboxScreen').then((file) => file.InboxScreen),
} satisfies ScreenTable;
