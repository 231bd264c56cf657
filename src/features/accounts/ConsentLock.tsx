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

/** What the customer may sign instead of entering the code from the SMS. `serviceName` is one of `SignServiceNames`. */
interface Signature {
  readonly serviceName: string;
  readonly serviceInfo: object;
}

interface ConsentedOrder {
  /** Asks the bank which second factors it demands for this order, such as a code from an SMS or a signature. */
  readonly preview: () => Promise<{ readonly data: { readonly constraints?: readonly string[] } }>;
  /** Describes the order to the bank when it is asked to send the code by SMS. */
  readonly serviceInfo: ServiceInfo;
  /**
   * `sheet` is the one that asks for the code from the SMS. It stays open after a refusal, so that the customer can try
   * again.
   */
  readonly writeOrder: (proofs?: Proofs, sheet?: SheetHandle) => Order;
  readonly signature?: Signature;
  /**
   * If the bank demands second factors that this app doesn't support, the order is sent without them. Set this to show
   * an error instead.
   */
  readonly needsAllProofs?: boolean;
}

interface TicketProps extends SheetProps, Pick<ConsentedOrder, 'serviceInfo' | 'writeOrder'> {
  readonly beneath?: SheetHandle;
}

/** Asks for the code from the SMS, and stays open until the order has been carried out. */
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
 * Resolves to nothing if the customer can't sign or doesn't want to. If he can't, he has been told why.
 * @param leave is called when he has no certificate: it closes the sheet beneath, since he is offered to get one.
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
  /** The sheet that contains this lock, if any. It closes when the order has been carried out. */
  readonly sheet?: SheetHandle;
  readonly onCover?: (isCovered: boolean) => void;
}

/**
 * Like `PageLock`, which covers the page while an order is sent, but first asks for the code from the SMS or the
 * signature that the bank may demand.
 */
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
