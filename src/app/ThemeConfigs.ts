import { buildConfig } from '#/platform/buildConfig';
import { storage } from '#/platform/storage';
import { AppConstants } from './AppConstants';

type Choices = Readonly<Record<string, string>>;

const AppTheme = { BASIC: 'BASIC', PRO: 'PRO' } as const;
export const LoginScreenTemplates = { V1: 'V1', V2: 'V2', V3: 'V3' } as const;
export const HomeScreenTemplates = LoginScreenTemplates;
export const MenuIconVersions = LoginScreenTemplates;
export const DisplaySetting = { LIGHT: 'LIGHT', DARK: 'DARK' } as const;

type AppTheme = keyof typeof AppTheme;
export type LoginScreenTemplates = keyof typeof LoginScreenTemplates;
export type HomeScreenTemplates = keyof typeof HomeScreenTemplates;
export type MenuIconVersions = keyof typeof MenuIconVersions;
export type DisplaySetting = keyof typeof DisplaySetting;

interface LocaleSetting {
  readonly defaultLocale: string;
  readonly defaultCalendarType: string;
  currentLocale: string | null;
  currentCalendarType: string | null;
  isRTL: boolean;
}

const choose = <T extends Choices>(choices: T, value?: string): T[keyof T] | undefined =>
  Object.values(choices).find((choice): choice is T[keyof T] => choice === value);

const buildLocale = (): LocaleSetting => ({
  defaultLocale: buildConfig.DEFAULT_LANGUAGE ?? '',
  defaultCalendarType: buildConfig.DEFAULT_CALENDAR ?? '',
  currentLocale: null,
  currentCalendarType: null,
  isRTL: buildConfig.DEFAULT_IS_RTL === 'true',
});

const unmeasured = () => ({ bottomAreaHeight: 0, bottomTabsHeight: 0, topAreaHeight: 0 });

/** The build's theme and layout, the display setting and the language. */
export class ThemeConfigs {
  private static instance?: ThemeConfigs;

  appTheme?: AppTheme;
  loginScreenTemplate?: LoginScreenTemplates;
  homeScreenTemplate?: HomeScreenTemplates;
  menuIconVersion?: MenuIconVersions;
  displaySetting?: DisplaySetting;
  displaySize = unmeasured();
  localeSetting = buildLocale();
  currentTabId?: string;

  static getInstance(): ThemeConfigs {
    return (ThemeConfigs.instance ??= new ThemeConfigs());
  }

  static isPro(): boolean {
    return ThemeConfigs.getInstance().appTheme === AppTheme.PRO;
  }

  async init(): Promise<void> {
    this.appTheme = choose(AppTheme, buildConfig.APP_THEME);
    this.loginScreenTemplate = choose(LoginScreenTemplates, buildConfig.LOGIN_TEMPLATE);
    this.homeScreenTemplate = choose(HomeScreenTemplates, buildConfig.HOME_TEMPLATE);
    this.menuIconVersion = choose(MenuIconVersions, buildConfig.MENU_ICONS_VERSION);
    this.displaySize = unmeasured();
    this.localeSetting = buildLocale();
    this.currentTabId = undefined;
    this.displaySetting = await storedDisplay();
  }
}

/** The stored display setting. If it can't be read, the app starts in the light display. */
async function storedDisplay(): Promise<DisplaySetting> {
  const stored = await storage.get(AppConstants.ASYNC_STORAGE_KEYS.DISPLAY_SETTING).catch(() => null);
  return choose(DisplaySetting, stored ?? undefined) ?? DisplaySetting.LIGHT;
}
