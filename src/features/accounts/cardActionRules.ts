import { i18n, textOf } from '#/i18n';
import { CardUtils, ComponentNames, PermissionUtils, Permissions, SessionManager } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { DepositOwnerType } from '#/models/depositKinds';
import type { FirstPinService } from '#/network/apis/CardApi';
import type { BadgeType } from '#/ui/basics/Badge';

export const CARD_FIRST_PIN_OPERATION_TYPES = {
  SET_CARD_FIRST_PIN: 'SET_CARD_FIRST_PIN',
  CHANGE_CARD_FIRST_PIN: 'CHANGE_CARD_FIRST_PIN',
  UNBLOCK_CARD: 'UNBLOCK_CARD',
} as const satisfies { readonly [Name in FirstPinService]: Name };

/** Whether a card's second PIN can be used. The values are spelled as the bank spells them. */
export const EPAYMENT_STATUS = { Block: 'BlOCK', Warm: 'WARM', Ok: 'OK', InActive: 'INACTIVE' } as const;

type Rule = (card: CardRecord) => boolean;

const { cardStatus, cardTypes, cardItemHasCif, cardHasStatus, cardHasType } = CardUtils;
const { componentCanBeDisplayed, userHasPermissions } = PermissionUtils;

const isLocal: Rule = ({ pan }) => CardUtils.isLocalCard(pan);
const isOwn: Rule = (card) => cardItemHasCif(card) && isLocal(card);
const isReady: Rule = ({ status }) => status !== cardStatus.DISABLE;
const isUsable: Rule = ({ status }) => status === cardStatus.OK;

/** Applies the rule `after` once the customer has logged in, and the rule `before` until then. */
const byLogin =
  (after: Rule, before: Rule = () => false): Rule =>
  (card) =>
    (SessionManager.isLogin() ? after : before)(card);
const always: Rule = () => true;

const maySeeStatement = () => componentCanBeDisplayed(ComponentNames.cardTransactionsButton);

export const getTransactionButtonPermission = byLogin(
  (card) => card.type === cardTypes.DEBIT && isLocal(card) && isReady(card) && maySeeStatement(),
  (card) => isLocal(card) && maySeeStatement(),
);

export const getIbanButtonPermission = byLogin(
  (card) => Boolean(CardUtils.getIbanNumber(card)) && isOwn(card) && isReady(card),
);

export const getSetFirstPinButtonPermission = byLogin(
  (card) =>
    isOwn(card) &&
    cardHasStatus(card, [cardStatus.DISABLE, cardStatus.OK]) &&
    userHasPermissions(Permissions.SET_CARD_FIRST_PIN),
);

export const getChangeFirstPinButtonPermission = byLogin(
  (card) => isOwn(card) && isUsable(card) && userHasPermissions(Permissions.CHANGE_CARD_FIRST_PIN),
);

export const getChangeSecondPinStatusPermission = byLogin(
  (card) => isOwn(card) && isUsable(card) && Boolean(card.secondPinEpaymentStatus),
);

export const getNicknameButtonPermission = byLogin(
  (card) => isReady(card) && componentCanBeDisplayed(ComponentNames.cardNickname),
  always,
);

export const getChangeTheMainDepositOfTheCardPermission = byLogin(
  (card) =>
    card.depositPersonality === 'ACTUAL' &&
    card.depositOwnerType === DepositOwnerType.BE_TANHAYI &&
    isOwn(card) &&
    card.type === cardTypes.DEBIT &&
    userHasPermissions(Permissions.CHANGE_CARD_MAIN_DEPOSIT),
);

export const getTrashButtonPermission = byLogin((card) => !cardItemHasCif(card), always);

export const getUnblockCardButtonPermission = byLogin(
  (card) =>
    isLocal(card) && card.status === cardStatus.BLOCKED && cardHasType(card, Object.values(cardTypes)),
);

export const getRevokeButtonPermission = byLogin(
  (card) => card.type !== cardTypes.BONUS && isLocal(card) && isUsable(card),
  isLocal,
);

export const getCardTransactionButtonPermission = byLogin(
  (card) =>
    isOwn(card) &&
    cardHasType(card, [cardTypes.DEBIT, cardTypes.CREDIT, cardTypes.BONUS]) &&
    isReady(card) &&
    componentCanBeDisplayed(ComponentNames.getCardPayments),
);

export const getShareButtonPermission = byLogin(isReady, always);

/**
 * The texts of the badge for the card's second PIN: the kinds that are switched on, such as static or dynamic, or why
 * the PIN can't be used.
 */
export function getSecondPinStateText(card: CardRecord): string[] {
  const { secondPinEpaymentStatus: status, secondPinType: type, staticSecondPinActivated } = card;
  if (status !== EPAYMENT_STATUS.Ok) {
    return [textOf(i18n.changeSecondPassword.cardEPaymentStatus, status)].filter(Boolean);
  }
  const { staticTypeLimited, staticType, dynamicType } = i18n.general;
  return [
    ...(type?.limitedStaticPinActivated ? [staticTypeLimited] : []),
    ...(type?.staticPinActivated && staticSecondPinActivated ? [staticType] : []),
    ...(type?.otpActivated ? [dynamicType] : []),
  ];
}

export const getSecondPinBadgeType = ({ secondPinEpaymentStatus }: CardRecord): BadgeType =>
  secondPinEpaymentStatus === EPAYMENT_STATUS.Ok ? 'success' : 'error';

/** True if the customer may see a card's transactions, but no statement of its deposit. */
export const onlyCardTransactions = (): boolean =>
  userHasPermissions(Permissions.EPAYMENT_ACCOUNT_STATEMENT) &&
  !userHasPermissions(Permissions.GET_BILL_STATEMENT);
