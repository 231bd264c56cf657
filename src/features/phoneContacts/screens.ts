import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const phoneContactScreens: ScreenTable = {
  [ScreensName.phoneContactList]: () => import('./PhoneContactList').then((file) => file.PhoneContactList),
};
