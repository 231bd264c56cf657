import { randomInt } from 'node:crypto';
import { SMS_MARKERS, TICKET } from './configuration';
import { ownBank } from './ownBank';
import { Refusal } from './refusal';
import type { Session } from './sessions';
import type { Language } from './texts';
import type { World } from './world';

export const GOOD_FOR_MS = 3 * 60_000;
const TRIES = 3;

/** Sends a code by SMS, in the words by which apps find it in the message. */
export function sendCode(world: World, to: string, digits: number, language: Language): string {
  const code = String(randomInt(10 ** digits)).padStart(digits, '0');
  const words =
    language === 'fa'
      ? `بانک ${ownBank().name.fa}\n${SMS_MARKERS[0]} ${code}\nاین کد را به هیچ‌کس نگویید.`
      : `${ownBank().name.en} Bank\n${SMS_MARKERS[1]} ${code}\nTell this code to nobody.`;
  world.send(to, words);
  return code;
}

export function sendTicket(world: World, session: Session, to: string, service: string, language: Language) {
  const code = sendCode(world, to, TICKET.digits, language);
  session.ticket = { service, code, until: world.now() + GOOD_FOR_MS, tries: TRIES };
}

/** Uses up the code that was sent for this service; throws when it is wrong, old or tried too often. */
export function redeemMessage(world: World, session: Session, service: string, code: unknown, key: string) {
  const { ticket } = session;
  const isGood =
    ticket?.service === service && ticket.code === code && world.now() <= ticket.until && ticket.tries > 0;
  if (isGood) session.ticket = undefined;
  else {
    if (ticket) ticket.tries -= 1;
    throw new Refusal(key);
  }
}

/** Like `redeemMessage`, but a one-time password from the customer's own generator is valid too. */
export function redeemTicket(world: World, session: Session, service: string, code: unknown, key: string) {
  const { cif } = session.customer ?? {};
  if (cif && world.generators.redeem(cif, 'MODERN_FIRST_PASSWORD', code)) return;
  redeemMessage(world, session, service, code, key);
}
