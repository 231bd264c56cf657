import { createRef, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseComponent,
  CustomTextInput,
  Order,
  PaymentModalHeader,
  Sheet,
  SheetButtons,
  type SheetProps,
} from '#/kit/ui';
import { CardUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Proofs } from '#/models/PaymentInfo';
import type { Command } from '#/network/Command';
import { Exceptions } from '#/network/Exceptions';
import { isRefusal, type ServiceCallError } from '#/network/ServiceCallError';
import type { Trace } from '#/security/payment/Order';
import { backAction } from '#/ui/screen/backAction';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { CardLine } from './CardLine';
import { ConsentLock } from '../ConsentLock';

export interface CardPinSheetProps extends SheetProps {
  readonly cardItem: CardRecord;
}

const EMPTY = { pin: '', cvv2: '', newPin: '', newPinRepeat: '' };
type Entry = typeof EMPTY;

interface State {
  readonly entry: Entry;
  readonly isSecondStep: boolean;
  /** Signs, or waits for a signature. */
  readonly isBusy: boolean;
}

interface PinField {
  readonly name: keyof Entry;
  readonly title: string;
  readonly length: number;
}

/**
 * The sheet that sets one of a card's PINs: first it asks for what stands on the card, then for the new PIN.
 * The bank says which proof it wants before it changes anything.
 */
export abstract class CardPinSheet<P extends CardPinSheetProps = CardPinSheetProps> extends BaseComponent<
  P,
  State
> {
  override state: State = { entry: EMPTY, isSecondStep: false, isBusy: false };

  private readonly lock = createRef<ConsentLock>();

  protected abstract renderFirstStep(): ReactNode;
  protected abstract renderSecondStep(): ReactNode;
  protected abstract getTitle(): string;
  /** What is wrong with a step, if anything. */
  protected abstract checkFirstStep(): string | undefined;
  protected abstract checkSecondStep(): string | undefined;
  /** What the bank calls the operation when it sends a ticket for it. */
  protected abstract getServiceType(): string;
  protected abstract getSignServiceName(): string;
  protected abstract getRequest(): object;
  protected abstract preview(): Promise<{ readonly data: { readonly constraints?: readonly string[] } }>;
  protected abstract write(constraints?: Proofs): Command;
  protected abstract onDone(card: CardRecord): void;

  protected get entry(): Entry {
    return this.state.entry;
  }

  protected get newPinTitle(): string {
    return i18n.changeSecondPassword.newPassword;
  }

  protected get card(): CardRecord {
    return this.props.cardItem;
  }

  protected goToStep(step: 1 | 2, entry: Partial<Entry> = {}): void {
    this.setState({ isSecondStep: step === 2 });
    this.type(entry);
  }

  protected goBack(): void {
    this.goToStep(1, { newPin: '', newPinRepeat: '' });
  }

  /** After a refusal the sheet stays open unless told otherwise. */
  protected onRefused(_error: ServiceCallError): void {}

  /** Nobody can ask for a PIN: the new one may be valid already, and who tries the old one too often is locked out. */
  protected trace(): Trace<unknown> {
    return { text: i18n.login.unknownIfChanged };
  }

  /** What is wrong with the new PIN, if anything. */
  protected checkNewPin(least: number, mismatch: string, tooShort: string): string | undefined {
    const { newPin, newPinRepeat } = this.entry;
    if (newPin !== newPinRepeat) return mismatch;
    if (!newPin) return i18n.general.fillAllInputs;
    return newPin.length < least ? tooShort : undefined;
  }

  /** What is wrong with what stands on the card, if anything. */
  protected checkCardData(): string | undefined {
    if (!CardUtils.expiryCode(this.card)) return i18n.changeSecondPassword.unknownExpiry;
    return this.entry.cvv2 ? undefined : i18n.general.fillAllInputs;
  }

  private type(typed: Partial<Entry>): void {
    this.setState(({ entry }) => ({ entry: { ...entry, ...typed } }));
  }

  private readonly press = (): void => {
    Keyboard.dismiss();
    const { isSecondStep } = this.state;
    const problem = isSecondStep ? this.checkSecondStep() : this.checkFirstStep();
    if (problem) this.showMistake(problem, this.entry.newPinRepeat ? this.newPinTitle : undefined);
    else if (isSecondStep) void this.change();
    else this.goToStep(2);
  };

  private async change(): Promise<void> {
    const { pan } = this.card;
    await this.lock.current?.carryOut({
      preview: async () => {
        const { constraints = [] } = (await this.preview()).data;
        return { data: { constraints } };
      },
      serviceInfo: {
        type: this.getServiceType(),
        source: { type: 'CARD', value: pan },
        destination: { type: 'PIN', value: this.entry.newPin, isSecure: true },
      },
      signature: { serviceName: this.getSignServiceName(), serviceInfo: this.getRequest() },
      needsAllProofs: true,
      writeOrder: this.order,
    });
  }

  private readonly order = (proofs?: Proofs, ticketSheet?: SheetHandle): Order => {
    const { cardItem } = this.props;
    return new Order(this.write(proofs), {
      onDone: () => this.onDone(cardItem),
      onRefused: (error) => {
        // A mistyped code is typed again, or asked for anew, where it was typed.
        if (ticketSheet && isRefusal(error, Exceptions.InvalidTicketException)) return;
        ticketSheet?.dismiss();
        this.onRefused(error);
      },
      trace: this.trace(),
    });
  };

  protected renderPin({ name, title, length }: PinField): ReactNode {
    return (
      <CustomTextInput
        key={name}
        placeholder={title}
        value={this.entry[name]}
        onChangeText={(text) => this.type({ [name]: text })}
        maxLength={length}
        keyboardType="numeric"
        secureTextEntry
        backgroundStyles={styles.field}
      />
    );
  }

  /** The expiry is the bank's to say. */
  protected renderCardData(): ReactNode {
    const { expireMonth, expireYear } = this.card;
    const { month, year } = i18n.general;
    const shown = [
      [month, expireMonth],
      [year, expireYear],
    ] as const;
    return (
      <>
        {this.renderPin({ name: 'cvv2', title: i18n.paymentScreen.cvv2, length: 4 })}
        <View style={styles.expiry}>
          {shown.map(([title, value]) => (
            <CustomTextInput
              key={title}
              placeholder={title}
              value={value}
              editable={false}
              number
              backgroundStyles={styles.half}
            />
          ))}
        </View>
      </>
    );
  }

  protected renderNewPin(repeatTitle: string, length: number): ReactNode {
    return (
      <>
        {this.renderPin({ name: 'newPin', title: this.newPinTitle, length })}
        {this.renderPin({ name: 'newPinRepeat', title: repeatTitle, length })}
      </>
    );
  }

  private readonly cover = (isBusy: boolean): void => this.setState({ isBusy });

  private renderHeader(): ReactNode {
    const { isSecondStep } = this.state;
    const actions = isSecondStep ? [backAction(() => this.goBack())] : [];
    return <PaymentModalHeader title={this.getTitle()} actions={actions} />;
  }

  override render(): ReactNode {
    const { sheet } = this.props;
    const { isSecondStep } = this.state;
    return (
      <Sheet
        sheet={sheet}
        label={this.getTitle()}
        header={this.renderHeader()}
        loading={this.state.isBusy}
        buttons={
          <SheetButtons
            isLabelled
            title={isSecondStep ? i18n.general.confirm : i18n.general.continue}
            onPress={this.press}
            secondTitle={i18n.general.cancel}
            onSecondPress={sheet.dismiss}
          />
        }
      >
        <CardLine pan={this.card.pan} />
        {isSecondStep ? this.renderSecondStep() : this.renderFirstStep()}
        <ConsentLock ref={this.lock} sheet={sheet} onCover={this.cover} />
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  field: { marginBottom: 15 },
  expiry: { flexDirection: 'row', gap: 15 },
  half: { flex: 1 },
});
