import { operation } from '../operation';
import { Refusal } from '../refusal';
import { activatePackage, findSmsPackage } from '../smsPackages';
import { ownDeposit } from '../statement';

/** The SMS package for customers who don't choose one. */
const PACKAGE = '102';

export const messageSubscriptionOperations = [
  operation({
    method: 'GET',
    path: 'notification/mobileBank/getMessagingSubscriptionInfo',
    access: 'customer',
    answer({ customer: { sms, mobileNumber } }) {
      const { fee, months } = findSmsPackage(PACKAGE);
      return {
        responseData: {
          isPremium: sms.current !== undefined,
          membershipExpirationDate: sms.current?.until,
          contactMedias: { mediaAddress: mobileNumber },
          activateCommissionInfo: { amount: fee, currency: 'IRR', premiumActivationPeriod: months * 30 },
        },
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'notification/mobileBank/activateMessagingSubscription',
    access: 'customer',
    fields: { commissionDepositNumber: 'text' },
    answer({ world, customer, input: { commissionDepositNumber: depositNumber } }) {
      if (!ownDeposit(customer, depositNumber).canBeSource) throw new Refusal('invalid_deposit_error');
      activatePackage(world, customer, { packageId: PACKAGE, autoExtend: true, depositNumber });
      return { responseData: { membershipExpirationDate: customer.sms.current?.until } };
    },
  }),
];
