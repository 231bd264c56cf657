import { i18n } from '#/i18n';
import type { DepositRecord } from '#/models/DepositRecord';
import { Icons } from '#/theme/Icons';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { type DepositDefinition, filterDeposits } from './filterDeposits';
import { isOn } from './FormField';
import {
  describeAccount,
  hasFailed,
  NumberField,
  type NumberFieldProps,
  wordsOfAccount,
  whenLoaded,
} from './NumberField';
import type { NumberChoice, NumberKind } from './NumberSheet';

/** One of the customer's deposits, or the same details of a contact's deposit. */
type Entry = Pick<DepositRecord, 'depositNumber' | 'nickname'>;

export interface CustomDepositPickerProps extends NumberFieldProps {
  readonly placeholder?: string;
  readonly definitionValues?: DepositDefinition;
  /** Offered without filtering, instead of the customer's own deposits. */
  readonly data?: readonly DepositRecord[];
  /** Called with the chosen deposit, and without a number when the field is cleared. */
  readonly onDepositNumberSelected?: (entry: Partial<Entry>) => void;
}

const deposits: NumberKind<DepositRecord> = {
  icon: Icons.menuIcons.deposit.V1,
  numberOf: ({ depositNumber }) => depositNumber,
  describe: (deposit) => describeAccount(deposit, i18n.transfer.myDeposit),
  wordsOf: wordsOfAccount,
};

/** A deposit number, typed or chosen from the customer's deposits and contacts. */
export class CustomDepositPicker extends NumberField<DepositRecord, CustomDepositPickerProps> {
  protected readonly kind = deposits;
  protected readonly contactType = 'DEPOSIT';
  protected readonly hasContacts = isOn(this.props.definitionValues?.CONTACT_DEPOSIT);
  protected readonly buttonIcon = Icons.bpms.deposit;

  override componentDidMount(): void {
    AccountUtils.observe(this, this.refreshSheet);
    super.componentDidMount();
  }

  protected loadOwn(): void {
    if (!this.props.data) void AccountUtils.loadMissing();
  }

  protected get hasOwnFailed(): boolean {
    return !this.props.data && hasFailed(DepositUtils.getDepositsFromCache());
  }

  protected get label(): string {
    return this.props.placeholder ?? i18n.transfer.deposit;
  }

  protected get own(): readonly DepositRecord[] | undefined {
    const { data, definitionValues } = this.props;
    const deposits = whenLoaded(DepositUtils.getDepositsFromCache());
    return data ?? (deposits && filterDeposits(deposits, definitionValues));
  }

  clear = (): void => {
    this.props.onDepositNumberSelected?.({ depositNumber: undefined });
    this.setInputValue('');
  };

  protected readonly inputProps = {
    keyboardType: 'phone-pad',
    clearButton: true,
    onClearButtonPress: this.clear,
  } as const;

  /** Removes characters that can't be part of a deposit number. Dashes can be, so they are kept. */
  setInputValue(typed: string): void {
    const text = DepositUtils.cleanupInput(typed, Infinity);
    if (this.acceptsLength(text)) this.text = text;
    this.forceUpdate();
  }

  protected choose(choice: NumberChoice<DepositRecord>): void {
    const entry =
      'own' in choice ? choice.own : { depositNumber: choice.contact.value, nickname: choice.contact.title };
    this.text = entry.depositNumber;
    this.props.onDepositNumberSelected?.(entry);
  }
}
