import { randomBytes, randomInt } from 'node:crypto';
import { TICKET } from '../configuration';
import type { Card } from '../cards';
import type { Customer } from '../customers';
import { open, seal } from '../envelope';
import { type GeneratorType, isGeneratorType } from '../generators';
import { operation } from '../operation';
import { illegalRequest, Refusal } from '../refusal';
import type { Session } from '../sessions';
import { checkFace } from '../signatures';
import { GOOD_FOR_MS, redeemMessage, sendCode, sendTicket } from '../tickets';
import type { World } from '../world';

const PIN_DIGITS = 6;

/** The part of a request to activate a generator of one-time passwords that the phone encrypts for the bank alone. */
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

/**
 * Lets the card accept codes from its holder's generator of one-time passwords, and for a while also the code `sent` by
 * SMS.
 */
function allowDynamicPins(world: World, { cif }: Customer, card: Card, sent?: string): void {
  const until = world.now() + GOOD_FOR_MS;
  let left = sent;
  card.redeemDynamicPin = (pin) => {
    if (pin !== left || world.now() > until) return world.generators.redeem(cif, 'CARD_SECOND_PASSWORD', pin);
    left = undefined;
    return true;
  };
}

/**
 * A customer whose second factor is missing gets no generator of one-time passwords, since these could replace that
 * factor.
 */
function findProvenCustomer({ customer, stage }: Session): Customer {
  if (!customer || stage !== 'customer') throw new Refusal('constraint_permission_error');
  return customer;
}

/** Throws unless the message proves that the customer himself wants this generator of one-time passwords. */
function checkActivation(
  world: World,
  session: Session,
  cif: string,
  type: GeneratorType,
  message: ActivationMessage,
): void {
  const { token = '', verificationCode = '', activationType } = message;
  if (token && world.generators.accept(token, cif, type, verificationCode)) return;
  if (session.customer?.cif !== cif) throw new Refusal('invalid_credential_error');
  findProvenCustomer(session);
  if (activationType === 'LUMORA_TOKEN') checkFace(session, verificationCode);
  else redeemMessage(world, session, `${type} ${token}`, verificationCode, 'invalid_credential_error');
}

export const generatorOperations = [
  operation({
    method: 'POST',
    path: 'otp/v2/requestOtp',
    access: 'session',
    fields: {
      pan: 'text',
      amount: 'amount?',
      otpRequestType: 'text',
      detail: 'record',
      appHashForSMS: 'text?',
    },
    answer({ world, input, language }) {
      for (const holder of world.customers) {
        const card = holder.cards.find(({ pan }) => pan === input.pan);
        if (!card) continue;
        if (card.status !== 'OK') throw new Refusal('invalid_card_error');
        const code = sendCode(world, holder.mobileNumber, PIN_DIGITS, language);
        allowDynamicPins(world, holder, card, code);
        return;
      }
      throw new Refusal('invalid_card_error');
    },
  }),

  operation({
    method: 'POST',
    path: 'otp/generateToken',
    access: 'session',
    fields: { otpTokenGenerationType: 'text', appHashForSMS: 'text?' },
    answer({ world, session, input, language }) {
      const { otpTokenGenerationType: type } = input;
      if (!isGeneratorType(type)) throw illegalRequest(`There is no generator of type "${type}".`);
      const customer = findProvenCustomer(session);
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
    answer({ world, session, input, agree }) {
      const { type, username, publicKey } = input;
      const customer = world.customers.find(({ cif }) => cif === username);
      if (!customer || !isGeneratorType(type)) throw new Refusal('invalid_credential_error');
      const secret = agree(publicKey);
      checkActivation(world, session, username, type, readMessage(input.cipherMessage, secret));
      const { seed, ...settings } = world.generators.activate(customer.cif, type);
      for (const card of customer.cards) allowDynamicPins(world, customer, card);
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
