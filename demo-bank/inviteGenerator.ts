import { TICKET } from './configuration';
import type { Customer } from './customers';
import type { GeneratorType } from './generators';
import { sendCode } from './tickets';
import type { World } from './world';

/**
 * The text of the QR code with which a phone can generate the customer's one-time passwords. The code that confirms
 * this goes to his phone by SMS.
 */
export function inviteGenerator(world: World, { cif, mobileNumber }: Customer, type?: GeneratorType) {
  const code = sendCode(world, mobileNumber, TICKET.digits, 'en');
  const content = {
    token: world.generators.invite({ cif, type, code }),
    cif,
    verificationCodeLength: String(TICKET.digits),
    serviceChannelOtpType: type,
    channelNameInAuthServer: 'CARD',
  };
  return { text: JSON.stringify(content) };
}
