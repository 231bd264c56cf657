import { operation } from '../operation';
import { Refusal } from '../refusal';
import type { Customer } from '../customers';
import type { World } from '../world';

const RULES = { minLength: 8, minStrengthLength: 4 };
/** Passwords for telephone banking are typed on a phone's keypad, so digits alone must do. */
const TELEPHONE_RULES = { minLength: 6, minStrengthLength: 1 };
const TELEPHONE = 'TELEPHONE_SERVICES';

const rulesOf = (channel?: string) => (channel === TELEPHONE ? TELEPHONE_RULES : RULES);

export function checkNewPassword(password: string, channel?: string): void {
  const canBeTyped = channel !== TELEPHONE || /^\d+$/.test(password);
  if (!canBeTyped || password.length < rulesOf(channel).minLength) {
    throw new Refusal('password_strength_level_error');
  }
}

export function checkNewUsername(username: string): void {
  if (!/^[0-9A-Za-z][0-9A-Za-z._-]{4,29}$/.test(username)) throw new Refusal('invalid_user_error');
}

function changePassword(customer: Customer, current: string, next: string): void {
  if (current !== customer.password) throw new Refusal('invalid_credential_error');
  if (next === current) throw new Refusal('password_strength_level_error');
  checkNewPassword(next);
  customer.password = next;
  customer.passwordDays = 90;
}

function changeUsername({ customers }: World, customer: Customer, current: string, next: string): void {
  if (current !== customer.username) throw new Refusal('invalid_credential_error');
  if (customers.some(({ username }) => username === next)) throw new Refusal('invalid_user_error');
  checkNewUsername(next);
  customer.username = next;
  customer.mustChangeUsername = false;
}

export const accountOperations = [
  operation({
    method: 'GET',
    path: 'account/passwordStrength',
    access: 'session',
    fields: { channelName: 'text', action: 'text' },
    answer: ({ input }) => rulesOf(input.channelName),
  }),

  operation({
    method: 'POST',
    path: 'account/changePassword',
    access: 'customer',
    fields: { currentPassword: 'text', newPassword: 'text' },
    answer({ customer, input }) {
      changePassword(customer, input.currentPassword, input.newPassword);
    },
  }),

  operation({
    method: 'POST',
    path: 'account/changeSecondPassword',
    access: 'customer',
    fields: { currentPassword: 'text', newPassword: 'text' },
    answer({ customer, input }) {
      if (input.currentPassword !== customer.secondPassword) throw new Refusal('invalid_credential_error');
      if (!input.newPassword) throw new Refusal('password_strength_level_error');
      customer.secondPassword = input.newPassword;
    },
  }),

  operation({
    method: 'POST',
    path: 'account/changeUserName',
    access: 'customer',
    fields: { currentUserName: 'text', newUserName: 'text' },
    answer({ world, customer, input }) {
      changeUsername(world, customer, input.currentUserName, input.newUserName);
    },
  }),

  operation({
    method: 'POST',
    path: 'account/changeUsernameAndPassword',
    access: 'customer',
    fields: { currentUsername: 'text', newUsername: 'text', currentPassword: 'text', newPassword: 'text' },
    answer({ world, customer, input }) {
      const { username, mustChangeUsername } = customer;
      changeUsername(world, customer, input.currentUsername, input.newUsername);
      try {
        changePassword(customer, input.currentPassword, input.newPassword);
      } catch (error) {
        Object.assign(customer, { username, mustChangeUsername });
        throw error;
      }
    },
  }),
];
