import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

export const ContactApi = {
  list: api<{ contacts: unknown[] }>(ApiMapping.contact.list).record<Fields<'length'>>(),
};
