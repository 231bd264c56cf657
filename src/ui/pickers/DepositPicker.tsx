import { type ReactNode } from 'react';
import type { CachedList } from '#/models/CachedList';
import type { DepositRecord } from '#/models/DepositRecord';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { DepositItemRow } from '../accounts/DepositItemRow';
import { type AccountFilter, type AccountPickerOptions, passes } from './accountFilter';
import type { MivoPickerProps } from './MivoPicker';
import { OwnAccountPicker } from './OwnAccountPicker';

export interface DepositPickerProps extends AccountPickerOptions<DepositRecord> {
  /** Deposits that match this filter are left out. */
  readonly reject?: AccountFilter<DepositRecord>;
  /** If set, exactly these deposits are offered instead of the customer's own. */
  readonly preDefinedDepositList?: readonly DepositRecord[];
  /** False draws no field; the parent component then opens the list with `showPickerModal`. */
  readonly showComboBox?: boolean;
  readonly showAsList?: boolean;
}

/** A field in which the customer chooses one of his deposits. */
export class DepositPicker extends OwnAccountPicker<DepositRecord, DepositPickerProps> {
  protected getList(): CachedList<DepositRecord> {
    const { filter, reject, preDefinedDepositList } = this.props;
    if (preDefinedDepositList) return { data: [...preDefinedDepositList], initialized: true };
    const list = DepositUtils.getDepositsFromCache();
    const offered = list.data.filter(
      (deposit) => (!filter || passes(deposit, filter)) && !(reject && passes(deposit, reject)),
    );
    return { ...list, data: DepositUtils.sortDepositItems(offered, true) };
  }

  protected override getMore(): Partial<MivoPickerProps<DepositRecord>> {
    const { showComboBox, showAsList } = this.props;
    return { showComboBox, showAsList };
  }

  protected renderRow(deposit: DepositRecord, isInField: boolean): ReactNode {
    return isInField ? (
      <DepositItemRow item={deposit} />
    ) : (
      <DepositItemRow item={deposit} showNickname showType={this.props.displayConfigs?.showType} />
    );
  }
}
