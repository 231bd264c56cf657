import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';
import { SheetHost } from '../sheets/SheetHost';

/** What any screen may lay over itself. */
export const overlayScreens: ScreenTable = {
  [ScreensName.overlays.inAppNotification]: async () =>
    (await import('./InAppNotification')).InAppNotification,
  [ScreensName.overlays.sheet]: () => SheetHost,
  [ScreensName.overlays.alert]: async () => (await import('./Alert')).Alert,
  [ScreensName.overlays.loading]: async () => (await import('./Loading')).Loading,
  [ScreensName.cameraScreen]: async () => (await import('../screen/CameraScreen')).CameraScreen,
};
