import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { kartabl, signableKartabl } = ScreensName;

export const kartablScreens: ScreenTable = {
  [kartabl.list]: async () => (await import('./requests/KartablListScreen')).KartablListScreen,
  [kartabl.filter]: async () => (await import('./requests/KartablListFilterScreen')).KartablListFilterScreen,
  [kartabl.detail]: async () => (await import('./requests/KartablDetailScreen')).KartablDetailScreen,
  [signableKartabl.list]: async () =>
    (await import('./documents/SignableKartablListScreen')).SignableKartablListScreen,
  [signableKartabl.filter]: async () =>
    (await import('./documents/SignableKartablListFilterScreen')).SignableKartablListFilterScreen,
  [signableKartabl.detail]: async () =>
    (await import('./documents/SignableKartablDetailScreen')).SignableKartablDetailScreen,
};
