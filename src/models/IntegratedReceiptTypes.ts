/** The kinds of receipts. */
export const IntegratedReceiptTypes = {
  TRANSFER: 'transfer',
  TOP_UP: 'topUp',
  BILL: 'bill',
  LOAN: 'loan',
  CARD_LESS_CASH: 'cardLessCash',
  CREDIT_DOSSIER: 'creditDossier',
  CHEQUE: 'cheque',
  CHARGE_GIFT_CARD: 'chargeGiftCard',
  CLOSE_DEPOSIT: 'closeDeposit',
  CHANGE_CARD_MAIN_DEPOSIT: 'changeCardMainDeposit',
  OPEN_DEPOSIT: 'openDeposit',
  SMART_KESTRO: 'smartKestro',
} as const;

export type ReceiptType = (typeof IntegratedReceiptTypes)[keyof typeof IntegratedReceiptTypes];
