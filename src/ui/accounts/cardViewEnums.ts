import { cardReplicateStatus, named, newCardIssueType } from '#/utils/cards/cardEnums';

export { cardStatus as CardStatus, CardStatusCause } from '#/utils/cards/cardEnums';

/** The bank's own names for types and states of cards. Some have the bank's spelling mistakes. */
export const CardType = named('DEBIT', 'CREDIT', 'WALLET', 'PREPAID', 'DEPOSIT', 'BONUS');

export const ModernCardType = named('DEBIT', 'CREDIT', 'GIFT', 'CORPORATION', 'LOAN', 'DEPOSIT');

/** States of a card that is being issued, shown in its badge. */
export const CardInProgressStatus = named('FIRST_ISSUE', 'REPLICATE', 'REPLICATE_NEW', 'REPLICATE_OLD');

export const CardRequestRegistrationType = newCardIssueType;
export const CardRequestRegistrationStatus = cardReplicateStatus;

/** States of a card's second password. */
export const CardEPaymentDescriptiveStatus = named('BlOCK', 'WARM', 'OK', 'INACTIVE');

/** States of a card's online payments, as the bank names them when it refuses one. */
export const CardEPaymentStatusType = named('ACTIVE', 'HOT', 'BLOCK', 'EXPIRE', 'WARM');

export const OtpCardStatus = named('ACTIVE', 'INACTIVE');

/** Whether a deposit is a card's main deposit or a secondary one. */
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
