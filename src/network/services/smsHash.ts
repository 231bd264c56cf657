import { SmsHandlerType } from '#/app/ClientFeatures';
import { System } from '#/app/System';

/** The phone hands over an SMS without asking only when the bank has put the app's hash into it. */
export function smsHash(): { readonly appHashForSMS?: string } {
  const { clientFeatures, deviceInfo } = System.getInstance();
  return clientFeatures.smsInputHandler === SmsHandlerType.RETRIEVER
    ? { appHashForSMS: deviceInfo.appHashForSMS }
    : {};
}
