import { Platform } from 'react-native';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';
import { CardModel } from '#/models/CardModel';
import { DepositModel } from '#/models/DepositModel';
import { buildConfig } from '#/platform/buildConfig';
import { secureStore } from '#/platform/secureStore';
import { storage } from '#/platform/storage';
import { Constants } from '#/theme/Constants';

/** Runs a step for each element, one after the other. */
export async function asyncForEach<T>(
  list: readonly T[],
  step: (element: T, index: number, list: readonly T[]) => Promise<unknown>,
): Promise<void> {
  for (let index = 0; index < list.length; index++) await step(list[index] as T, index, list);
}

/** Fails once all have ended. */
async function settleAll(steps: readonly Promise<unknown>[]): Promise<void> {
  for (const result of await Promise.allSettled(steps)) if (result.status === 'rejected') throw result.reason;
}

/** What was read from there must not be written back. */
function forgetReadCopies(): void {
  Object.assign(CardModel.getInstance(), {
    savedCards: undefined,
    sortedCards: undefined,
    sortedCardTransfer: undefined,
  });
  Object.assign(DepositModel.getInstance(), {
    sortedDeposits: undefined,
    sortedDepositsTransfer: undefined,
    sortedIbanTransfer: undefined,
  });
}

const displaySize = () => System.getInstance().themeConfig.displaySize;

export const GeneralUtils = {
  appIsMobileBank: (): boolean => buildConfig.APP_TYPE === 'mobileBank',
  appIsOtp: (): boolean => buildConfig.APP_TYPE === 'otp',

  /** The screen in front, through which code that is no screen shows messages and navigates. */
  getCurrentScreen: () => System.getInstance().screenScope,

  isRtl: (): boolean => String(System.getInstance().themeConfig.localeSetting?.isRTL) === 'true',

  /** Between the parts of a list. */
  comma: (): string => (GeneralUtils.isRtl() ? '، ' : ', '),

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

  /**
   * Erases what the previous customer left on the device: biometric login, generators of one-time passwords,
   * saved lists, orders and papers. Call it when another customer is known to have come, not on a device's first login.
   * All of it is tried; fails when something is left.
   * @param newcomer his customer number: the generators that he has activated before he came in stay.
   */
  async resetStoredData(newcomer = ''): Promise<void> {
    forgetReadCopies();
    // Loaded here, since everything else of this file is needed from the start on.
    const generators = import('./otp/OtpUtils').then(({ OtpUtils }) => OtpUtils);
    const areHis = await generators.then((utils) => utils.areGeneratorsOf(newcomer)).catch(() => false);
    const { keys, items, generators: ofGenerators } = AppConstants.CUSTOMERS_NAMES;
    const goes = (name: string): boolean => !areHis || !ofGenerators.includes(name);
    const erased = [
      storage.removeMany(keys.filter(goes)),
      ...items.filter(goes).map((item) => secureStore.remove(item)),
      import('./customer/BiometricsUtils').then(({ BiometricsUtils }) => BiometricsUtils.resetBiometric()),
      areHis ? Promise.resolve() : generators.then((utils) => utils.resetAllOtpConfigs()),
    ];
    const papers = import('./removePapers').then(({ removePapers }) => removePapers());
    await settleAll([...erased, papers]);
  },
} as const;
