import { checkHolder } from '../cards';
import type { Customer } from '../customers';
import { type Call, operation } from '../operation';
import { ownBank } from '../ownBank';
import { illegalRequest, Refusal } from '../refusal';
import { text, type Text } from '../texts';
import { redeemMessage } from '../tickets';
import type { World } from '../world';
import { checkNewPassword, checkNewUsername } from './account';
import { ownCard } from './cards';

export const APP = 'MOBILE_SERVICES_GPRS';
const CHANNELS: readonly string[] = [APP, 'INTERNET_BANK', 'TELEPHONE_SERVICES'];

/** Services for which the bank sends a code to somebody who has only given a card number and a national code. */
export const SIGN_UP = 'SIGNUP';
export const RESET_PASSWORD = 'RESET_STATIC_PASSWORD';

const writeAgreement = (bank: Text) =>
  text(
    `<h1>شرایط استفاده از خدمات بانک ${bank.fa}</h1>
<p>نام کاربری و رمز عبور شما امضای شماست. آن‌ها را به هیچ‌کس، حتی به کارکنان بانک، نگویید.</p>
<ol>
<li>بانک هرگز از شما رمز عبور، رمز دوم کارت یا کد پیامکی نمی‌پرسد.</li>
<li>اگر گوشی یا کارت خود را گم کردید، بی‌درنگ به بانک خبر دهید.</li>
<li>دستورهایی که با رمز شما داده می‌شود، دستور شما به شمار می‌آید.</li>
<li>شماره موبایل ثبت‌شده نزد بانک باید به نام خودتان باشد.</li>
</ol>
<p>با تأیید این متن، کد امنیتی به شماره موبایل شما فرستاده می‌شود.</p>`,
    `<h1>Terms of ${bank.en} Bank's services</h1>
<p>Your username and your password are your signature. Tell them to nobody, not even to the bank's staff.</p>
<ol>
<li>The bank never asks for your password, your card's second PIN or a code that came by SMS.</li>
<li>Tell the bank at once when you have lost your phone or your card.</li>
<li>Orders given with your password count as your orders.</li>
<li>The mobile number that the bank knows must be registered in your own name.</li>
</ol>
<p>Once you confirm this text, a security code is sent to your mobile phone.</p>`,
  );

export function loginOf(customer: Customer, channel: string) {
  if (!CHANNELS.includes(channel)) throw illegalRequest(`There is no channel "${channel}".`);
  return channel === APP ? customer : customer.otherLogins.get(channel);
}

/**
 * Checks that the customer has entered the SMS code for this service, and the PIN of his card. Both count for one
 * request only.
 */
function checkShown({ session }: Call<'named'>, service: string): void {
  const { shown } = session;
  if (shown?.service !== service || !shown.hasCard) throw new Refusal('constraint_permission_error');
  session.shown = undefined;
}

export function isTaken({ customers }: World, channel: string, username: string): boolean {
  return customers.some((customer) => loginOf(customer, channel)?.username === username);
}

/**
 * Operations for choosing a password without a login. The customer enters a card number and his national code, then an
 * SMS code and the card's PIN.
 */
export const signUpOperations = [
  operation({
    method: 'GET',
    path: 'customers/channelInfo',
    access: 'named',
    fields: { name: 'text' },
    answer({ customer, input }) {
      const { username, password } = loginOf(customer, input.name) ?? {};
      return { isPasswordAvailable: Boolean(password), username: username || undefined };
    },
  }),

  operation({
    method: 'GET',
    path: 'account/agreement',
    access: 'named',
    answer: ({ language }) => writeAgreement(ownBank().name)[language],
  }),

  operation({
    method: 'POST',
    path: 'customers/validateTicket',
    access: 'named',
    fields: { ticket: 'text', serviceInfo: 'record' },
    answer({ world, session, input: { ticket, serviceInfo } }) {
      const service = String(serviceInfo.type);
      redeemMessage(world, session, service, ticket, 'invalid_ticket_error');
      session.shown = { service, hasCard: false };
    },
  }),

  operation({
    method: 'POST',
    path: 'card/authenticate',
    access: 'named',
    fields: { pan: 'text', pin: 'text', cvv2: 'text?', expirationDate: 'text?' },
    answer({ session, customer, input: { pan, ...proof } }) {
      checkHolder(ownCard(customer, pan), proof);
      session.shown = { ...session.shown, hasCard: true };
    },
  }),

  operation({
    method: 'POST',
    path: 'account/create',
    access: 'named',
    fields: { username: 'text', password: 'text', channelName: 'text' },
    answer(call) {
      const { world, customer } = call;
      const { username, password, channelName } = call.input;
      if (loginOf(customer, channelName)?.password) throw new Refusal('user_channel_already_exist_error');
      if (isTaken(world, channelName, username)) throw new Refusal('duplicate_entity_error');
      checkNewUsername(username);
      checkNewPassword(password, channelName);
      checkShown(call, SIGN_UP);
      if (channelName === APP) Object.assign(customer, { username, password });
      else customer.otherLogins.set(channelName, { username, password });
    },
  }),

  operation({
    method: 'POST',
    path: 'account/resetPassword',
    access: 'named',
    fields: { newPassword: 'text', channelName: 'text' },
    answer(call) {
      const { customer, input } = call;
      const login = loginOf(customer, input.channelName);
      if (!login?.password) throw new Refusal('invalid_credential_error');
      checkNewPassword(input.newPassword, input.channelName);
      checkShown(call, RESET_PASSWORD);
      login.password = input.newPassword;
      if (login === customer) customer.passwordDays = 90;
    },
  }),
];
