import { type ReactNode } from 'react';
import type { CachedList } from '#/models/CachedList';
import type { DepositRecord } from '#/models/DepositRecord';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { DepositItemRow } from '../accounts/DepositItemRow';
import { type AccountFilter, type AccountPickerOptions, passes } from './accountFilter';
import type { MivoPickerProps } from './MivoPicker';
import { OwnAccountPicker } from './OwnAccountPicker';

export interface DepositPickerProps extends AccountPickerOptions<DepositRecord> {
  /** Leaves out what it fits. */
  readonly reject?: AccountFilter<DepositRecord>;
  /** Offered as it is, in place of the customer's deposits. */
  readonly preDefinedDepositList?: readonly DepositRecord[];
  /** False: the owner opens the list with `showPickerModal`. */
  readonly showComboBox?: boolean;
  readonly showAsList?: boolean;
}

/** One of the customer's deposits. */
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
