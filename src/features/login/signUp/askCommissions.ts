import { DigitalSigningUtils, Services } from '#/kit/utils';
import type { StateInquiryDetails } from '#/models/CustomerState';
import type { Commissions } from '#/network/services/onboardingServices';

type Request = Parameters<typeof Services.getDefineCustomerCommissions>[0];
type Wish = Pick<Request, 'defineCustomerInaugurateDeposit' | 'activateSms' | 'issueCard'>;

const NOTHING_MORE: Wish = { defineCustomerInaugurateDeposit: {}, activateSms: {}, issueCard: {} };

/** What the bank wants for serving somebody by his certificate, and for what he wishes besides. */
export async function askCommissions(
  { state }: StateInquiryDetails,
  wish: Wish = NOTHING_MORE,
): Promise<Commissions> {
  // Without it the bank names its usual commissions.
  const holder = await DigitalSigningUtils.getUser().catch(() => null);
  const authenticate = { rawData: holder?.phoneNumber };
  return (await Services.getDefineCustomerCommissions({ customerState: state, authenticate, ...wish })).data;
}
