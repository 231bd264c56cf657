import { DigitalSigningUtils, Services } from '#/kit/utils';
import type { StateInquiryDetails } from '#/models/CustomerState';
import type { Commissions } from '#/network/services/onboardingServices';

type Request = Parameters<typeof Services.getDefineCustomerCommissions>[0];
type Wish = Pick<Request, 'defineCustomerInaugurateDeposit' | 'activateSms' | 'issueCard'>;

const NOTHING_MORE: Wish = { defineCustomerInaugurateDeposit: {}, activateSms: {}, issueCard: {} };

/**
 * Asks for the bank's fees for serving a customer by his certificate, and for what he orders with it, such as a card.
 */
export async function askCommissions(
  { state }: StateInquiryDetails,
  wish: Wish = NOTHING_MORE,
): Promise<Commissions> {
  // Without the phone number of the certificate's holder, the bank names its usual fees.
  const holder = await DigitalSigningUtils.getUser().catch(() => null);
  const authenticate = { rawData: holder?.phoneNumber };
  return (await Services.getDefineCustomerCommissions({ customerState: state, authenticate, ...wish })).data;
}
