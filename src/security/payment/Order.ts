import type { TextGroup } from '#/i18n';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import type { Command } from '#/network/Command';
import type { ServiceCallError } from '#/network/ServiceCallError';

/** What a subject says about its command; nothing of it may rely on its page being open still. */
export interface OrderDetails<Answer> {
  /** The receipt of what the bank has carried out, unless `onDone` has said it all. */
  receipt?(answer: Answer): IntegratedReceiptProps | undefined;
  /** Runs before the receipt opens, or in its place. */
  onDone?(answer: Answer): void;
  /** The section of texts with words for the bank's refusals, or what finds them. */
  readonly refusals?: TextGroup | ((error: ServiceCallError) => string | undefined);
  /** Says why the bank refused, in a way of its own. */
  tellRefusal?(error: ServiceCallError): void;
  /** Runs before the customer may confirm again, such as for a new reference code. */
  onRefused?(error: ServiceCallError): unknown;
  /** Says that nobody knows the outcome and leaves the page, in a way of its own. */
  onUnknown?(): void;
}

/** A command together with what the customer hears of it. */
export class Order<Answer = unknown> {
  constructor(
    readonly command: Command<Answer>,
    readonly details: OrderDetails<Answer> = {},
  ) {}
}

/**
 * Writes an order out. It may ask the bank before, or have the customer sign. It gives none when it has told him
 * why not.
 */
export type WriteOrder = () => Order | undefined | Promise<Order | undefined>;
