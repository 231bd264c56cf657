import { AppConstants } from '#/kit/utils';
import { Icons } from '#/theme/Icons';

const S = AppConstants.SERVICE_ID;
const { menuIcons, cardAndDepositActions } = Icons;

const GROUPS: readonly (readonly [icon: string, services: readonly number[]])[] = [
  [menuIcons.topUp.V1, [S.TOPUP_MOBILE]],
  [menuIcons.bill.V1, [S.BATCH_BILL_PAYMENT, S.DEPOSIT_BATCH_BILL_PAYMENT]],
  [
    cardAndDepositActions.changeSecondPin,
    [
      S.NORMAL_TRANSFER,
      S.BATCH_TRANSFER,
      S.TRANSFER,
      S.CARD_TO_DEPOSIT_TRANSFER,
      S.POL_PAY,
      S.CARD_TO_IBAN_TRANSFER,
    ],
  ],
  [menuIcons.creditDossier.V1, [S.PAY_BILL]],
  [
    menuIcons.chequeManagement.V1,
    [S.BLOCK_CHEQUE, S.REGISTER_CHEQUE_BOOK_REQUEST, S.REGISTER_CHEQUE_AMOUNT, S.REMOVE_CHEQUE],
  ],
  [menuIcons.card.V1, [S.HOT_CARD]],
  [
    menuIcons.kartabl.V1,
    [
      S.ASSIGN_KARTABL_USERS,
      S.REMOVE_KARTABL_USERS,
      S.EDIT_KARTABL,
      S.CANCEL_KARTABL,
      S.APPROVE_KARTABL,
      S.EXECUTE_KARTABL,
    ],
  ],
];

/** The icon for the kind of service that a receipt is about. */
export const serviceIcon = (serviceId: number): string =>
  GROUPS.find(([, services]) => services.includes(serviceId))?.[0] ?? menuIcons.receipt.V1;
