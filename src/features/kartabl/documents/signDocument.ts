import { i18n } from '#/i18n';
import { showError } from '#/kit/ui';
import { DigitalSigningUtils } from '#/kit/utils';
import { describeSigningError } from '#/security/certificates/SigningError';
import type { SignableDocument } from '#/network/apis/KartablApi';
import type { AttachedFile } from '#/network/services/kartablServices';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';

/** The content of a document as the customer has read it. Exactly this is signed. */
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
 * Signs exactly the files that the customer has opened, never newer ones. Returns undefined if he can't sign; he has
 * then been told why.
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
    // A signature for empty data could be attached to any document.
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
