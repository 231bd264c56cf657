import { Platform } from 'react-native';
import { Bank } from '#/app/Bank';
import { System, type UpdateInfo } from '#/app/System';
import type { CardRecord } from '#/models/CardRecord';
import { SessionManager } from '#/network/SessionManager';
import { earlierProduct } from '#/platform/earlierProduct';
import { cardStatus, cardTypes } from '../cards/cardEnums';
import { GeneralUtils } from '../GeneralUtils';
import * as items from './otpItems';
import * as usage from './otpUsage';

const SWITCHABLE_TYPES = [cardTypes.DEBIT, cardTypes.CREDIT, cardTypes.BONUS, cardTypes.LOAN];

/** The names of banks as the earlier one-time-password product spelled them. Phones may still have its data. */
const EARLIER_BANK_NAMES: ReadonlyMap<string | undefined, string> = new Map([['zarvin', 'Zarvin']]);

const convertBankIdToPelmoBankId = (bankId: string | undefined): string | undefined =>
  EARLIER_BANK_NAMES.get(bankId);

const bankArguments = (): [bankId?: string] =>
  Platform.OS === 'ios' ? [convertBankIdToPelmoBankId(Bank.getInstance().bankId)] : [];

const configs = () => System.getInstance().mivoServerConfigs;

/** The generators of one-time passwords on this phone. They belong to the phone, so a logout doesn't remove them. */
export const OtpUtils = {
  ...items,
  ...usage,

  /** Whether this phone generates the one-time passwords for the customer's logins and payments. */
  async isModernOtpActive(): Promise<boolean> {
    try {
      await items.getOtpConfig('MODERN_FIRST_PASSWORD');
      return !(await items.isOfSomebodyElse('MODERN_FIRST_PASSWORD'));
    } catch {
      return false;
    }
  },

  getAllowableCardsToChangeOtpStatus: (cards: readonly CardRecord[]): CardRecord[] =>
    SWITCHABLE_TYPES.flatMap((type) =>
      cards.filter((card) => card.type === type && card.status === cardStatus.OK),
    ),

  isMobileBank: GeneralUtils.appIsMobileBank,
  isOtpApp: GeneralUtils.appIsOtp,

  isInternalOtpEnabled: (): boolean => Boolean(configs().internalOtpEnabled),
  isSelfActivationFeatureEnabled: (): boolean => configs().selfActivation === true,
  activationWithLumoraAuthentication: (): boolean =>
    Boolean(configs().activationWithLumoraAuthentication) && GeneralUtils.appIsMobileBank(),

  /** Whether the customer has proven who he is, by a complete login. */
  noNeedToAuthenticate: (): boolean => SessionManager.isLogin() && !SessionManager.isTemporary(),

  setUpdateInfo(info: UpdateInfo | undefined): void {
    System.getInstance().otpUpdateInfo = info;
  },
  getUpdateInfo: (): UpdateInfo | undefined => System.getInstance().otpUpdateInfo,
  isForceUpdateAvailable: (): boolean => Boolean(System.getInstance().otpUpdateInfo?.forceUpdate),

  convertBankIdToPelmoBankId,

  /**
   * Reads what the earlier one-time-password product has stored on this phone. Only the app for one-time passwords can
   * do that.
   */
  async getPelmoData(): Promise<string> {
    if (!earlierProduct) throw new Error('This app cannot read the data of the earlier product.');
    return earlierProduct.getData(...bankArguments());
  },
  isEligibleToMigrateFromPelmo: async (): Promise<boolean> =>
    (await earlierProduct?.isEligibleToMigrate(...bankArguments())) ?? false,
  clearPelmoData: async (): Promise<void> => earlierProduct?.clear(),
} as const;
