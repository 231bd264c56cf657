import type { ImageSourcePropType } from 'react-native';
import { BanksInfo } from '#/kit/utils';
import type { BankInfoEntry } from '#/models/Contact';
import type { ContactInfoType } from '#/models/TransferDestinationItem';
import { CustomerImages } from '#/theme/CustomerImages';
import { Icons } from '#/theme/Icons';
import { formatCardNumber, isIbanNumberFormat, isPanNumberFormat } from '#/utils/text/identityNumbers';

interface BankInfoKind {
  readonly icon: string;
  /** The logo of the bank where the account is. */
  logoOf?(value: string): ImageSourcePropType | undefined;
  /** Only checks the format. Whether the account exists, the bank says when money is sent. */
  isAccepted(value: string): boolean;
}

const { card, deposit, calculateIban, loan } = Icons.menuIcons;
const isFilled = (value: string): boolean => value !== '';

/** The kinds of account numbers that can be saved for a person, in the order in which they are offered. */
export const bankInfoKinds: Readonly<Record<ContactInfoType, BankInfoKind>> = {
  CARD: {
    icon: card.V1,
    logoOf: (value) => BanksInfo.getByPan(value)?.logo,
    isAccepted: isPanNumberFormat,
  },
  DEPOSIT: { icon: deposit.V1, logoOf: () => CustomerImages.textLessLogo, isAccepted: isFilled },
  IBAN: {
    icon: calculateIban.V1,
    logoOf: (value) => BanksInfo.getByIban(value).logo,
    isAccepted: (value) => isIbanNumberFormat(value),
  },
  LOAN: { icon: loan.V1, isAccepted: isFilled },
};

export function formatBankInfo({ contactInfoType, value }: BankInfoEntry): string {
  if (contactInfoType === 'CARD') return formatCardNumber(value);
  // Some saved IBANs lack the country code.
  return contactInfoType === 'IBAN' && !value.startsWith('IR') ? `IR${value}` : value;
}
