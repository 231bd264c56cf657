import { appNames } from './constants/appNames';
import { cheques } from './constants/cheques';
import { forms } from './constants/forms';
import { money } from './constants/money';
import { storedNames } from './constants/storedNames';

/** Fixed names that the app shares with the bank and the phone's storage, so their spelling must not change. */
export const AppConstants = { ...storedNames, ...appNames, ...money, ...cheques, ...forms } as const;
