import { Navigation, type ScreenLoader } from '#/platform/navigation';

/** Where each name meets its screen. The code of a screen is fetched when it is first opened. */
const screens: Readonly<Record<string, ScreenLoader>> = {};

export function registerScreens(): void {
  for (const [name, load] of Object.entries(screens)) Navigation.register(name, load);
}
