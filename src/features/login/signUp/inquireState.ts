import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { showFailure } from '#/kit/ui';
import { GeneralUtils, Services } from '#/kit/utils';
import { RequestState, type StateInquiryDetails } from '#/models/CustomerState';
import { isRefusal } from '#/network/ServiceCallError';
import { signAsHolder } from '#/security/certificates/signAsHolder';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';

const IN_PROGRESS = 'define_customer_process_in_progress_error';

function explain(error: unknown): void {
  if (!isRefusal(error, IN_PROGRESS)) {
    showFailure(error);
    return;
  }
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: ScreensName.defineCustomer.userEnrollmentDetails,
    title: i18n.digitalSigning.inaugurateDeposit,
    passProps: {
      stateInquiryDetailsObject: { requestState: RequestState.IN_PROGRESS },
      isInProgress: true,
    },
  });
}

/**
 * Asks the bank what the certificate's holder still needs, such as a login or a deposit. If there is no answer, the
 * customer has been told why, or sees the request that the bank is still processing.
 */
export async function inquireState(): Promise<StateInquiryDetails | undefined> {
  const signed = await signAsHolder(SignServiceNames.getCustomerStateInquiryDetail);
  if (!signed) return undefined;
  try {
    return (await Services.stateInquiryDetails(signed)).data;
  } catch (error) {
    explain(error);
    return undefined;
  }
}
