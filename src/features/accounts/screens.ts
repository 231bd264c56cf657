import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

export const accountScreens: ScreenTable = {
  [ScreensName.accountInfo.main]: async () => (await import('./AccountInfoScreen')).AccountInfoScreen,
  [ScreensName.accountInfo.cardSecondPinState]: async () =>
    (await import('./CardSecondPinStateScreen')).CardSecondPinStateScreen,
  [ScreensName.accountInfo.changeCardsMainDeposit]: async () =>
    (await import('./mainDeposit/ChangeCardsMainDepositScreen')).ChangeCardsMainDepositScreen,
  [ScreensName.accountInfo.changeMainDepositOfCardPreview]: async () =>
    (await import('./mainDeposit/ChangeCardsMainDepositPreviewScreen')).ChangeCardsMainDepositPreviewScreen,
  [ScreensName.accountInfo.changeCardsMainDepositConfirm]: async () =>
    (await import('./mainDeposit/ChangeCardsMainDepositConfirm')).ChangeCardsMainDepositConfirm,
  [ScreensName.accountInfo.closeDepositAgreement]: async () =>
    (await import('./closeDeposit/CloseDepositAgreement')).CloseDepositAgreement,
  [ScreensName.accountInfo.closeDepositPreview]: async () =>
    (await import('./closeDeposit/CloseDepositPreview')).CloseDepositPreview,
  [ScreensName.accountInfo.closeDepositConfirm]: async () =>
    (await import('./closeDeposit/CloseDepositConfirm')).CloseDepositConfirm,
  [ScreensName.accountInfo.openDeposit]: async () =>
    (await import('./openDeposit/OpenDepositScreen')).OpenDepositScreen,
  [ScreensName.accountInfo.openDepositAgreement]: async () =>
    (await import('./openDeposit/OpenDepositAgreement')).OpenDepositAgreement,
  [ScreensName.accountInfo.openDepositPreview]: async () =>
    (await import('./openDeposit/OpenDepositPreview')).OpenDepositPreview,
  [ScreensName.accountInfo.openDepositVerifyScreen]: async () =>
    (await import('./openDeposit/VerifyScreen')).VerifyScreen,
  [ScreensName.accountInfo.cardReplicationInfo]: async () =>
    (await import('./cardRequest/CardReplicationInfoScreen')).CardReplicationInfoScreen,
  [ScreensName.accountInfo.cardReplicationAddress]: async () =>
    (await import('./cardRequest/CardReplicationAddressScreen')).CardReplicationAddressScreen,
  [ScreensName.accountInfo.cardReplicationPan]: async () =>
    (await import('./cardRequest/CardReplicationPanScreen')).CardReplicationPanScreen,
  [ScreensName.accountInfo.cardReplicationConfirm]: async () =>
    (await import('./cardRequest/CardReplicationConfirmScreen')).CardReplicationConfirmScreen,
  [ScreensName.accountInfo.cardReplicationMessage]: async () =>
    (await import('./cardRequest/CardReplicationMessageScreen')).CardReplicationMessageScreen,
  [ScreensName.accountInfo.readAgreement]: async () =>
    (await import('./cardRequest/ReadAgreementScreen')).ReadAgreementScreen,
  [ScreensName.accountInfo.depositsToChoose]: async () =>
    (await import('./cardRequest/RegisterDebitCardScreen')).RegisterDebitCardScreen,
  [ScreensName.accountInfo.debitCardRequestError]: async () =>
    (await import('./cardRequest/DebitCardRequestErrorScreen')).DebitCardRequestErrorScreen,
  [ScreensName.accountInfo.sortDepositOrCards]: async () =>
    (await import('./SortDepositOrCards')).SortDepositOrCards,
  [ScreensName.calculateIban.menu]: async () => (await import('./iban/CalculateIbanMenu')).CalculateIbanMenu,
  [ScreensName.calculateIban.type]: async () => (await import('./iban/CalculateIbanType')).CalculateIbanType,
  [ScreensName.calculateIban.withDeposit]: async () =>
    (await import('./iban/CalculateIbanWithDeposit')).CalculateIbanWithDeposit,
  [ScreensName.calculateIban.withCard]: async () =>
    (await import('./iban/CalculateIbanWithCard')).CalculateIbanWithCard,
  [ScreensName.calculateIban.depositWithIban]: async () =>
    (await import('./iban/CalculateDepositWithIban')).CalculateDepositWithIban,
  [ScreensName.polpay.main]: async () => (await import('./polPay/PolPayScreen')).PolPayScreen,
};
