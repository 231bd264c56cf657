import { AppConstants } from '#/app/AppConstants';

const { CONSTRAINTS } = AppConstants.TRANSFER;

/** Which second factors the customer must give for a payment from a deposit. */
export function demandedProofs(constraints: readonly string[] = [], toOwnTransfer = false) {
  const demands = (name: string) => constraints.includes(name);
  const demandsToOthers = (name: string) => !toOwnTransfer && demands(name);
  return {
    showSecondPassword:
      demands(CONSTRAINTS.SECOND_PASSWORD) || demandsToOthers(CONSTRAINTS.SECOND_PASSWORD_TO_OTHERS),
    showTicket: demands(CONSTRAINTS.TICKET) || demandsToOthers(CONSTRAINTS.TICKET_TO_OTHERS),
    showOtpCounter: demands(CONSTRAINTS.OTP_COUNTER),
    showOtpChallenge: demands(CONSTRAINTS.OTP_CHALLENGE),
  };
}
