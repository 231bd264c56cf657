import type { ExceptionName } from './Exceptions';
import { get, post } from './apiEntry';
import { digitalChequeMapping } from './digitalChequeMapping';

const CARD_REFUSALS: readonly ExceptionName[] = [
  'PermissionException',
  'InvalidCustomerException',
  'InvalidCardStatusException',
  'InvalidCardException',
];
const FIRST_PIN_REFUSALS: readonly ExceptionName[] = [
  ...CARD_REFUSALS,
  'AuthenticationException',
  'SuspectedCardCustomerException',
  'CustomerIsIncapableException',
  'InactiveOrJoblessCustomerException',
  'CustomerInBlacklistException',
];
const AUTO_TRANSFER_REFUSALS: readonly ExceptionName[] = [
  'InvalidDepositException',
  'InsufficientFundsException',
  'InvalidCurrencyException',
  'PermissionException',
  'IllegalDepositStateException',
  'TransferMaxAmountException',
  'TransferMaxDailyAmountException',
  'TransferMaxMonthlyAmountException',
  'TransferOwnDepositMaxMonthlyAmountException',
  'TransferOwnDepositMaxDailyAmountException',
  'TransferMinAmountException',
  'InvalidCustomerException',
  'InvalidPaymentIdException',
  'IllegalDepositPersonalityTypeException',
  'InvalidTransactionReasonCodeException',
  'ReasonCodeIsRequiredException',
  'ExceedWithdrawalException',
];

/** The operations of the bank's server that the files in `apis/` call; the files in `services/` have all others. */
export const ApiMapping = {
  login: {
    signin: {
      faceAuthenticationLogin: post('login/signin/loginWithFaceAuthentication', [
        'InvalidSessionException',
        'InvalidTokenException',
        'TokenExpiredException',
        'BlockUserException',
      ]),
    },
  },

  otp: {
    proposeOneTimePassword: post('otp/proposeOneTimePassword', ['ExceedRateLimitException']),
    activateOneTimePassword: post('otp/activateOneTimePassword'),
  },

  giftCard: {
    syncImages: post('giftCard/syncImages'),
    getCategoriesAndTexts: post('giftCard/getCategoriesAndTexts'),
    getConfig: post('giftCard/getConfig', ['InvalidPrepaidTemplateException']),
    issueNewCardPayByDeposit: post('giftCard/issueNewCard/payByDeposit', [
      'PermissionException',
      'InvalidAmountException',
      'InvalidDepositException',
      'InvalidCurrencyException',
      'DuplicateEntityException',
      'InsufficientFundsException',
      'InvalidCardTemplateException',
      'IllegalDepositStateException',
      'CustomerInBlacklistException',
      'CustomerIsIncapableException',
      'InvalidCustomerStateException',
      'SuspectedCardCustomerException',
      'ExceededCustomerCardsException',
      'IllegalCustomerPersonalityTypeException',
      'IncorrectCustomerInformationException',
      'IncorrectCustomerInformationMobileNumberException',
      'HighRiskCustomerException',
    ]),
    issueNewCardPayByCard: post('giftCard/issueNewCard/payByCard', [
      'PermissionException',
      'InvalidAmountException',
      'ExceedWithdrawalException',
      'InvalidCardStatusException',
      'InsufficientFundsException',
      'CustomerInBlacklistException',
      'InvalidCardTemplateException',
      'CustomerIsIncapableException',
      'InvalidCustomerStateException',
      'ExceededCustomerCardsException',
      'SuspectedCardCustomerException',
      'IllegalCustomerPersonalityTypeException',
      'IncorrectCustomerInformationException',
      'IncorrectCustomerInformationMobileNumberException',
      'HighRiskCustomerException',
    ]),
    getPurchasedGiftCardList: post('giftCard/purchasedCardsReport'),
    getGiftCardDetails: post('giftCard/getGiftCardDetails', [
      'EntityNotFoundException',
      'InvalidGiftCardStatusException',
    ]),
    generateNewToken: post('giftCard/updateMobileAndTokenInfo', [
      'EntityNotFoundException',
      'InvalidGiftCardStatusException',
    ]),
    regenerateGiftCardToken: post('giftCard/regenerateToken', [
      'EntityNotFoundException',
      'InvalidGiftCardStatusException',
    ]),
  },

  card: {
    list: post('card/list'),
    chargeCard: post('card/chargeCard', [
      'PermissionException',
      'InvalidDepositException',
      'IllegalDepositStateException',
      'CustomerInBlacklistException',
      'OperationNotPermittedException',
    ]),
    reportCardRequestList: post('card/reportCardRequestList'),
    registerDebitCard: post('card/registerDebitCard', [
      'PermissionException',
      'NoNameCardException',
      'InvalidCardException',
      'InvalidCustomerException',
      'DuplicateRequestException',
      'CustomerAgeLimitException',
      'InvalidCardStatusException',
      'CustomerInBlacklistException',
      'IllegalDepositStateException',
      'CustomerIsIncapableException',
      'OperationNotPermittedException',
      'SuspectedCardCustomerException',
      'InactiveOrJoblessCustomerException',
      'IncorrectCustomerInformationException',
      'IncorrectCustomerInformationMobileNumberException',
    ]),
    registerCardReplicationRequest: post('card/registerCardReplicationRequest', [
      'NoNameCardException',
      'PermissionException',
      'InvalidCardException',
      'InvalidCustomerException',
      'DuplicateRequestException',
      'InvalidCardStatusException',
      'IllegalDepositStateException',
      'CustomerIsIncapableException',
      'CustomerInBlacklistException',
      'OperationNotPermittedException',
      'SuspectedCardCustomerException',
      'InactiveOrJoblessCustomerException',
      'IncorrectCustomerInformationException',
      'IncorrectCustomerInformationMobileNumberException',
    ]),
    setCardFirstPinPreview: get('card/setCardFirstPin/preview', CARD_REFUSALS),
    changeCardFirstPinPreview: get('card/changeCardFirstPin/preview', CARD_REFUSALS),
    unblockCardPreview: get('card/unblockCard/preview', CARD_REFUSALS),
    setCardFirstPin: post('card/setCardFirstPin/do', FIRST_PIN_REFUSALS),
    changeCardFirstPin: post('card/changeCardFirstPin/do', FIRST_PIN_REFUSALS),
    unblockCard: post('card/unblockCard/do', FIRST_PIN_REFUSALS),
    registerDebitCardPreview: get('card/registerDebitCardPreview', CARD_REFUSALS),
    registerCardReplicationPreview: get('card/registerCardReplicationRequestPreview', CARD_REFUSALS),
    getChargeCardAmountLimit: post('card/getChargeCardAmountLimit'),
    getMultiPurposeCards: post('card/getMultiPurposeCards'),
    getCardAccountsDetail: post('card/getCardAccountsDetail'),
    getChangeSecondPinConstraints: post('card/changeSecondPin/preview'),
  },

  deposit: {
    liteList: get('deposit/list/lite', ['InvalidDepositException']),
    list: post('deposit/list', ['PermissionException', 'InvalidDepositException']),
    favorite: get('deposit/favorite', ['EntityNotFoundException']),
    save: post('deposit/favorite/save', ['EntityNotFoundException']),
    inaugurateDepositPreview: post('deposit/inaugurateDepositPreview', [
      'PermissionException',
      'InvalidCustomerException',
    ]),
    inaugurate: post('deposit/inaugurateDeposit', [
      'IllegalMinimumAmountException',
      'InsufficientFundsException',
      'PermissionException',
      'OperationNotPermittedException',
      'InvalidInterestDepositException',
      'IllegalDepositStateException',
      'DepositIsUsedForInterestException',
      'IllegalDepositPersonalityTypeException',
      'InvalidRequestedDepositTypeException',
      'InvalidSignatureException',
      'AmountConstraintViolationException',
      'InvalidCustomerException',
      'CustomerInBlacklistException',
      'SayahException',
      'InvalidBranchForDepositInaugurationException',
      'SuspectedCustomerException',
      'InactiveOrJoblessCustomerException',
    ]),
    getCustomerSignatures: post('deposit/getCustomerSignatures', ['InvalidCustomerException']),
    getDepositForInaugurationList: post('deposit/getDepositForInaugurationList'),
  },

  kartabl: {
    getSignableKartablList: post('kartabl/getSignableKartabls', ['InvalidDateIntervalException']),
  },

  notification: {
    getPacketInformation: post('notification/mobileBank/getPacketInformation', [
      'InvalidCustomerException',
      'KestroHqInternalException',
      'InactiveContactException',
      'ContactNotFoundException',
    ]),
    activatePacket: post('notification/mobileBank/activatePacket', [
      'InactiveContactException',
      'KestroHqInternalException',
      'CustomerMobileNumberIsNotRegisteredInCoreException',
    ]),
    deactivateAutoExtend: post('notification/mobileBank/deactivateAutoExtend', [
      'ContactNotFoundException',
      'KestroHqInternalException',
      'InvalidGroupException',
      'AutoExtendAlreadyDisableException',
    ]),
    getPushNotificationPublicKey: post('notification/mobileBank/getPushNotificationPublicKey'),
    registerMobileBankToken: post('notification/mobileBank/registerToken', [
      'DuplicatePushNotificationTokenException',
      'EntityNotFoundException',
      'InvalidKeyException',
    ]),
  },

  customer: {
    getCustomerDetail: get('customers/getCustomerDetail'),
    getProvinces: post('customers/getProvinces'),
    getCities: post('customers/getCities'),
    getEducationGrades: post('customers/getEducationGrades'),
    getBirthCertificateDomains: post('customers/getBirthCertificateDomains'),
  },

  pfm: { yearlyReport: post('pfm/report/yearly', ['PermissionException', 'InvalidDepositException']) },

  cardlessCash: {
    register: post('cardlessCash/registerCardlessCash', [
      'InsufficientFundsException',
      'InvalidCurrencyException',
      'PermissionException',
      'IllegalDepositStateException',
    ]),
  },

  cheque: {
    sheetsList: post('cheque/sheets/list', ['InvalidDepositException', 'PermissionException']),
    chequeBookList: get('cheque/list', ['InvalidDepositException', 'PermissionException']),
    availableChequeBookSheets: get('cheque/sheets/availableCount', [
      'InvalidCustomerException',
      'InvalidDepositException',
      'PermissionException',
    ]),
    transferChequeList: post('cheque/transferList', ['InvalidDepositException', 'PermissionException']),
    registerChequeBook: post('cheque/register', [
      'RequestAlreadyInProcessException',
      'InvalidDepositException',
      'PermissionException',
      'IllegalDepositStateException',
      'InvalidBranchCodeException',
      'FirstRequestNotAllowedException',
      'IllegalChequeBookPageCountException',
    ]),
    removeCheque: post('cheque/removeAmount', [
      'InvalidDepositException',
      'InvalidChequeNumberException',
      'PermissionException',
      'InvalidChequeStatusException',
    ]),
    blockCheque: post('cheque/sheets/block', [
      'InvalidChequeNumberException',
      'InvalidDepositException',
      'PermissionException',
      'InvalidChequeStatusException',
    ]),
    registerChequeAmount: post('cheque/registerAmount', [
      'InvalidChequeNumberException',
      'InvalidChequeRegisterRequestException',
      'InvalidDepositException',
      'PermissionException',
      'InvalidChequeStatusException',
    ]),
  },

  digitalCheque: digitalChequeMapping,

  digitalSignature: {
    getLumoraCommission: post('digitalSignature/getLumoraCommission'),
    withdrawLumoraCommission: post('digitalSignature/withdrawLumoraCommission', [
      'PermissionException',
      'InvalidDepositException',
      'InsufficientFundsException',
      'ExceedWithdrawalException',
      'InvalidCustomerException',
      'InvalidCurrencyException',
    ]),
  },

  transfer: {
    inquiryAllowedReasons: post('transfers/inquiryAllowedReasons', ['InvalidDepositException']),
    getActiveBanksPolTransfer: get('transfers/depositToIban/pol/activeBanks'),
    getSourceAccountList: post('transfers/getSourceAccountList', ['InvalidDepositException']),
    depositToDepositAutoTransfer: post('transfers/depositToDeposit/autoTransfer', AUTO_TRANSFER_REFUSALS),
    achAutoTransfer: post('transfers/depositToIban/ach/autoTransfer', AUTO_TRANSFER_REFUSALS),
    getAutoTransferList: post('report/transfer/continuous/transferList', [
      'InvalidDepositException',
      'ServiceAccessIsDeniedException',
      'InvalidCustomerException',
    ]),
    getAutoTransferListPdf: post('report/transfer/continuous/transferListPdf'),
    getAchAutoTransferListPdf: post('report/transfer/achTransfersPdf'),
    getAchAutoDetailTransferListPdf: post('report/transfer/achPdf'),
    getDepositAutoTransferDetailsPdf: post('report/transfer/continuous/transferDetailsPdf'),
    getAutoTransferDetail: post('report/transfer/continuous/transferDetails'),
    achCancelTransaction: post('transfers/ach/cancelTransaction'),
    disableTransfer: post('transfers/continuous/disable'),
  },

  polpay: {
    list: post('polPay/getIbanList', [
      'PolPayNotEnabledError',
      'PermissionDeniedError',
      'PolPayGatewayInternalError',
    ]),
    activeOrDeactive: post('polPay/activeOrDeactivatePolPay', [
      'CustomerInformationInquiryError',
      'PolPayOperationNotAllowedError',
      'InvalidIbanError',
      'InvalidDepositNumberError',
      'DuplicateIbanError',
      'InvalidPhoneNumberError',
      'CustomerNotFoundError',
      'IbanNotLinkedToCustomerError',
      'UnAuthorizedError',
      'DuplicateTrackIdError',
      'UnsupportedIbanError',
      'UnregisteredIbanError',
      'PolPayGatewayInternalError',
      'PolPayNotEnabledError',
    ]),
  },

  paymentApi: {
    saveFavoriteBill: post('payments/bill/favorite/save'),
    saveFavoriteBillsByGroup: post('payments/bill/favorite/saveBillsGroup'),
    removeFavoriteBill: post('payments/bill/favorite/remove'),
    favoriteBillList: post('payments/bill/favorite/list'),
  },

  account: {
    resetPassword: post('account/resetPassword', [
      'InvalidCredentialsException',
      'InvalidTicketException',
      'InvalidChannelsException',
      'PasswordStrengthLevelException',
    ]),
  },

  report: {
    getAchTransferList: post('report/transfer/achTransfers'),
    getAchTransactionDetail: post('report/transfer/ach'),
  },
} as const;
