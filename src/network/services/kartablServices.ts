import { lastThirtyDays } from '../lastThirtyDays';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { binds, get, pays, post } from './request';

interface Proofs {
  readonly constraints?: readonly string[];
  readonly otpChallengeValues?: unknown;
}

const listWith = (defaults: object) =>
  post<{ totalRecords?: number; kartablList: unknown[] }>('kartabl/list').from((params: object) => ({
    ...defaults,
    ...params,
  }));

const decideWith = (action: 'APPROVE' | 'DENY') =>
  pays('kartabl/approve/do').from((params: Fields<'kartablId' | 'note?' | 'constraints?'>) => ({
    ...pick(params, 'kartablId', 'note', 'constraints'),
    action,
  }));

/** Operations and documents that wait for the customer. */
export const kartablServices = {
  getKartabls: listWith({ length: 10 }),
  getKartablsForNotificationCenter: listWith({ length: 10_000 }),
  getActionableKartabl: listWith({ length: 1, onlyActionable: true }),
  getKartablDetail: get<{ kartablDetail?: unknown }>('kartabl/detail').fields('kartablId'),
  markItemAsRead: post('kartabl/markAsRead').from((params: Fields<'kartablId?'>) => ({
    kartablReadRequests: [pick(params, 'kartablId')],
  })),
  previewApproveKartabl: post<Proofs>('kartabl/approve/preview').fields('amount?', 'currency?'),
  approveKartabl: decideWith('APPROVE'),
  denyKartabl: decideWith('DENY'),
  previewExecuteKartabl: post<Proofs>('kartabl/execute/preview').fields('amount?', 'currency?'),
  executeKartabl: pays('kartabl/execute/do').fields('kartablId', 'note?', 'constraints?'),
  cancelKartabl: binds('kartabl/cancel').fields('kartablId', 'note?'),

  getSignableKartablGroups: get<unknown[]>('kartabl/getSignableKartablGroups').empty(),
  getAwaitingSignableKartablCount: post('kartabl/getAwaitingSignableKartablCount').from(
    (params: Fields<'fromDate' | 'toDate'>) => lastThirtyDays(params),
  ),
  getSignableKartablFiles: get<{
    signDataDto?: { dataToBeSigned?: string };
    attachmentFileDtoList?: unknown[];
    versionId: number;
  }>('kartabl/getSignableKartablFiles').from(
    (params: Fields<'requestId' | 'createdTime' | 'receiveFileContent?'>) => ({
      ...pick(params, 'requestId', 'createdTime'),
      receiveFileContent: params.receiveFileContent ?? false,
    }),
  ),
  downloadSignableKartablFile: get('kartabl/downloadSignableKartablFile').fields(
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
