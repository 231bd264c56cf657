import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../operation';

export const CardlessCashApi = {
  registerCardlessCash: api(ApiMapping.cardlessCash.register).record<
    Fields<'amount' | 'title' | 'receiverMobileNumber' | 'depositNumber' | 'requestForOwner'>
  >(),
};
