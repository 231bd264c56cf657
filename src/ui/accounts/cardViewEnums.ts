import { cardReplicateStatus, named, newCardIssueType } from '#/utils/cards/cardEnums';

export { cardStatus as CardStatus, CardStatusCause } from '#/utils/cards/cardEnums';

/** The words in which the bank speaks about cards. Some are spelled as the bank spells them. */
export const CardType = named('DEBIT', 'CREDIT', 'WALLET', 'PREPAID', 'DEPOSIT', 'BONUS');

export const ModernCardType = named('DEBIT', 'CREDIT', 'GIFT', 'CORPORATION', 'LOAN', 'DEPOSIT');

/** What the badge of a card on its way says. */
export const CardInProgressStatus = named('FIRST_ISSUE', 'REPLICATE', 'REPLICATE_NEW', 'REPLICATE_OLD');

export const CardRequestRegistrationType = newCardIssueType;
export const CardRequestRegistrationStatus = cardReplicateStatus;

/** Of a card's second password. */
export const CardEPaymentDescriptiveStatus = named('BlOCK', 'WARM', 'OK', 'INACTIVE');

/** Of a card's online payments, as the bank names it when it refuses one. */
export const CardEPaymentStatusType = named('ACTIVE', 'HOT', 'BLOCK', 'EXPIRE', 'WARM');

export const OtpCardStatus = named('ACTIVE', 'INACTIVE');

/** The part that a deposit plays for a card. */
export const CARD_DEPOSIT_TYPE = named('MAIN', 'SECONDARY');

export const ChargeCardErrorType = named(
  'ServiceException',
  'PermissionException',
  'InvalidDepositException',
  'InsufficientFundsException',
  'InvalidCardException',
  'InvalidCardStatusException',
  'AmountCostraintException',
  'MultiCurrencyNotSupportedException',
  'ChargeCountLimitHasReachedException',
);
