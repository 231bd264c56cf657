import { randomBytes } from 'node:crypto';
import type { Customer } from './customers';
import type { Currency, Posting } from './ledger';
import { Refusal } from './refusal';
import type { Text } from './texts';
import type { TransferKind } from './transferKinds';

export interface Order {
  readonly kind: TransferKind;
  readonly source: string;
  readonly destination: string;
  readonly amount: string | number;
  readonly payId?: string;
  readonly reasonCode?: unknown;
  /** In both languages if the bank has written the comment itself. */
  readonly sourceComment?: Text | string;
  readonly destinationComment?: string;
  /** The payee's name as the customer saw it; other banks compare it with their own records. */
  readonly destinationName?: string;
  /** All owners of the source deposit have approved the transfer. */
  readonly isAgreed?: boolean;
}

export interface MadeTransfer extends Omit<Order, 'kind' | 'amount'> {
  readonly type: string;
  readonly referenceNumber: string;
  readonly time: number;
  readonly amount: number;
  readonly commission: number;
  readonly currency: Currency;
}

/**
 * What the customer saw in the preview of a transfer. The reference code that he got with it is valid only for this.
 */
type Previewed = Pick<Order, 'source' | 'destination' | 'amount'> & { readonly kind: object };

/** One payment of an order. */
export interface OrderedTransfer {
  readonly traceNumber: string;
  readonly order: Order;
  readonly payee: Text;
  readonly issueDate: number;
  /** The payment was sent to the other bank before its due date, so it can't be cancelled any more. */
  readonly isOnItsWay?: boolean;
  state: 'ACTIVE' | 'FINISHED' | 'UNSUCCESSFUL' | 'CANCELED';
  /** Why the transfer wasn't carried out. */
  problem?: Refusal;
  made?: MadeTransfer;
}

/** What a customer told the bank to pay: at once, on days to come, or to several people together. */
export interface PaymentOrder {
  readonly referenceNumber: string;
  readonly customer: Customer;
  readonly registered: number;
  readonly isScheduled: boolean;
  readonly transfers: readonly [OrderedTransfer, ...OrderedTransfer[]];
  /** True once the customer has cancelled the order, even if some of it was paid before. */
  isCancelled: boolean;
}

/** A payment to the bank, such as a loan instalment, or through it to a company. */
export interface CollectedPayment {
  readonly referenceNumber: string;
  readonly customer: Customer;
  readonly time: number;
  readonly from: 'CARD' | 'DEPOSIT';
  readonly source: string;
  /** The ledger account that got the money. */
  readonly account: string;
  /** In rials. */
  readonly amount: number;
  readonly text: Text;
  readonly payId?: string;
  readonly paidFor?: Posting['paidFor'];
}

/** Orders, previews and receipts of transfers. The money itself is in the ledger. */
export class TransferBook {
  readonly made: MadeTransfer[] = [];
  readonly orders: PaymentOrder[] = [];
  readonly payments: CollectedPayment[] = [];
  private readonly previews = new Map<string, { readonly order: Previewed; isUsed: boolean }>();
  private lastReference = 730_218_400_000;

  nextReference(): string {
    return String((this.lastReference += 1));
  }

  keepPreview(order: Previewed): string {
    const code = randomBytes(12).toString('hex');
    this.previews.set(code, { order, isUsed: false });
    return code;
  }

  /** A reference code is good for one attempt, and only for the transfer that was previewed. */
  redeemPreview(code: unknown, { kind, source, destination, amount }: Previewed): void {
    const preview = this.previews.get(String(code));
    if (!preview) throw new Refusal('invalid_reference_error');
    if (preview.isUsed) throw new Refusal('duplicate_request_error');
    preview.isUsed = true;
    const { order } = preview;
    const isSame =
      order.kind === kind &&
      order.source === source &&
      order.destination === destination &&
      Number(order.amount) === Number(amount);
    if (!isSame) throw new Refusal('invalid_reference_error', { message: 'Another transfer was previewed.' });
  }
}
