import { System } from '#/app/System';

/** Whether pictures with letters should show Latin ones, as the texts beside them do. */
export function isInLatin(): boolean {
  const { currentLocale, defaultLocale } = System.getInstance().themeConfig.localeSetting;
  return (currentLocale ?? defaultLocale)?.startsWith('en') ?? false;
}
