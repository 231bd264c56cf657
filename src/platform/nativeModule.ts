import { requireOptionalNativeModule } from 'expo';

interface WithEvents<Events> {
  addListener<Name extends keyof Events>(name: Name, listener: Events[Name]): { remove(): void };
}

/** One of the bank's own native modules, or null in a build that lacks it. */
export const findNativeModule = <Operations extends object, Events = Record<never, never>>(
  name: string,
): (Operations & WithEvents<Events>) | null =>
  requireOptionalNativeModule<Operations & WithEvents<Events>>(name);
