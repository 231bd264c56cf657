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
import { DigitalSigningUtils } from '#/kit/utils';
import type { Proofs } from '#/models/PaymentInfo';
import { askAhead } from '#/security/payment/carryOut';
import type { ServiceInfo } from '#/security/ServiceInfo';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { ExecuteTicketModal } from './ExecuteTicketModal';

/** What the customer may sign in place of typing a ticket, and under which of `SignServiceNames`. */
interface Signature {
  readonly serviceName: string;
  readonly serviceInfo: object;
}

interface ConsentedOrder {
  /** The bank says which proofs it wants. */
  readonly preview: () => Promise<{ readonly data: { readonly constraints?: readonly string[] } }>;
  /** What the ticket confirms. */
  readonly serviceInfo: ServiceInfo;
  /** The sheet is that of the ticket, which stays open for another try. */
  readonly writeOrder: (proofs?: Proofs, sheet?: SheetHandle) => Order;
  readonly signature?: Signature;
  /** Where the bank wants no ticket but other proofs, the order goes out without any, unless this is set. */
  readonly needsAllProofs?: boolean;
}

interface TicketProps extends SheetProps, Pick<ConsentedOrder, 'serviceInfo' | 'writeOrder'> {
  readonly beneath?: SheetHandle;
}

/** Stays open for another try until the order is carried out. */
function OrderTicketSheet({ sheet, serviceInfo, writeOrder, beneath }: TicketProps): ReactNode {
  const lock = useSheetLock(sheet, { beneath });
  return (
    <ExecuteTicketModal
      sheet={sheet}
      ticketRequestData={{ serviceInfo }}
      onSubmit={(proofs) => lock.carryOut(() => writeOrder(proofs, sheet))}
    />
  );
}

/**
 * Nothing for who can't sign, or wouldn't: he has been told.
 * @param leave makes room for the way to a certificate, which he is offered when he has none.
 */
const sign = ({ serviceName, serviceInfo }: Signature, leave: () => void): Promise<string | undefined> =>
  new Promise((resolve) => {
    const giveUp = () => resolve(undefined);
    void DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName,
      onExist: () => void DigitalSigningUtils.sign({ serviceName, serviceInfo }).then(resolve, giveUp),
      onNotExist: () => {
        leave();
        giveUp();
      },
      onError: giveUp,
    });
  });

interface Props {
  /** On which it stands, if on any: it closes when the order is carried out. */
  readonly sheet?: SheetHandle;
  readonly onCover?: (isCovered: boolean) => void;
}

/** A `PageLock` for orders that the bank may want to have confirmed by a ticket or a signature. */
export class ConsentLock extends BaseComponent<Props> {
  private readonly page = createRef<PageLock>();

  carryOut = async (order: ConsentedOrder): Promise<void> => {
    const answer = await this.veil(() => askAhead(order.preview));
    if (answer) this.goOn(order, answer.data.constraints);
  };

  private goOn(
    { serviceInfo, writeOrder, signature, needsAllProofs }: ConsentedOrder,
    proofs?: readonly string[],
  ): void {
    if (!proofs) showError();
    else if (proofs.includes('ticket'))
      openSheet(OrderTicketSheet, { serviceInfo, writeOrder, beneath: this.props.sheet });
    else if (signature && proofs.includes('digitalSignature')) {
      void this.page.current?.carryOut(async () => {
        const digitalSignature = await sign(signature, () => this.props.sheet?.dismiss());
        return digitalSignature === undefined ? undefined : writeOrder({ digitalSignature });
      });
    } else if (proofs.length > 0 && needsAllProofs) showError(i18n.exceptions.service_error);
    else void this.page.current?.carryOut(() => writeOrder());
  }

  override render(): ReactNode {
    const { sheet, onCover } = this.props;
    return <PageLock ref={this.page} sheet={sheet} onCover={onCover} />;
  }
}
