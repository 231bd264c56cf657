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

/** Waits for all steps, then fails if one of them has failed. */
async function settleAll(steps: readonly Promise<unknown>[]): Promise<void> {
  for (const result of await Promise.allSettled(steps)) if (result.status === 'rejected') throw result.reason;
}

/**
 * Forgets the saved cards, and the order of cards and deposits, that were read from the device, so that nothing writes
 * them back once they are erased there.
 */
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

  /** The screen that is open. Code outside of screens uses it to show messages and to navigate. */
  getCurrentScreen: () => System.getInstance().screenScope,

  isRtl: (): boolean => String(System.getInstance().themeConfig.localeSetting?.isRTL) === 'true',

  /** The separator between the items of a list. */
  comma: (): string => (GeneralUtils.isRtl() ? '، ' : ', '),

  getUpdateInfo: () => System.getInstance().updateInfo,

  getSafeAreaHeight: (side = 'top'): number =>
    (side === 'top' ? displaySize()?.topAreaHeight : displaySize()?.bottomAreaHeight) ?? 0,

  getContainerHeight: (): number =>
    Constants.screenHeight -
    Constants.topBarHeight -
    GeneralUtils.getSafeAreaHeight('top') -
    GeneralUtils.getSafeAreaHeight('bottom'),

  /** iPhones without a notch report no safe area at the top, but their status bar needs room too. */
  getTopBarMargin: (): number =>
    Platform.OS !== 'ios' || GeneralUtils.getSafeAreaHeight('top') > 0
      ? 0
      : Constants.iosNoNotchTopBarMarginTop,

  /**
   * Erases what the previous customer left on the device: biometric login, generators of one-time passwords, saved
   * cards and bills, the order of his accounts, receipts and documents. Call it only when another customer is known to
   * have logged in, not at a device's first login. Everything is tried; fails at the end if something is left.
   * @param newcomer the new customer's number: generators of one-time passwords that he activated before this login
   * stay.
   */
  async resetStoredData(newcomer = ''): Promise<void> {
    forgetReadCopies();
    // Imported only here, because the app needs the rest of this file right at the start.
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
