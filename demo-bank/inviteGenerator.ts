import { TICKET } from './configuration';
import type { Customer } from './customers';
import type { GeneratorType } from './generators';
import { sendCode } from './tickets';
import type { World } from './world';

/** The text of the QR code that a branch prints. The code that confirms it goes to the customer's phone. */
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
