export const named = <const Names extends readonly string[]>(...names: Names) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Name in Names[number]]: Name };

/**
 * Where cards come from. After login only `USER` and `FAVOURITE` have lists of their own; any other value means both
 * lists together.
 */
export const cardSources = {
  USER: 'user',
  FAVOURITE: 'favourite',
  BEFORE_LOGIN: 'beforeLogin',
  ALL: 'all',
} as const;
export type CardSource = (typeof cardSources)[keyof typeof cardSources];

export const cardStatus = named(
  'OK',
  'HOT',
  'WARM',
  'BLOCKED',
  'CAPTURED',
  'EXPIRED',
  'INACTIVE',
  'SETTLEMENT',
  'CLOSED',
  'DISABLE',
);

export const CardStatusCause = named(
  'OK',
  'STOLEN_CARD',
  'LOST_CARD',
  'ARBITRATION_FIAT',
  'REPLICATED_CARD',
  'EXPIRED_CARD',
  'PIN_TRYIES_EXCCEDED',
  'REPLICATED_CARD_CAPTURED',
  'ANNOUNCED',
  'OTHER',
);

export const cardTypes = named('DEBIT', 'BONUS', 'CREDIT', 'LOAN', 'GIFT');

/** The states of a request for a card. */
export const cardReplicateStatus = named(
  'IN_PROGRESS',
  'REGISTERED',
  'FAILED',
  'DONE',
  'PHYSICAL_ISSUED',
  'REJECTED',
);
export const CARD_STATUS = named('REGISTERED', 'IN_PROGRESS', 'DONE', 'PHYSICAL_ISSUED');

export const newCardIssueType = named('REPLICATE', 'FIRST_ISSUE');
