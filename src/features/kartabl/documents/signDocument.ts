import { i18n } from '#/i18n';
import { showError } from '#/kit/ui';
import { DigitalSigningUtils } from '#/kit/utils';
import { describeSigningError } from '#/security/certificates/SigningError';
import type { SignableDocument } from '#/network/apis/KartablApi';
import type { AttachedFile } from '#/network/services/kartablServices';
import { SignServiceNames } from '#/security/SignServiceNames';

/** What is to be signed, as the customer has read it. */
export interface DocumentContent {
  readonly versionId: number;
  readonly dataToBeSigned?: string;
  readonly files: readonly AttachedFile[];
}

interface Signatures {
  readonly signedData?: string;
  readonly signedAttachmentList?: readonly {
    readonly attachmentId: string;
    readonly signedContent?: string;
  }[];
}

const signersOf = ({ allowedCertificateTypes }: SignableDocument) => ({
  allowedCertificateTypes,
  serviceName: SignServiceNames.signatureSignableKartabl,
});

/**
 * Signs the very files that were opened, never newer ones. Nothing when the customer has been told what keeps him
 * from signing.
 */
export async function signDocument(
  document: SignableDocument,
  { files, dataToBeSigned }: DocumentContent,
  contents: ReadonlyMap<string, string>,
): Promise<Signatures | undefined> {
  const signers = signersOf(document);
  let canSign = false;
  await DigitalSigningUtils.checkDigitalSigningCertificate({ ...signers, onExist: () => (canSign = true) });
  if (!canSign) return undefined;
  const { signError } = i18n.digitalSigning.errors;
  if (files.length === 0) {
    // A signature under nothing would fit whatever is laid over it.
    if (!dataToBeSigned) {
      showError(i18n.general.error, signError);
      return undefined;
    }
    const request = { ...signers, rawData: dataToBeSigned };
    const signedData = await DigitalSigningUtils.sign(request).catch(() => undefined);
    return signedData === undefined ? undefined : { signedData };
  }
  try {
    const data = files.map(({ attachmentId }) => contents.get(attachmentId) ?? '');
    const signed = await DigitalSigningUtils.signPdf({ ...signers, data });
    return {
      signedAttachmentList: files.map(({ attachmentId }, place) => ({
        attachmentId,
        signedContent: signed[place],
      })),
    };
  } catch (error) {
    showError(i18n.general.error, describeSigningError(error) ?? signError);
    return undefined;
  }
}
