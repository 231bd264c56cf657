import { createRef, type ReactNode } from 'react';
import type { CachedList } from '#/models/CachedList';
import { AccountUtils } from '#/utils/accounts/AccountUtils';
import { BalanceUtils } from '#/utils/accounts/BalanceUtils';
import { type Account, numberOf } from '../accounts/accountRecords';
import { BaseComponent } from '../base/BaseComponent';
import type { AccountPickerOptions } from './accountFilter';
import { MivoPicker, type MivoPickerProps } from './MivoPicker';

interface PickedAccount {
  readonly value?: string;
  /**
   * Why there is no value. Only an erased choice says that the customer wants none: before the accounts are
   * there, or when the preset one isn't among them, he has said nothing.
   */
  readonly missing?: 'notLoaded' | 'notChosen' | 'erased';
}

interface State {
  /** Unset until the customer chooses; null once he has erased the choice. */
  readonly chosen?: string | null;
}

/** One of the customer's accounts, out of the store. */
export abstract class OwnAccountPicker<
  Item extends Account,
  Props extends AccountPickerOptions<Item>,
> extends BaseComponent<Props, State> {
  override state: State = {};

  protected readonly picker = createRef<MivoPicker<Item>>();
  /** The choice that the owner knows of. */
  private told?: string;

  /** What is offered, in its order. */
  protected abstract getList(): CachedList<Item>;
  protected abstract renderRow(item: Item, isInField: boolean): ReactNode;

  override componentDidMount(): void {
    AccountUtils.observe(this);
    void AccountUtils.loadMissing();
    BalanceUtils.keepFresh();
    this.tellChoice();
  }

  override componentDidUpdate(): void {
    this.tellChoice();
  }

  getValue = (): PickedAccount => {
    const list = this.getList();
    const value = numberOf(list.data[this.findChoice(list)]);
    if (value !== undefined) return { value };
    if (this.state.chosen === null) return { missing: 'erased' };
    return { missing: list.initialized ? 'notChosen' : 'notLoaded' };
  };

  /** As if the customer had chosen it; it may still have to be loaded. */
  setValue = (chosen?: string): void => this.setState({ chosen });

  clear = (): void => this.picker.current?.clear();

  showPickerModal = (): void => {
    if (this.getList().data.length > 0) this.picker.current?.show();
  };

  private findChoice({ data }: CachedList<Item>): number {
    const { chosen = this.props.defaultValue } = this.state;
    return chosen ? data.findIndex((item) => numberOf(item) === chosen) : -1;
  }

  /** An account may come, or go, without the customer's doing. */
  private tellChoice(): void {
    const list = this.getList();
    const item = list.data[this.findChoice(list)];
    const number = numberOf(item);
    if (number === this.told) return;
    this.told = number;
    this.props.onSelectItem?.(item);
  }

  /** What only one of the pickers offers. */
  protected getMore(): Partial<MivoPickerProps<Item>> {
    return {};
  }

  override render(): ReactNode {
    const { placeholder, displayConfigs, customInputView, useClearButton, noSelectedView } = this.props;
    const { emptyMessage, onEmptyPress } = this.props;
    const list = this.getList();
    return (
      <MivoPicker
        ref={this.picker}
        data={list.data}
        keyOf={(item) => numberOf(item) ?? ''}
        selectedIndex={this.findChoice(list)}
        onSelectItem={(item) => this.setState({ chosen: numberOf(item) ?? null })}
        loading={!list.initialized && !list.error}
        error={!list.initialized && Boolean(list.error)}
        onRefresh={() => void AccountUtils.loadMissing()}
        modalTitle={placeholder}
        showSelectedItemTick={false}
        renderItem={({ item }) => this.renderRow(item, false)}
        customInputView={customInputView ?? (({ item }) => this.renderRow(item, true))}
        displayConfigs={displayConfigs}
        required={this.props.required}
        useClearButton={useClearButton}
        noSelectedView={noSelectedView}
        emptyMessage={emptyMessage}
        onEmptyPress={onEmptyPress}
        {...this.getMore()}
      />
    );
  }
}
