import { i18n } from '#/i18n';
import type { Command } from '#/network/Command';
import { Exceptions } from '#/network/Exceptions';
import { ExceptionMessageResolver } from '#/utils/errors/ExceptionMessageResolver';
import { Order, type OrderDetails } from './payment/Order';

/** What the fields take that ask for it before an operation. */
export const LONGEST_SECOND_PASSWORD = 20;

interface Change extends Pick<OrderDetails<unknown>, 'onRefused' | 'trace' | 'onUnknown'> {
  readonly onDone: () => void;
  /** What the bank calls wrong credentials are here those that were to be replaced, not those of a login. */
  readonly ifWrong: string;
}

/**
 * Replaces a user name or a password. Without an answer the new ones may be valid already: who tries the old ones too
 * often is locked out.
 */
export const orderNewCredentials = (command: Command, { ifWrong, ...details }: Change): Order =>
  new Order(command, {
    refusals: (error) =>
      error.message === Exceptions.InvalidCredentialsException
        ? ifWrong
        : ExceptionMessageResolver.getMessage(error),
    trace: { text: i18n.login.unknownIfChanged },
    ...details,
  });
