import { AppConstants } from '#/app/AppConstants';

/** What somebody who has identified himself with a certificate still has to do to become a customer of the bank. */
export const State = AppConstants.DEFINE_CUSTOMER_STATE;

/** The state of somebody's last request to become a customer of the bank. */
export const RequestState = {
  IN_PROGRESS: 'IN_PROGRESS',
  FAILED: 'FAILED',
  SUCCESSFUL: 'SUCCESSFUL',
} as const;

/** Errors that only a branch of the bank can solve. Their texts are in `i18n.digitalSigning.errors.blockError`. */
export const blockerErrors = {
  DuplicateMobileNumberException: 'DuplicateMobileNumberException',
  CustomerInBlacklistException: 'CustomerInBlacklistException',
  InvalidShahabCodeException: 'InvalidShahabCodeException',
  CustomerAgeLimitException: 'CustomerAgeLimitException',
  CustomerInSuspectListException: 'CustomerInSuspectListException',
  HighRiskCustomerException: 'HighRiskCustomerException',
} as const;

/** The bank's answer on how far somebody has come in becoming a customer. The screens of that flow pass it on. */
export interface StateInquiryDetails {
  readonly state?: string;
  readonly requestState?: string;
  /** Why this person's last request to become a customer has failed. */
  readonly error?: string;
  readonly username?: string;
  readonly commissionRequired?: boolean;
  readonly address?: string;
  readonly postalCode?: string;
  /**
   * Owner of the deposit that the last request to become a customer has opened. The next three fields describe the
   * deposit too.
   */
  readonly ownerName?: string;
  readonly depositType?: string;
  readonly inauguratedDeposit?: string;
  readonly branchName?: string;
}
