import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { lastThirtyDays } from '../lastThirtyDays';
import type { Fields } from '../fields';

const { kartabl } = ApiMapping;

/** Documents that wait for the customer's signature. */
export const KartablApi = {
  getSignableKartablList: api<{ kartablList: unknown[]; hasMoreItem?: boolean }>(
    kartabl.getSignableKartablList,
  ).from((filter: object) => ({ ...filter, ...lastThirtyDays(filter) })),
  downloadSignableKartablFile: api<{ contentFile?: string }>(kartabl.downloadSignableKartablFile).record<
    Fields<'requestId' | 'createdTime' | 'attachmentId'>
  >(),
};
