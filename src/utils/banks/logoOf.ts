import type { ImageSourcePropType } from 'react-native';
import { CustomerImages } from '#/theme/CustomerImages';
import { BanksInfo } from './BanksInfo';

/** The logo of the bank that keeps the account. Deposits are always at the bank of this app. */
export function logoOf(type?: string, number?: string): ImageSourcePropType | undefined {
  if (type === 'CARD') return BanksInfo.getByPan(number)?.logo;
  if (type === 'IBAN') return BanksInfo.getByIban(number).logo;
  return type === 'DEPOSIT' ? CustomerImages.textLessLogo : undefined;
}
