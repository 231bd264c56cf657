import { matches } from '#/utils/matches';
import type { MivoPickerProps } from './MivoPicker';

/** Values that a record must have, or a test of it. */
export type AccountFilter<Item> = Partial<Item> | ((item: Item) => boolean);

export const passes = <Item extends object>(item: Item, filter: AccountFilter<Item>): boolean =>
  typeof filter === 'function' ? filter(item) : matches(item, filter);

/** What an account picker takes from its owner; the list and its rows are its own. */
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
  /** Number of the record that is chosen as soon as the list is there. */
  readonly defaultValue?: string;
};
