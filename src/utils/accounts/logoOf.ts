import type { ImageSourcePropType } from 'react-native';
import { CustomerImages } from '#/theme/CustomerImages';
import { BanksInfo } from './BanksInfo';

/** Of the bank that keeps the account; deposits are this bank's own. */
export function logoOf(type?: string, number?: string): ImageSourcePropType | undefined {
  if (type === 'CARD') return BanksInfo.getByPan(number)?.logo;
  if (type === 'IBAN') return BanksInfo.getByIban(number).logo;
  return type === 'DEPOSIT' ? CustomerImages.textLessLogo : undefined;
}
