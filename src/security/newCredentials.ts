import { i18n } from '#/i18n';
import type { Command } from '#/network/Command';
import { Exceptions } from '#/network/Exceptions';
import { isRefusal } from '#/network/ServiceCallError';
import { ExceptionMessageResolver } from '#/utils/errors/ExceptionMessageResolver';
import { Order, type OrderDetails } from './payment/Order';

/** Maximum length of the fields that ask for the second password before an operation. */
export const LONGEST_SECOND_PASSWORD = 20;

interface Change extends Pick<OrderDetails<unknown>, 'onRefused' | 'trace' | 'onUnknown'> {
  readonly onDone: () => void;
  /**
   * Error message for wrong credentials. The bank's error usually means those of a login, but here it means the ones to
   * be replaced.
   */
  readonly ifWrong: string;
}

/**
 * Writes the order for a new user name or password. If the response is lost, the new one may already be valid. The
 * customer is told so, because trying the old one too often would lock him out.
 */
export const orderNewCredentials = (command: Command, { ifWrong, ...details }: Change): Order =>
  new Order(command, {
    refusals: (error) =>
      isRefusal(error, Exceptions.InvalidCredentialsException)
        ? ifWrong
        : ExceptionMessageResolver.getMessage(error),
    trace: { text: i18n.login.unknownIfChanged },
    ...details,
  });
