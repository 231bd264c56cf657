import { type ReactNode } from 'react';
import { AppConstants } from '#/app/AppConstants';
import { i18n } from '#/i18n';
import type { BalanceEntry, DepositRecord } from '#/models/DepositRecord';
import { Icons } from '#/theme/Icons';
import { ContactUtils } from '#/utils/ContactUtils';
import { DepositUtils } from '#/utils/DepositUtils';
import { updateModal } from '#/utils/sheetEvents';
import { StringUtils } from '#/utils/StringUtils';
import { CustomTextInput } from '../CustomTextInput';
import { normalizeSearch } from '../normalizeSearch';
import type { ModalSheet } from '../overlays/overlayConfigs';
import { type DepositDefinition, filterDeposits } from './filterDeposits';
import { type FormFieldValue, isOn } from './FormField';
import { FormFieldComponent, type FormFieldProps } from './FormFieldComponent';
import { PickerList, pickerSheet } from './PickerList';
import { ReadOnlyValue } from './ReadOnlyValue';

/** One of the customer's deposits, or what the contact book knows of somebody else's. */
interface Entry extends Pick<DepositRecord, 'depositNumber' | 'nickname' | 'balance' | 'balanceCurrency'> {
  /** Of a contact's deposit. */
  readonly owner?: string;
}

export interface CustomDepositPickerProps extends FormFieldProps {
  readonly defaultValue?: string;
  readonly definitionValues?: DepositDefinition;
  readonly placeholder?: string;
  readonly editable?: boolean;
  /** Offered as they are, in place of the customer's deposits. */
  readonly data?: readonly DepositRecord[];
  /** Hears of the chosen entry, and of none when the field is cleared. */
  readonly onDepositNumberSelected?: (entry: Partial<Entry>) => void;
}

const holds = ({ depositNumber, nickname = '', owner = '', balance }: Entry, wanted: string): boolean =>
  depositNumber.includes(wanted) ||
  normalizeSearch(`${nickname}\n${owner}`).includes(wanted) ||
  String(balance ?? '').includes(wanted);

/** A deposit number, typed or chosen from the customer's deposits and contacts. */
export class CustomDepositPicker extends FormFieldComponent<CustomDepositPickerProps> {
  private text = this.props.defaultValue ?? '';
  private deposits: DepositRecord[] = [];
  private contacts: readonly Entry[] = [];
  private searchText = '';

  override componentDidMount(): void {
    this.subscribe<readonly BalanceEntry[]>([AppConstants.OBSERVER_TOPICS.BALANCE_LIST], ({ data }) => {
      if (!data) return;
      DepositUtils.updateDepositListWithNewBalanceList(this.deposits, data);
      updateModal();
    });
    if (isOn(this.props.definitionValues?.CONTACT_DEPOSIT)) this.getDepositContacts();
  }

  override componentWillUnmount(): void {
    this.unsubscribe();
  }

  getValue(): FormFieldValue<string> {
    const { id, required } = this.props;
    return { id, value: this.takeMatching(this.text), required };
  }

  /** Deposit numbers have dashes, so only what can't belong to one is left out. */
  setInputValue = (typed: string): void => {
    const text = DepositUtils.cleanupInput(typed, Infinity);
    if (this.acceptsLength(text)) this.text = text;
    this.forceUpdate();
  };

  clear = (): void => {
    this.props.onDepositNumberSelected?.({ depositNumber: undefined });
    this.setInputValue('');
  };

  private getDepositContacts(): void {
    ContactUtils.getContactList(({ DEPOSIT = [] }) => {
      this.contacts = DEPOSIT.map(({ value, title, fullName }) => ({
        depositNumber: value,
        nickname: title,
        owner: fullName.trim(),
      }));
      updateModal();
    });
  }

  private readonly open = (): void => {
    const { placeholder = i18n.transfer.deposit, data, definitionValues } = this.props;
    // They may have been loaded since the field was drawn.
    this.deposits = data
      ? [...data]
      : filterDeposits(DepositUtils.getDepositsFromCache().data, definitionValues);
    this.showModal(
      pickerSheet(placeholder, {
        innerView: this.renderEntries,
        onSearch: this.search,
        onClose: () => this.search(''),
      }),
    );
  };

  private readonly search = (text: string): void => {
    this.searchText = normalizeSearch(text);
    updateModal();
  };

  private readonly choose = (entry: Entry): void => {
    this.text = entry.depositNumber;
    this.clearError();
    this.forceUpdate();
    this.props.onDepositNumberSelected?.(entry);
  };

  private readonly renderEntries = (sheet: ModalSheet): ReactNode => {
    const { deposits, contacts, searchText } = this;
    const isFound = (entry: Entry): boolean => holds(entry, searchText);
    const own = { title: contacts.length > 0 ? i18n.bpms.fromMe : undefined, data: deposits.filter(isFound) };
    return (
      <PickerList<Entry>
        sections={[own, { title: i18n.bpms.fromContacts, data: contacts.filter(isFound) }]}
        getNumber={({ depositNumber }) => depositNumber}
        icon={Icons.menuIcons.deposit.V1}
        describe={describeDeposit}
        searchText={searchText}
        onPress={(entry) => {
          sheet.close();
          this.choose(entry);
        }}
      />
    );
  };

  override render(): ReactNode {
    const { placeholder = i18n.transfer.deposit, required, editable } = this.props;
    if (this.isReadOnly) return <ReadOnlyValue title={placeholder} value={this.text} />;
    return (
      <CustomTextInput
        placeholder={placeholder}
        value={this.text}
        onChangeText={this.setInputValue}
        keyboardType="phone-pad"
        number
        required={required}
        editable={editable}
        clearButton
        onClearButtonPress={this.clear}
        buttons={[{ icon: Icons.bpms.deposit, onPress: this.open, accessibilityLabel: placeholder }]}
        {...this.errorProps}
      />
    );
  }
}

/** A balance that is not known is left out: 0 would be a false statement. */
function describeDeposit({ nickname, owner, balance, balanceCurrency }: Entry): readonly string[] {
  if (owner !== undefined) return [owner, nickname ?? ''].filter(Boolean);
  const name = nickname || i18n.transfer.myDeposit;
  if (balance === undefined || balance === '') return [name];
  const sum = StringUtils.formatAmountWithCurrency(balance, balanceCurrency || 'IRR');
  return [name, `${i18n.accountInfoScreen.balance}: ${sum}`];
}
