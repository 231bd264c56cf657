import { Platform } from 'react-native';
import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { Constants } from '#/theme/Constants';

/** Runs a step for each element, one after the other. */
export async function asyncForEach<T>(
  list: readonly T[],
  step: (element: T, index: number, list: readonly T[]) => Promise<unknown>,
): Promise<void> {
  for (let index = 0; index < list.length; index++) await step(list[index] as T, index, list);
}

const displaySize = () => System.getInstance().themeConfig.displaySize;

export const GeneralUtils = {
  appIsMobileBank: (): boolean => buildConfig.APP_TYPE === 'mobileBank',
  appIsOtp: (): boolean => buildConfig.APP_TYPE === 'otp',

  /** The screen in front, through which code that is no screen shows messages and navigates. */
  getCurrentScreen: () => System.getInstance().screenScope,

  isRtl: (): boolean => String(System.getInstance().themeConfig.localeSetting?.isRTL) === 'true',

  getUpdateInfo: () => System.getInstance().updateInfo,

  getSafeAreaHeight: (side = 'top'): number =>
    (side === 'top' ? displaySize()?.topAreaHeight : displaySize()?.bottomAreaHeight) ?? 0,

  getContainerHeight: (): number =>
    Constants.screenHeight -
    Constants.topBarHeight -
    GeneralUtils.getSafeAreaHeight('top') -
    GeneralUtils.getSafeAreaHeight('bottom'),

  /** Phones without a notch report no top area on iOS, yet their status bar needs its place. */
  getTopBarMargin: (): number =>
    Platform.OS !== 'ios' || GeneralUtils.getSafeAreaHeight('top') > 0
      ? 0
      : Constants.iosNoNotchTopBarMarginTop,
} as const;
