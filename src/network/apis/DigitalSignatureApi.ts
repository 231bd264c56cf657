import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { digitalSignature } = ApiMapping;

export interface Commission {
  readonly description?: string;
  readonly amount?: string | number;
}

/** Asks for the commission for a signing certificate, and pays it. */
export const DigitalSignatureApi = {
  getLumoraCommission: api<{ commissions: readonly Commission[]; totalAmount?: number }>(
    digitalSignature.getLumoraCommission,
  ).record<Fields<'serviceType'>>(),
  withdrawLumoraCommission: command('pays', digitalSignature.withdrawLumoraCommission)
    .answers<{ commissionToken?: string }>()
    .record<Fields<'serviceType' | 'depositNumber'>>(),
};
