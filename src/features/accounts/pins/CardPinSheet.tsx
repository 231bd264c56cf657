import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseComponent,
  CustomTextInput,
  openSheet,
  PaymentModalHeader,
  Sheet,
  SheetButtons,
  type SheetProps,
  showOutcome,
} from '#/kit/ui';
import { AccountUtils, CardUtils, GeneralUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Proofs } from '#/models/PaymentInfo';
import { isUnanswered } from '#/network/failures';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Icons } from '#/theme/Icons';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { CardLine } from './CardLine';
import { obtainConsent } from '../consent';
import { ExecuteTicketModal } from '../ExecuteTicketModal';

export interface CardPinSheetProps extends SheetProps {
  readonly cardItem: CardRecord;
}

const EMPTY = { pin: '', cvv2: '', newPin: '', newPinRepeat: '' };
type Entry = typeof EMPTY;

interface State {
  readonly entry: Entry;
  readonly isSecondStep: boolean;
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

  private ticketSheet?: SheetHandle;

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
  protected abstract send(constraints?: Proofs): Promise<unknown>;
  protected abstract onDone(card: CardRecord): void;

  protected get entry(): Entry {
    return this.state.entry;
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
  protected onRefused(_error: unknown): void {}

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
    if (problem) this.showMistake(problem);
    else if (isSecondStep) void this.requestPreview();
    else this.goToStep(2);
  };

  private readonly rest = (): void => this.setState({ isBusy: false });

  requestPreview = async (): Promise<void> => {
    this.setState({ isBusy: true });
    try {
      const { data } = await this.preview();
      // Who has closed the sheet meanwhile wants nothing changed.
      if (!this.props.sheet.isOpen) return;
      obtainConsent({
        constraints: data.constraints,
        execute: this.execute,
        askForTicket: this.askForTicket,
        serviceName: this.getSignServiceName(),
        serviceInfo: this.getRequest(),
        onNotSigned: this.rest,
        onUnknown: () => {
          this.rest();
          this.showError();
        },
      });
    } catch (error) {
      this.rest();
      this.showFailure(error);
    }
  };

  private readonly askForTicket = (): void => {
    this.rest();
    this.ticketSheet = openSheet(ExecuteTicketModal, {
      onSubmit: this.execute,
      ticketRequestData: {
        serviceInfo: {
          type: this.getServiceType(),
          source: { type: 'CARD', value: this.card.pan },
          destination: { type: 'PIN', value: this.entry.newPin, isSecure: true },
        },
      },
    });
  };

  execute = async (constraints?: Proofs): Promise<void> => {
    const { sheet, cardItem } = this.props;
    if (!sheet.isOpen) return;
    this.setState({ isBusy: true });
    try {
      await this.send(constraints);
      this.onDone(cardItem);
      sheet.close();
    } catch (error) {
      if (error instanceof ServiceCallError && isUnanswered(error)) this.leaveInDoubt();
      else {
        this.showFailure(error);
        if (sheet.isOpen) this.onRefused(error);
      }
    }
    this.rest();
    this.ticketSheet?.dismiss();
  };

  /** The new PIN may be valid already: who tries the old one too often has his card blocked. */
  private leaveInDoubt(): void {
    this.props.sheet.dismiss();
    void AccountUtils.loadDepositsAndCardsFromServer();
    void showOutcome(false, i18n.login.unknownIfChanged);
  }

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

  protected renderNewPin(title: string, repeatTitle: string, length: number): ReactNode {
    return (
      <>
        {this.renderPin({ name: 'newPin', title, length })}
        {this.renderPin({ name: 'newPinRepeat', title: repeatTitle, length })}
      </>
    );
  }

  private renderHeader(): ReactNode {
    const { isSecondStep } = this.state;
    const { left, right } = Icons.generalMedium;
    const back = {
      icon: GeneralUtils.isRtl() ? right : left,
      tooltip: i18n.general.back,
      onPress: () => this.goBack(),
    };
    return <PaymentModalHeader title={this.getTitle()} actions={isSecondStep ? [back] : []} />;
  }

  override render(): ReactNode {
    const { sheet } = this.props;
    const { isSecondStep, isBusy } = this.state;
    return (
      <Sheet
        sheet={sheet}
        label={this.getTitle()}
        header={this.renderHeader()}
        loading={isBusy}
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
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  field: { marginBottom: 15 },
  expiry: { flexDirection: 'row', gap: 15 },
  half: { flex: 1 },
});
