import { appNames } from './constants/appNames';
import { cheques } from './constants/cheques';
import { forms } from './constants/forms';
import { money } from './constants/money';
import { storedNames } from './constants/storedNames';

/** The fixed words that the app, its storage and the bank share. Spelled as they are on the wire. */
export const AppConstants = { ...storedNames, ...appNames, ...money, ...cheques, ...forms } as const;
