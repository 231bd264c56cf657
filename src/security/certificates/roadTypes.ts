import type { Commission } from '#/network/apis/DigitalSignatureApi';
import type { BaseScreenProps } from '#/ui/base/BaseScreen';
import type { CertificateType } from './CertificateType';

/** Props of the screens on which the customer pays the commission for a certificate. */
export interface CommissionRoadProps extends BaseScreenProps {
  readonly certificate: CertificateType;
  readonly commissions?: readonly Commission[];
  readonly totalCommission: number;
}

/** The bank's names for the payment of each certificate's commission. */
export const CommissionServiceType: Readonly<Record<CertificateType, string>> = {
  NAMAD: 'ISSUE_NAMAD_CERTIFICATE',
  ETEMAD: 'ISSUE_SMART_TRUST_CERTIFICATE',
};
