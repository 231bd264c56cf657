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
   * Why there is no value. "erased" is the only one that means the customer wants no account. With the others the
   * accounts aren't loaded yet, or he hasn't chosen one.
   */
  readonly missing?: 'notLoaded' | 'notChosen' | 'erased';
}

interface State {
  /** Number of the chosen account: undefined until the customer chooses, null after he has cleared the choice. */
  readonly chosen?: string | null;
}

/** Base of the fields in which the customer chooses one of his cards or deposits. */
export abstract class OwnAccountPicker<
  Item extends Account,
  Props extends AccountPickerOptions<Item>,
> extends BaseComponent<Props, State> {
  override state: State = {};

  protected readonly picker = createRef<MivoPicker<Item>>();
  /** The account number last passed to `onSelectItem`. */
  private told?: string;

  /** The accounts on offer, in the order in which they are shown. */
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

  /** Chooses an account by its number. The account may still have to be loaded. */
  setValue = (chosen?: string): void => this.setState({ chosen });

  clear = (): void => this.picker.current?.clear();

  showPickerModal = (): void => {
    if (this.getList().data.length > 0) this.picker.current?.show();
  };

  private findChoice({ data }: CachedList<Item>): number {
    const { chosen = this.props.defaultValue } = this.state;
    return chosen ? data.findIndex((item) => numberOf(item) === chosen) : -1;
  }

  /**
   * Calls `onSelectItem` if the choice has changed. That also happens when the accounts are reloaded and the chosen one
   * appears or is gone.
   */
  private tellChoice(): void {
    const list = this.getList();
    const item = list.data[this.findChoice(list)];
    const number = numberOf(item);
    if (number === this.told) return;
    this.told = number;
    this.props.onSelectItem?.(item);
  }

  /** Properties that only one of the subclasses passes to its picker. */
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
