import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { amount, proveCard, SAVINGS } from '../examples';
import { testOperations } from '../testOperations';

const BILLS = [
  { billId: '7748317400122', payId: '864000159' },
  { billId: '2310448200136', payId: '921500937' },
];
const TOP_UP = { mobileNumber: '09121234567', amount: 100_000 };
const CASH = { amount: String(amount), title: 'Taxi', depositNumber: SAVINGS, requestForOwner: true };
const GIFT = {
  chargeAmount: amount,
  currency: 'IRR',
  imageId: 'yalda',
  receiverMobile: '09121234567',
} as const;

/** The card number of a gift that the customer has bought for somebody else. */
async function findGift(): Promise<string> {
  const { data } = await Apis.giftCard.getPurchasedGiftCardList({
    issueDateFrom: 0,
    issueDateTo: Date.now(),
    giftCardStatus: 'NOT_ACTIVATED',
    length: 1,
  });
  return data.purchasedGiftCards![0]!.pan;
}

testOperations({
  'card/credit/payBill/do': () =>
    Services.creditDossierPayBill({
      dossierNumber: '1203004530217',
      payAmount: amount,
      depositNumber: SAVINGS,
      payFullSettlement: false,
      payFromAutomaticDeposit: false,
    }),
  'payments/bill/deposit/pay': () =>
    Apis.PaymentBillServices.batchBillPayment({
      paymentSource: 'DEPOSIT',
      depositNumber: SAVINGS,
      billList: BILLS,
    }),
  'payments/bill/card/pay': async () => {
    const { expirationDate: expDate, ...card } = await proveCard();
    return Apis.PaymentBillServices.batchBillPayment({
      paymentSource: 'CARD',
      card: { ...card, expDate },
      billList: BILLS,
    });
  },
  'payments/thirdParty/depositPayment': () =>
    Apis.paymentServices.depositPay({ paymentServiceId: '1102', depositNumber: SAVINGS }),
  'payments/thirdParty/payment': async () =>
    Services.paymentServicesPayment({
      paymentSource: 'CARD',
      ...(await proveCard()),
      paymentServiceId: '1102',
    }),
  'payments/topup/deposit/pay': () =>
    Services.topUpPayment({ paymentSource: 'DEPOSIT', depositNumber: SAVINGS, ...TOP_UP }),
  'payments/topup/card/pay': async () =>
    Services.topUpPayment({ paymentSource: 'CARD', ...(await proveCard()), ...TOP_UP }),
  'cardlessCash/registerCardlessCash': () => Apis.cardlessCash.register(CASH),
  'cardlessCash/cancelCardlessCash': async () => {
    await Apis.cardlessCash.register(CASH).carryOut();
    const { data } = await Services.getCardlessCashReport({ fromDate: 0, toDate: Date.now(), length: 50 });
    return Services.cancelCardlessCash(
      data.infos!.find(({ status }) => status === 'REGISTERED')!.referenceId,
    );
  },
  'giftCard/issueNewCard/payByDeposit': () =>
    Apis.giftCard.issueNewVirtualGiftCardByDeposit({ ...GIFT, depositNumber: SAVINGS }),
  'giftCard/issueNewCard/payByCard': async () =>
    Apis.giftCard.issueNewVirtualGiftCardByCard({ ...(await proveCard()), ...GIFT }),
  'giftCard/updateMobileAndTokenInfo': async () =>
    Apis.giftCard.generateNewToken({ pan: await findGift(), mobileNumber: '09121234567' }),
  'giftCard/regenerateToken': async () => Apis.giftCard.regenerateGiftCardToken({ pan: await findGift() }),
});
