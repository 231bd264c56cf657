import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Loose } from '../operation';

export const ContactApi = {
  list: api<{ contacts: unknown[] }>(ApiMapping.contact.list).record<Loose<'length'>>(),
};
