import { System } from '#/app/System';
import { GeneralUtils, OtpUtils } from '#/kit/utils';
import { Exceptions } from '#/network/Exceptions';
import { isRefusal } from '#/network/ServiceCallError';
import { LumoraBridge } from '#/security/certificates/LumoraBridge';
import { SigningError } from '#/security/certificates/SigningError';
import { SignServiceNames } from '#/security/SignServiceNames';

/** The second factors that a login can demand. */
export const LOGIN_CONSTRAINTS = { TICKET: 'ticket', DIGITAL_SIGNATURE: 'digitalSignature' } as const;

/** The present login code of the generator on this phone, if it has one that works. */
export async function generateLoginCode(): Promise<string | undefined> {
  if (!OtpUtils.isInternalOtpEnabled() || !(await OtpUtils.isModernOtpActive())) return undefined;
  return OtpUtils.getNewOtp('MODERN_FIRST_PASSWORD').catch(() => undefined);
}

/** The bank takes a code only once: until the next one comes, every login would be refused. */
export const mustWaitForNextCode = (username: string): Promise<boolean> =>
  OtpUtils.isLastOtpUsageLessThanOtpPeriod(username).catch(() => false);

/** Whether a face proves a login as well. */
export function offersFaceLogin(): boolean {
  const { mivoServerConfigs, appIsInOtpScreens } = System.getInstance();
  return appIsInOtpScreens
    ? OtpUtils.activationWithLumoraAuthentication()
    : Boolean(mivoServerConfigs.loginWithLumoraAuthentication) && GeneralUtils.appIsMobileBank();
}

/** A signature, or why there is none. Of a failure the customer has been told. */
type LoginSignature = { readonly digitalSignature: string } | 'noCertificate' | 'cancelled' | 'failed';

/** Whether the certificates on this phone are another person's. */
export async function hasForeignCertificates(nationalCode: string | undefined): Promise<boolean> {
  const holder = await LumoraBridge.getUser().catch(() => null);
  return Boolean(holder) && holder?.nationalCode !== nationalCode;
}

/** Signs the login with the certificate on this phone, if it is his. Fails when the login is over at the bank. */
export async function signLogin(nationalCode: string | undefined): Promise<LoginSignature> {
  const serviceName = SignServiceNames.twoPhaseLoginWithDigitalSignature;
  if (await hasForeignCertificates(nationalCode)) return 'noCertificate';
  try {
    const { DigitalSigningUtils } = await import('#/security/DigitalSigningUtils');
    const obstacle = await new Promise<'noCertificate' | 'failed' | undefined>((resolve, reject) => {
      DigitalSigningUtils.checkDigitalSigningCertificate({
        serviceName,
        handleEnrollModal: false,
        onExist: () => resolve(undefined),
        onNotExist: () => resolve('noCertificate'),
        onError: () => resolve('failed'),
      }).catch(reject);
    });
    return obstacle ?? { digitalSignature: await DigitalSigningUtils.sign({ serviceName }) };
  } catch (error) {
    if (!(error instanceof SigningError)) return 'failed';
    if (isRefusal(error.cause, Exceptions.InvalidSessionException)) throw error.cause;
    return error.code === 'userCanceled' ? 'cancelled' : 'failed';
  }
}
