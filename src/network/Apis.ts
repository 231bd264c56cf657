import { AccountApi } from './apis/AccountApi';
import { CardApi } from './apis/CardApi';
import { CardlessCashApi } from './apis/CardlessCashApi';
import { ChequeApi } from './apis/ChequeApi';
import { ContactApi } from './apis/ContactApi';
import { CustomerApi } from './apis/CustomerApi';
import { DepositApi } from './apis/DepositApi';
import { DigitalChequeApi } from './apis/DigitalChequeApi';
import { DigitalSignatureApi } from './apis/DigitalSignatureApi';
import { GiftCardApi } from './apis/GiftCardApi';
import { KartablApi } from './apis/KartablApi';
import { LoginApi } from './apis/LoginApi';
import { NotificationApi } from './apis/NotificationApi';
import { OtpApi } from './apis/OtpApi';
import { PaymentApi } from './apis/PaymentApi';
import { PaymentServicesApi } from './apis/PaymentServicesApi';
import { PfmApi } from './apis/PfmApi';
import { PolpayApi } from './apis/PolpayApi';
import { ReportApi } from './apis/ReportApi';
import { TransferApi } from './apis/TransferApi';

/** All domain APIs, as screens use them. */
export const Apis = {
  login: { signin: { loginWithFaceAuthentication: LoginApi.faceAuthenticationLogin } },
  otp: {
    proposeOneTimePassword: OtpApi.proposeOneTimePassword,
    activateOneTimePassword: OtpApi.activateOneTimePassword,
  },
  giftCard: {
    syncImages: GiftCardApi.syncImages,
    getCategoriesAndTexts: GiftCardApi.getCategoriesAndTexts,
    getConfig: GiftCardApi.getConfig,
    issueNewVirtualGiftCardByCard: GiftCardApi.issueNewVirtualGiftCardByCard,
    issueNewVirtualGiftCardByDeposit: GiftCardApi.issueNewVirtualGiftCardByDeposit,
    getPurchasedGiftCardList: GiftCardApi.getPurchasedGiftCardList,
    getGiftCardDetails: GiftCardApi.getGiftCardDetails,
    generateNewToken: GiftCardApi.generateNewToken,
    regenerateGiftCardToken: GiftCardApi.regenerateToken,
  },
  card: {
    list: CardApi.list,
    chargeCard: CardApi.chargeCard,
    reportCardRequestList: CardApi.reportCardRequestList,
    registerDebitCard: CardApi.registerDebitCard,
    registerCardReplicationRequest: CardApi.registerCardReplicationRequest,
    cardFirstPinPreview: CardApi.cardFirstPinPreview,
    setCardFirstPinPreview: CardApi.setCardFirstPinPreview,
    changeCardFirstPinPreview: CardApi.changeCardFirstPinPreview,
    unblockCardPreview: CardApi.unblockCardPreview,
    cardFirstPin: CardApi.cardFirstPin,
    setCardFirstPin: CardApi.setCardFirstPin,
    changeCardFirstPin: CardApi.changeCardFirstPin,
    unblockCard: CardApi.unblockCard,
    registerDebitCardPreview: CardApi.registerDebitCardPreview,
    registerCardReplicationPreview: CardApi.registerCardReplicationRequestPreview,
    getChargeCardAmountLimit: CardApi.getChargeCardAmountLimit,
    getMultiPurposeCards: CardApi.getMultiPurposeCards,
    getCardAccountsDetail: CardApi.getCardAccountsDetail,
    getChangeSecondPinConstraints: CardApi.getChangeSecondPinConstraints,
  },
  deposit: {
    list: DepositApi.list,
    liteList: DepositApi.liteList,
    favorite: DepositApi.favorite,
    save: DepositApi.saveFavorite,
  },
  kartabl: {
    getSignableKartablList: KartablApi.getSignableKartablList,
    downloadSignableKartablFile: KartablApi.downloadSignableKartablFile,
  },
  notification: {
    getPacketInformation: NotificationApi.getPacketInformation,
    activatePacket: NotificationApi.activatePacket,
    deactivateAutoExtend: NotificationApi.deactivateAutoExtend,
    getPushNotificationPublicKey: NotificationApi.getPushNotificationPublicKey,
    registerMobileBankToken: NotificationApi.registerMobileBankToken,
  },
  customer: {
    getCustomerDetail: CustomerApi.getCustomerDetail,
    getProvinces: CustomerApi.getProvinces,
    getCities: CustomerApi.getCities,
    getBirthCertificateDomains: CustomerApi.getBirthCertificateDomains,
    getEducationGrades: CustomerApi.getEducationGrades,
    defineCustomerV2: CustomerApi.defineCustomerV2,
    getCustomerInfo: CustomerApi.customerInformation,
    getPermissions: CustomerApi.getPermissions,
  },
  pfm: { yearlyReport: PfmApi.yearlyReport },
  cardlessCash: {
    register: CardlessCashApi.registerCardlessCash,
    getReport: CardlessCashApi.getCardlessCashReport,
    cancel: CardlessCashApi.cancelCardlessCash,
    resendMessage: CardlessCashApi.resendCardlessCashMessage,
  },
  cheque: {
    sheetsList: ChequeApi.sheetsList,
    blockCheque: ChequeApi.blockCheque,
    removeCheque: ChequeApi.removeCheque,
    chequeBookList: ChequeApi.chequeBookList,
    transferChequeList: ChequeApi.transferChequeList,
    registerChequeBook: ChequeApi.registerChequeBook,
    registerChequeAmount: ChequeApi.registerChequeAmount,
    availableChequeBookSheets: ChequeApi.availableChequeBookSheets,
  },
  digitalCheque: {
    issueCheque: DigitalChequeApi.issueCheque,
    relapseCheque: DigitalChequeApi.relapseCheque,
    chequeOwnerStatus: DigitalChequeApi.ownerStatus,
    transferCheque: DigitalChequeApi.transferCheque,
    rejectChequeGiveback: DigitalChequeApi.rejectChequeGiveback,
    givebackCheque: DigitalChequeApi.givebackCheque,
    clearOrConsignCheque: DigitalChequeApi.clearOrConsignCheque,
    rejectChequeTransfer: DigitalChequeApi.rejectChequeTransfer,
    acceptOrRejectCheque: DigitalChequeApi.acceptOrRejectCheque,
    inquiryChequeTransfer: DigitalChequeApi.inquiryChequeTransfer,
    inquiryChequeByIssuer: DigitalChequeApi.inquiryChequeByIssuer,
    inquiryChequeByHolder: DigitalChequeApi.inquiryChequeByHolder,
    inquiryChequeGiveback: DigitalChequeApi.inquiryChequeGiveback,
    inquiryTransfersChain: DigitalChequeApi.inquiryTransfersChain,
    registerDigitalCheque: DigitalChequeApi.registerDigitalCheque,
    generateChequeSignData: DigitalChequeApi.generateChequeSignData,
    getUserReceivedCheques: DigitalChequeApi.getUserReceivedCheques,
    inquiryChequeReceiversName: DigitalChequeApi.inquiryChequeReceiversName,
  },
  digitalSignature: {
    getLumoraCommission: DigitalSignatureApi.getLumoraCommission,
    withdrawLumoraCommission: DigitalSignatureApi.withdrawLumoraCommission,
  },
  transfer: {
    inquiryAllowedReasons: TransferApi.inquiryAllowedReasons,
    activeBanks: TransferApi.activeBanks,
    getAutoTransferList: TransferApi.getAutoTransferList,
    getAutoTransferListPdf: TransferApi.getAutoTransferListPdf,
    getAchAutoTransferListPdf: TransferApi.getAchAutoTransferListPdf,
    getAchAutoTransferDetailsPdf: TransferApi.getAchAutoTransferDetailsPdf,
    getDepositAutoTransferDetailsPdf: TransferApi.getDepositAutoTransferDetailsPdf,
    getAutoTransferDetail: TransferApi.getAutoTransferDetail,
    achCancel: TransferApi.achCancel,
    achCancelTransaction: TransferApi.achCancelTransaction,
    disableTransfer: TransferApi.disableTransfer,
  },
  contact: { list: ContactApi.list },
  polpay: { list: PolpayApi.list, activeOrDeactive: PolpayApi.activeOrDeactive },
  paymentServices: {
    list: PaymentServicesApi.list,
    preview: PaymentServicesApi.preview,
    cardPay: PaymentServicesApi.cardPay,
    depositPay: PaymentServicesApi.depositPay,
  },
  PaymentBillServices: {
    addToFavorite: PaymentApi.saveFavoriteBill,
    addToFavoriteByGroup: PaymentApi.saveFavoriteBillsByGroup,
    removeFavoriteBill: PaymentApi.removeFavoriteBill,
    favoriteBillList: PaymentApi.favoriteBillList,
    billPreview: PaymentApi.billPreview,
    getBillConstraints: PaymentApi.getBillConstraints,
    batchBillPayment: PaymentApi.batchBillPayment,
  },
  account: {
    inaugurateDeposit: AccountApi.inaugurateDeposit,
    getCustomerSignatures: AccountApi.getCustomerSignatures,
    getDepositForInaugurationList: AccountApi.getDepositForInaugurationList,
    getSourceAccountList: AccountApi.getSourceAccountList,
    inaugurateDepositPreview: AccountApi.inaugurateDepositPreview,
    changeUserPassword: AccountApi.changeUserPassword,
    changeUserName: AccountApi.changeUsername,
    resetPassword: AccountApi.resetPassword,
    passwordStrength: AccountApi.passwordStrength,
  },
  report: {
    getAutoAchTransferList: ReportApi.getAchTransferList,
    getAutoAchTransferDetail: ReportApi.getAchTransactionDetail,
  },
};
