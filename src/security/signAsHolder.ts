import { i18n } from '#/i18n';
import { showError } from '#/ui/overlays/notices';
import { describeSigningError } from './certificates/SigningError';
import { DigitalSigningUtils } from './DigitalSigningUtils';

/** Who has the certificate; nothing, and a word about it, when the phone can't tell. */
async function readHolder() {
  try {
    const holder = await DigitalSigningUtils.getUser();
    if (holder) return holder;
    showError(i18n.digitalSigning.errors.general);
  } catch (error) {
    showError(describeSigningError(error) ?? i18n.digitalSigning.errors.general);
  }
  return undefined;
}

/**
 * By which the bank knows somebody without a login: the certificate's holder signs his mobile number. Without a
 * signature he has been told why.
 */
export async function signAsHolder(serviceName: string) {
  const holder = await readHolder();
  if (!holder) return undefined;
  const { phoneNumber: rawData, traceId } = holder;
  try {
    const signature = await DigitalSigningUtils.sign({ serviceName, rawData, withNationalCode: true });
    return { rawData, signature, traceId };
  } catch {
    return undefined;
  }
}
