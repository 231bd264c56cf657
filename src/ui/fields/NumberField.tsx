import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import type { CachedList } from '#/models/CachedList';
import type { Contact } from '#/models/Contact';
import type { ContactInfoType, ContactItem } from '#/models/TransferDestinationItem';
import { SessionManager } from '#/network/SessionManager';
import { ContactUtils } from '#/utils/contacts/ContactUtils';
import { formatAmountWithCurrency } from '#/utils/text/amounts';
import { CustomTextInput, type CustomTextInputProps } from '../inputs/CustomTextInput';
import { openSheet } from '../sheets/openSheet';
import type { SheetHandle } from '../sheets/SheetHandle';
import type { FormFieldValue } from './FormField';
import { FormFieldComponent, type FormFieldProps } from './FormFieldComponent';
import { type NumberChoice, type NumberKind, NumberSheet } from './NumberSheet';
import { ReadOnlyValue } from './ReadOnlyValue';

export interface NumberFieldProps extends FormFieldProps {
  readonly defaultValue?: string;
  readonly editable?: boolean;
}

interface Offer<Own> {
  readonly own?: readonly Own[];
  readonly contacts?: readonly ContactItem[];
  readonly hasFailed: boolean;
}

/** A number that is typed, or chosen from the numbers of the customer and his contacts. */
export abstract class NumberField<Own, P extends NumberFieldProps> extends FormFieldComponent<P> {
  protected text = this.props.defaultValue ?? '';
  private contacts?: readonly ContactItem[];
  private haveContactsFailed = false;
  private sheet?: SheetHandle<NumberChoice<Own>, Offer<Own>>;

  protected abstract readonly kind: NumberKind<Own>;
  protected abstract readonly contactType: ContactInfoType;
  protected abstract readonly hasContacts: boolean;
  protected abstract readonly buttonIcon: string;
  protected abstract readonly inputProps: Partial<CustomTextInputProps>;
  protected abstract get label(): string;
  /** The screen reader's label for the button that opens the list of numbers. */
  protected get buttonLabel(): string {
    return this.label;
  }
  /** The customer's own cards, deposits or loans; undefined while they are loading. */
  protected abstract readonly own?: readonly Own[];
  /** True if the customer's own cards, deposits or loans couldn't be loaded. */
  protected abstract readonly hasOwnFailed: boolean;
  protected abstract loadOwn(): void;
  protected abstract choose(choice: NumberChoice<Own>): void;
  abstract setInputValue(typed: string): void;

  /** Customers who aren't logged in have no lists of accounts and contacts, so they have to type the number. */
  private get hasList(): boolean {
    return SessionManager.isLogin();
  }

  override componentDidMount(): void {
    if (!this.hasList) return;
    this.loadOwn();
    if (this.hasContacts) this.loadContacts();
    else this.takeContacts({});
  }

  private loadContacts(): void {
    this.contacts = undefined;
    this.haveContactsFailed = false;
    ContactUtils.getContactList(this.takeContacts, () => {
      // Not fatal: the customer can still type the number.
      this.haveContactsFailed = true;
      this.takeContacts({});
    });
  }

  getValue(): FormFieldValue<string> {
    const { id, required } = this.props;
    return { id, value: this.takeMatching(this.text), required };
  }

  private readonly takeContacts = (groups: NonNullable<Contact['contactList']>): void => {
    this.contacts = groups[this.contactType] ?? [];
    this.refreshSheet();
  };

  /** Shows newly loaded accounts or contacts in the open sheet. */
  protected readonly refreshSheet = (): void => this.sheet?.update(this.offer);

  private get offer(): Offer<Own> {
    const { own, contacts, hasOwnFailed, haveContactsFailed } = this;
    return { own, contacts, hasFailed: hasOwnFailed || haveContactsFailed };
  }

  private readonly open = async (): Promise<void> => {
    const { label: title, kind } = this;
    if (this.hasOwnFailed) this.loadOwn();
    if (this.haveContactsFailed) this.loadContacts();
    this.sheet = openSheet(NumberSheet<Own>, { title, kind, ...this.offer });
    const choice = await this.sheet.answer;
    this.sheet = undefined;
    if (!choice) return;
    this.choose(choice);
    this.clearError();
    this.forceUpdate();
  };

  protected renderBelow(): ReactNode {
    return null;
  }

  override render(): ReactNode {
    const { label } = this;
    const { required, editable } = this.props;
    if (this.isReadOnly) return <ReadOnlyValue title={label} value={this.text} />;
    const listButton = {
      icon: this.buttonIcon,
      onPress: () => void this.open(),
      accessibilityLabel: this.buttonLabel,
    };
    return (
      <>
        <CustomTextInput
          placeholder={label}
          value={this.text}
          onChangeText={(text) => this.setInputValue(text)}
          number
          required={required}
          editable={editable}
          buttons={this.hasList ? [listButton] : []}
          {...this.inputProps}
          {...this.errorProps}
        />
        {this.renderBelow()}
      </>
    );
  }
}

/** Whether loading has failed and no accounts are known from before. */
export const hasFailed = ({ initialized, error, loading }: CachedList<unknown>): boolean =>
  !initialized && !loading && Boolean(error);

/** The accounts; undefined while they are loading for the first time. */
export const whenLoaded = <Item,>(list: CachedList<Item>): Item[] | undefined =>
  list.initialized || hasFailed(list) ? list.data : undefined;

interface Account {
  readonly nickname?: string;
  readonly balance?: string | number;
  readonly balanceCurrency?: string;
}

/** The lines about an account. An unknown balance is left out, since "0" would be wrong. */
export function describeAccount({ nickname, balance, balanceCurrency }: Account, unnamed: string): string[] {
  const name = nickname || unnamed;
  if (balance === undefined || balance === '') return [name];
  const sum = formatAmountWithCurrency(balance, balanceCurrency || 'IRR');
  return [name, `${i18n.accountInfoScreen.balance}: ${sum}`];
}

export const wordsOfAccount = ({ nickname = '', balance = '' }: Account): string => `${nickname}\n${balance}`;
