import type { Commission } from '#/network/apis/DigitalSignatureApi';
import type { BaseScreenProps } from '#/ui/base/BaseScreen';
import type { CertificateType } from '../CertificateType';

/** With these the screens between an enrolment and its payment are opened. */
export interface CommissionRoadProps extends BaseScreenProps {
  readonly certificate: CertificateType;
  readonly commissions?: readonly Commission[];
  readonly totalCommission: number;
}

/** The bank's names for paying for a certificate. */
export const CommissionServiceType: Readonly<Record<CertificateType, string>> = {
  NAMAD: 'ISSUE_NAMAD_CERTIFICATE',
  ETEMAD: 'ISSUE_SMART_TRUST_CERTIFICATE',
};
