import { accountServices } from './services/accountServices';
import { cardServices } from './services/cardServices';
import { customerServices } from './services/customerServices';
import { depositServices } from './services/depositServices';
import { everydayServices } from './services/everydayServices';
import { kartablServices } from './services/kartablServices';
import { loanServices } from './services/loanServices';
import { notificationServices } from './services/notificationServices';
import { onboardingServices } from './services/onboardingServices';
import { otpServices } from './services/otpServices';
import { paymentServices } from './services/paymentServices';
import { processServices } from './services/processServices';
import { reportServices } from './services/reportServices';
import { sessionServices } from './services/sessionServices';
import { signatureServices } from './services/signatureServices';
import { transferServices } from './services/transferServices';
import { session } from './session';

/**
 * The operations of the bank's server, one function each. Reads are repeated automatically after an expired session.
 * Operations that can't be taken back only return a `Command`, which `security/payment` sends.
 */
export const Services = {
  ...sessionServices,
  ...accountServices,
  ...customerServices,
  ...onboardingServices,
  ...everydayServices,
  ...transferServices,
  ...paymentServices,
  ...reportServices,
  ...cardServices,
  ...depositServices,
  ...loanServices,
  ...kartablServices,
  ...processServices,
  ...signatureServices,
  ...otpServices,
  ...notificationServices,
};

session.setFarewell((cookie) => Services.logout(cookie));
