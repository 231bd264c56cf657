import type { ScreenOpening } from '#/app/CurrentScreen';
import type { ScreenName, ScreenProps } from '#/app/ScreenProps';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import type { BaseScreen } from '../base/BaseScreen';
import type { TopBarActionButton } from '../screen/TopBarButton';

export interface FilterScreenProps<Filter> {
  /** In force on the list. */
  readonly filterObject: Filter;
  /** Takes the new filter over and calls `done`, which closes the filter's screen. */
  readonly onPassFilterData: (filter: Filter, done: () => void) => void;
}

/** Screens on which such a filter is chosen. */
type FilterScreenName<Filter> = {
  [Name in ScreenName]: ScreenProps[Name] extends FilterScreenProps<Filter> ? Name : never;
}[ScreenName];

interface ListFilterOptions {
  /** Of the filter's screen. */
  readonly title?: () => string;
  /** What else that screen gets, where several lists share one. */
  readonly passProps?: object | (() => object);
}

/** Counts the customer's searches beside what he searches for: asked again, the same filter loads again. */
export const SEARCH = Symbol('search');

const isSet = (value: unknown): boolean =>
  value !== undefined && value !== null && value !== '' && value !== false;

/** For the top bar, which tells by it whether something is left out. */
export function filterButton(isUsed: boolean, onPress: () => void): TopBarActionButton {
  const { filterModalTitle, filterOn } = i18n.accountInfoScreen;
  return {
    icon: isUsed ? Icons.filterUsed : Icons.filter,
    tooltip: isUsed ? filterOn : filterModalTitle.trim(),
    onPress,
  };
}

/** For a list that a filter leaves empty. */
export interface FilterInForce {
  /** By the customer; otherwise the list began with it. */
  readonly isChosen: boolean;
  readonly remove: () => void;
}

/** What a list is narrowed down by, chosen on a screen of its own and kept as long as the list's screen. */
export class ListFilter<Filter extends object> {
  constructor(
    /** Is drawn again with each new filter. */
    private readonly owner: BaseScreen,
    private readonly screenName: FilterScreenName<Filter>,
    public value: Filter,
    private readonly options: ListFilterOptions = {},
  ) {}

  private searches = 0;

  /** Also for everything. */
  get wasSearched(): boolean {
    return this.searches > 0;
  }

  get isUsed(): boolean {
    return Object.values(this.value).some(isSet);
  }

  get button(): TopBarActionButton {
    return filterButton(this.isUsed, this.open);
  }

  /** For the list: what it offers when nothing fits. */
  get showAll(): FilterInForce | undefined {
    return this.isUsed ? { isChosen: this.wasSearched, remove: () => this.take({} as Filter) } : undefined;
  }

  private take(filter: Filter, done?: () => void): void {
    this.value = { ...filter, [SEARCH]: (this.searches += 1) };
    done?.();
    this.owner.forceUpdate();
  }

  readonly open = (): void => {
    const { title = () => i18n.general.search, passProps: more } = this.options;
    const passProps: FilterScreenProps<Filter> = {
      ...(typeof more === 'function' ? (more as () => object)() : more),
      filterObject: this.value,
      onPassFilterData: (filter, done) => this.take(filter, done),
    };
    this.owner.navigateTo({
      screenName: this.screenName,
      title: title(),
      isModal: true,
      passProps: passProps as object,
    } as ScreenOpening);
  };
}
