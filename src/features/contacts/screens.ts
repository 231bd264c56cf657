import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { list, add, info } = ScreensName.contact;

export const contactScreens: ScreenTable = {
  [list]: async () => (await import('./ContactListScreen')).ContactListScreen,
  [add]: async () => (await import('./AddContactScreen')).AddContactScreen,
  [info]: async () => (await import('./InfoScreen')).InfoScreen,
};
