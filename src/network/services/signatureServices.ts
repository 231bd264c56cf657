import type { ChequeRecord } from '../apis/DigitalChequeApi';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { binds, get, pays, post } from './request';

/**
 * The bank's names for the operations whose text to sign comes from the bank. For all other operations the app has that
 * text already.
 */
const SIGNED_SERVICES: Readonly<Record<string, string>> = {
  normalTransfer: 'DEPOSIT_TO_DEPOSIT_TRANSFER',
  depositToCardTransfer: 'DEPOSIT_TO_CARD_TRANSFER',
  rtgsTransfer: 'RTGS_TRANSFER',
  achNormalTransfer: 'ACH_TRANSFER',
  instantTransfer: 'POL_TRANSFER',
  twoPhaseLoginWithDigitalSignature: 'LOGIN',
  changeUnlimitedCardSecondPinState: 'UNLIMITED_CARD_SECOND_PIN_STATE',
  changeCardSecondPinState: 'CARD_SECOND_PIN_STATE',
  setCardSecondPin: 'SET_CARD_SECOND_PIN',
  setCardFirstPin: 'SET_CARD_FIRST_PIN',
};

interface InquiryAnswer {
  readonly data?: ChequeRecord;
  /** Set instead of `data` if the customer asks about a cheque that he has written himself. */
  readonly inquiryChequeResult?: ChequeRecord;
}

/** Digital signatures, and the cheque actions that need them. */
export const signatureServices = {
  getCertificateAuthorityMap: () =>
    get('digitalSignature/certificateAuthorityMap').send<Record<string, string[]>>(undefined),
  generateDigitalSignatureRawData: post<{ digitalSignatureInfo?: { rawData?: string } }>(
    'digitalSignature/generateRawData',
  ).from((params: { readonly serviceName: string; readonly serviceInfo?: unknown }) => ({
    serviceName: SIGNED_SERVICES[params.serviceName],
    serviceInfo: params.serviceInfo,
  })),
  confirmDigitalSignature: pays('digitalSignature/confirm').fields('transactionId', 'signature?', 'status'),
  revokeNamadCertificate: binds('digitalSignature/revokeNamadCertificate').record<Fields<'revokeReason'>>(),

  getChequeInquiry: ({ inquiryType, sayadId }: { readonly inquiryType: string; readonly sayadId: string }) =>
    post(`digitalCheque/${inquiryType}`).send<InquiryAnswer>({ sayadId }),
  giveBackAcceptReject: (
    params: { readonly action: string } & Fields<'sayadId' | 'description?' | 'signers?'>,
  ) => binds(`digitalCheque/${params.action}`).write(pick(params, 'sayadId', 'description', 'signers')),
};
