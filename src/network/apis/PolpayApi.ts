import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { polpay } = ApiMapping;

export interface PolPayIban {
  readonly depositNumber: string;
  readonly ibanNumber: string;
}

/** The instant payment service between banks. */
export const PolpayApi = {
  list: api<{ ibanList?: readonly PolPayIban[] }>(polpay.list).record<Fields<'cif'>>(),
  activeOrDeactive: command('binds', polpay.activeOrDeactive).record<
    Fields<'customerCif' | 'iban' | 'activationStatus' | 'trackId'>
  >(),
};
