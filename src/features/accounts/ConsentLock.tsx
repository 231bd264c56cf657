import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import {
  BaseComponent,
  openSheet,
  type Order,
  PageLock,
  ScreenLoader,
  type SheetProps,
  showError,
  showFailure,
  useSheetLock,
} from '#/kit/ui';
import type { ServiceInfo } from '#/security/ServiceInfo';
import type { Proofs } from './consent';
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
export class ConsentLock extends BaseComponent<object, { readonly isAsking: boolean }> {
  override state = { isAsking: false };
  private readonly page = createRef<PageLock>();

  carryOut = async (order: ConsentedOrder): Promise<void> => {
    if (this.state.isAsking) return;
    this.setState({ isAsking: true });
    try {
      const { data } = await order.preview();
      if (!this.isClosed) this.goOn(order, data.constraints);
    } catch (error) {
      if (!this.isClosed) showFailure(error);
    } finally {
      this.setState({ isAsking: false });
    }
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
    return (
      <>
        <ScreenLoader loading={this.state.isAsking} />
        <PageLock ref={this.page} />
      </>
    );
  }
}
