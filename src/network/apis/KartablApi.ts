import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { lastThirtyDays } from '../lastThirtyDays';
import { kartablServices } from '../services/kartablServices';

const { kartabl } = ApiMapping;

export interface DocumentMember {
  readonly name?: string;
  /** One of `i18n.kartabl.memberRoles`. */
  readonly role?: string;
  /** One of `i18n.kartabl.status.member`. */
  readonly signatureStatus?: string;
  readonly signatureDate?: number;
  readonly note?: string;
}

/** A document that several people sign. */
export interface SignableDocument {
  readonly requestId: string;
  readonly createdTime: number;
  readonly title?: string;
  readonly description?: string;
  readonly groupName?: string;
  readonly expirationTime?: number;
  readonly status?: string;
  /** What this customer has said about the document: one of `SIGNABLE_KARTABL.USER_STATUS`. */
  readonly signatureStatus?: string;
  readonly members?: readonly DocumentMember[];
  readonly allowedCertificateTypes?: readonly ('NAMAD' | 'ETEMAD')[];
}

/** Documents that wait for the customer's signature. */
export const KartablApi = {
  getSignableKartablList: api<{ kartablList?: readonly SignableDocument[]; hasMoreItem?: boolean }>(
    kartabl.getSignableKartablList,
  ).from((filter: object) => ({ ...filter, ...lastThirtyDays(filter) })),
  downloadSignableKartablFile: kartablServices.downloadSignableKartablFile,
};
