import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { digitalSignature } = ApiMapping;

/** The commission for a signing certificate. */
export const DigitalSignatureApi = {
  getLumoraCommission: api<{ commissions: unknown[]; totalAmount?: number }>(
    digitalSignature.getLumoraCommission,
  ).record<Fields<'serviceType'>>(),
  withdrawLumoraCommission: command<{ commissionToken?: string }>(
    'pays',
    digitalSignature.withdrawLumoraCommission,
  ).record<Fields<'serviceType' | 'depositNumber'>>(),
};
