import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { trackIdGenerator } from '#/utils/text/serverTexts';
import { amount, LOAN, ORDERS, proveCard, SAVINGS } from '../examples';
import { testOperations } from '../testOperations';

testOperations({
  'deposit/inaugurateDeposit': () =>
    Apis.account.inaugurateDeposit({
      depositType: '810',
      depositBranchCode: '120',
      currency: 'IRR',
      withdrawableAmount: amount,
      withdrawableDeposit: SAVINGS,
      signatureId: 'latin',
    }),
  'deposit/closeDeposit': ORDERS['deposit/closeDeposit'],
  'loan/deposit/pay': ORDERS['loan/deposit/pay'],
  'loan/card/pay': async () => {
    const { data } = await Services.loanCardPreview({ amount, loanNumber: LOAN });
    return Services.loanCardPay({ ...(await proveCard()), ...data, amount, loanNumber: LOAN });
  },
  'loan/changeAutoPaymentDeposit': () =>
    Services.changeLoanAutoPaymentDeposit({ loanNumber: LOAN, depositNumber: SAVINGS }),
  'polPay/activeOrDeactivatePolPay': () =>
    Apis.polpay.activeOrDeactive({
      customerCif: User.getInstance().cif,
      iban: 'IR099900000012080045302171',
      activationStatus: true,
      trackId: trackIdGenerator(36),
    }),
  'notification/mobileBank/activatePacket': () =>
    Apis.notification.activatePacket({ packetId: '102', autoExtend: false, depositNumber: SAVINGS }),
  'notification/mobileBank/deactivateAutoExtend': () =>
    Apis.notification.deactivateAutoExtend({ customerId: User.getInstance().cif }),
  'notification/mobileBank/registerToMediaGroup': () =>
    Services.registerToMediaGroup({ mediaGroupId: '20', depositNumber: SAVINGS }),
  'notification/mobileBank/activateMessagingSubscription': () =>
    Services.activateMessagingSubscription({ commissionDepositNumber: SAVINGS }),
  'notification/mobileBank/removeActiveDevice': () => Services.removeActiveDevice({ platformId: '70311' }),
});
