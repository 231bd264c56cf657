/**
 * The bank's names of the operations that can be signed. For each of them the bank tells which certificates it accepts.
 */
export const SignServiceNames = {
  normalTransfer: 'normalTransfer',
  depositToCardTransfer: 'depositToCardTransfer',
  rtgsTransfer: 'rtgsTransfer',
  achNormalTransfer: 'achNormalTransfer',
  instantTransfer: 'instantTransfer',
  // These are the transfers above once more, by the bank's names for types of transfer.
  NORMAL_TRANSFER: 'normalTransfer',
  DEPOSIT_TO_CARD_TRANSFER: 'depositToCardTransfer',
  RTGS_TRANSFER: 'rtgsTransfer',
  ACH_TRANSFER: 'achNormalTransfer',
  INSTANT_INTERBANK_TRANSFER: 'instantTransfer',
  twoPhaseLoginWithDigitalSignature: 'twoPhaseLoginWithDigitalSignature',
  changeUnlimitedCardSecondPinState: 'changeUnlimitedCardSecondPinState',
  changeCardSecondPinState: 'changeCardSecondPinState',
  setCardSecondPin: 'setCardSecondPin',
  setCardFirstPin: 'setCardFirstPin',
  activateDigitalChequeToken: 'activateDigitalChequeToken',
  drawCheque: 'drawCheque',
  revokeCheque: 'revokeCheque',
  defineDigitalCustomer: 'defineDigitalCustomer',
  customerSignUp: 'customerSignUp',
  getCustomerStateInquiryDetail: 'getCustomerStateInquiryDetail',
  signatureSignableKartabl: 'signatureSignableKartabl',
  sendPushResponse: 'sendPushResponse',
  pandrelSignApi: 'pandrelSignApi',
} as const;
