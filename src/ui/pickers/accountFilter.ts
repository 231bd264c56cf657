import { matches } from '#/utils/matches';
import type { MivoPickerProps } from './MivoPicker';

/** A filter for accounts: field values that a record must have, or a function that tests it. */
export type AccountFilter<Item> = Partial<Item> | ((item: Item) => boolean);

export const passes = <Item extends object>(item: Item, filter: AccountFilter<Item>): boolean =>
  typeof filter === 'function' ? filter(item) : matches(item, filter);

/**
 * The properties that an account picker takes from its parent component. The picker supplies the list and its rows
 * itself.
 */
export type AccountPickerOptions<Item extends object> = Pick<
  MivoPickerProps<Item>,
  | 'onSelectItem'
  | 'useClearButton'
  | 'noSelectedView'
  | 'emptyMessage'
  | 'onEmptyPress'
  | 'customInputView'
  | 'displayConfigs'
  | 'required'
> & {
  readonly placeholder?: string;
  readonly filter?: AccountFilter<Item>;
  /** Number of the account that is chosen at first, as soon as the list is loaded. */
  readonly defaultValue?: string;
};
