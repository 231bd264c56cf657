import type { ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Images } from '#/theme/Images';

const COLOURED: readonly string[] = [
  'GAS',
  'ELECTRICITY',
  'WATER',
  'MUNICIPALITY_DUE',
  'IMMOBILE_PHONE',
  'MOBILE_PHONE',
  'POLICE',
  'TAX',
];

/** The accent colour at the start of a bill's row; some types have none. */
export function getBillColor(type: string): string | undefined {
  if (type === 'UNKNOWN') return Colors.darkGray;
  return COLOURED.includes(type) ? Colors[type as 'GAS'] : undefined;
}

export const getBillLogo = (type: string): ImageSourcePropType | undefined => Images.thirdParty[type];
