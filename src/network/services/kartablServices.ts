import type { KartablItem } from '#/models/KartablItem';
import type { Demand } from '#/models/PaymentInfo';
import type { Fields } from '../fields';
import { lastThirtyDays } from '../lastThirtyDays';
import { pick } from '../operation';
import { binds, get, pays, post } from './request';

const listWith = (defaults: object) =>
  post<{ totalRecords?: number; kartablList?: readonly KartablItem[] }>('kartabl/list').from(
    (params: object) => ({
      ...defaults,
      ...params,
    }),
  );

const decideWith = (action: 'APPROVE' | 'DENY') =>
  pays('kartabl/approve/do').from((params: Fields<'kartablId' | 'note?' | 'constraints?'>) => ({
    ...pick(params, 'kartablId', 'note', 'constraints'),
    action,
  }));

/** Somebody who has a part in a request that several people must approve. */
export interface KartablUser {
  readonly name?: string;
  /** "CREATOR", "APPROVER", "EXECUTOR" or "STAKE_HOLDER". */
  readonly role?: string;
  readonly gender?: string;
  readonly lastAction?: string;
  readonly lastActionDate?: number;
  readonly lastActionNote?: string;
}

export interface KartablDetail extends KartablItem {
  readonly referenceId?: string;
  readonly expireDate?: number;
  readonly description?: string;
  readonly users?: readonly KartablUser[];
  /** What this customer may do with the request now, in capital letters. */
  readonly actions?: readonly string[];
  /** The details of the request. Each service has its own fields. */
  readonly serviceDetail?: Readonly<Record<string, unknown>>;
}

export interface AttachedFile {
  readonly attachmentId: string;
  readonly fileName?: string;
}

/** Operations and documents that wait for the customer. */
export const kartablServices = {
  getKartabls: listWith({ length: 10 }),
  getKartablsForNotificationCenter: listWith({ length: 10_000 }),
  getActionableKartabl: listWith({ length: 1, onlyActionable: true }),
  getKartablDetail: get<{ kartablDetail: KartablDetail }>('kartabl/detail').fields('kartablId'),
  markItemAsRead: post('kartabl/markAsRead').from((params: Fields<'kartablId?'>) => ({
    kartablReadRequests: [pick(params, 'kartablId')],
  })),
  previewApproveKartabl: post<Demand>('kartabl/approve/preview').fields('amount?', 'currency?'),
  approveKartabl: decideWith('APPROVE'),
  denyKartabl: decideWith('DENY'),
  previewExecuteKartabl: post<Demand>('kartabl/execute/preview').fields('amount?', 'currency?'),
  executeKartabl: pays('kartabl/execute/do').fields('kartablId', 'note?', 'constraints?'),
  cancelKartabl: binds('kartabl/cancel').fields('kartablId', 'note?'),

  getSignableKartablGroups: get<readonly string[]>('kartabl/getSignableKartablGroups').empty(),
  getAwaitingSignableKartablCount: post('kartabl/getAwaitingSignableKartablCount').from(
    (params: Fields<'fromDate' | 'toDate'>) => lastThirtyDays(params),
  ),
  getSignableKartablFiles: get<{
    signDataDto?: { dataToBeSigned?: string };
    attachmentFileDtoList?: readonly AttachedFile[];
    versionId: number;
  }>('kartabl/getSignableKartablFiles').from(
    (params: Fields<'requestId' | 'createdTime' | 'receiveFileContent?'>) => ({
      ...pick(params, 'requestId', 'createdTime'),
      receiveFileContent: params.receiveFileContent ?? false,
    }),
  ),
  downloadSignableKartablFile: get<{ contentFile?: string }>('kartabl/downloadSignableKartablFile').fields(
    'requestId',
    'createdTime',
    'attachmentId',
  ),
  signatureSignableKartabl: binds('kartabl/signatureSignableKartabl').fields(
    'requestId',
    'createdTime',
    'versionId',
    'signedAttachmentList?',
    'signedData?',
    'signatureStatus',
    'note?',
  ),
};
