import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import {
  BaseComponent,
  openSheet,
  type Order,
  PageLock,
  type SheetProps,
  showError,
  useSheetLock,
} from '#/kit/ui';
import type { Proofs } from '#/models/PaymentInfo';
import type { ServiceInfo } from '#/security/ServiceInfo';
import { ExecuteTicketModal } from './ExecuteTicketModal';

interface ConsentedOrder {
  /** The bank says which proofs it wants. */
  readonly preview: () => Promise<{ readonly data: { readonly constraints?: readonly string[] } }>;
  /** What the ticket confirms. */
  readonly serviceInfo: ServiceInfo;
  readonly writeOrder: (proofs?: Proofs) => Order;
  /** Where the bank wants no ticket but other proofs, the order goes out without any, unless this is set. */
  readonly needsAllProofs?: boolean;
}

interface TicketProps extends SheetProps, Pick<ConsentedOrder, 'serviceInfo' | 'writeOrder'> {}

/** Stays open for another try until the order is carried out. */
function OrderTicketSheet({ sheet, serviceInfo, writeOrder }: TicketProps): ReactNode {
  const lock = useSheetLock(sheet);
  return (
    <ExecuteTicketModal
      sheet={sheet}
      ticketRequestData={{ serviceInfo }}
      onSubmit={(proofs) => lock.carryOut(() => writeOrder(proofs))}
    />
  );
}

/** A `PageLock` for orders that the bank may want to have confirmed by a ticket. */
export class ConsentLock extends BaseComponent {
  private readonly page = createRef<PageLock>();

  carryOut = async (order: ConsentedOrder): Promise<void> => {
    const answer = await this.veil(order.preview);
    if (answer) this.goOn(order, answer.data.constraints);
  };

  private goOn(
    { serviceInfo, writeOrder, needsAllProofs }: ConsentedOrder,
    proofs?: readonly string[],
  ): void {
    if (!proofs) showError();
    else if (proofs.includes('ticket')) openSheet(OrderTicketSheet, { serviceInfo, writeOrder });
    else if (proofs.length > 0 && needsAllProofs) showError(i18n.exceptions.service_error);
    else void this.page.current?.carryOut(() => writeOrder());
  }

  override render(): ReactNode {
    return <PageLock ref={this.page} />;
  }
}
