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
  /** In both languages where the bank itself has written it. */
  readonly sourceComment?: Text | string;
  readonly destinationComment?: string;
  /** The payee as the customer was shown him; other banks compare it with their own books. */
  readonly destinationName?: string;
  /** All who own the source have approved it. */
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

/** What a reference code stands for. */
type Previewed = Pick<Order, 'source' | 'destination' | 'amount'> & { readonly kind: object };

/** One payment of an order. */
export interface OrderedTransfer {
  readonly traceNumber: string;
  readonly order: Order;
  readonly payee: Text;
  readonly issueDate: number;
  /** Handed over to the other banks before its day: nobody can stop it any more. */
  readonly isOnItsWay?: boolean;
  state: 'ACTIVE' | 'FINISHED' | 'UNSUCCESSFUL' | 'CANCELED';
  /** Why it was not carried out. */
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
  /** Taken back as a whole, whatever was paid before. */
  isCancelled: boolean;
}

/** What a customer paid back to the bank, or through it to others. */
export interface CollectedPayment {
  readonly referenceNumber: string;
  readonly customer: Customer;
  readonly time: number;
  readonly from: 'CARD' | 'DEPOSIT';
  readonly source: string;
  /** In the ledger. */
  readonly account: string;
  /** In rials. */
  readonly amount: number;
  readonly text: Text;
  readonly payId?: string;
  readonly paidFor?: Posting['paidFor'];
}

/** What the bank remembers of transfers besides the money. */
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

  /** A code is good for one try at exactly the transfer that was previewed. */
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
