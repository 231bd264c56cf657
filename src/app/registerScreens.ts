import { Navigation, type ScreenLoader } from '#/platform/navigation';
import { overlayScreens } from '#/ui/overlays/overlayScreens';

/** Where each name meets its screen. The code of a screen is fetched when it is first opened. */
const screens: Readonly<Record<string, ScreenLoader>> = { ...overlayScreens };

export function registerScreens(): void {
  for (const [name, load] of Object.entries(screens)) Navigation.register(name, load);
}
