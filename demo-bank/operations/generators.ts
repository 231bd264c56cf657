import { randomBytes, randomInt } from 'node:crypto';
import { TICKET } from '../configuration';
import { open, seal } from '../envelope';
import { isGeneratorType } from '../generators';
import { operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import { redeemMessage, sendTicket } from '../tickets';

/** What the phone seals for the bank alone. */
interface ActivationMessage {
  readonly token?: string;
  readonly verificationCode?: string;
  readonly activationType?: string;
}

function readMessage(sealed: string, secret: Buffer): ActivationMessage {
  try {
    return JSON.parse(open(sealed, secret)) as ActivationMessage;
  } catch {
    throw new Refusal('invalid_key_exception', { message: 'The message of the activation is unreadable.' });
  }
}

export const generatorOperations = [
  operation({
    method: 'POST',
    path: 'otp/generateToken',
    access: 'session',
    fields: { otpTokenGenerationType: 'text', appHashForSMS: 'text?' },
    answer({ world, session, customer, input, language }) {
      const { otpTokenGenerationType: type } = input;
      if (!isGeneratorType(type)) throw illegalRequest(`There is no generator of type "${type}".`);
      if (!customer) throw new Refusal('constraint_permission_error');
      const token = randomBytes(12).toString('base64url');
      sendTicket(world, session, customer.mobileNumber, `${type} ${token}`, language);
      return {
        cif: customer.cif,
        otpTokenGenerationType: type,
        verificationCodeLength: TICKET.digits,
        token,
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'otp/activate',
    access: 'session',
    fields: { username: 'text', type: 'text', publicKey: 'text', cipherMessage: 'text' },
    answer({ world, session, customer, input, agree }) {
      const { type, username, publicKey } = input;
      if (!customer || customer.cif !== username || !isGeneratorType(type)) {
        throw new Refusal('invalid_credential_error');
      }
      const secret = agree(publicKey);
      const { token, verificationCode } = readMessage(input.cipherMessage, secret);
      redeemMessage(world, session, `${type} ${token}`, verificationCode, 'invalid_credential_error');
      const { seed, ...settings } = world.generators.activate(customer.cif, type);
      return { secretKey: seal(seed, secret), ...settings };
    },
  }),

  operation({
    method: 'GET',
    path: 'customers/otpChallengeValues',
    access: 'customer',
    answer: () => ({ otpChallengeValues: { first: String(randomInt(1000, 10_000)) } }),
  }),
];
