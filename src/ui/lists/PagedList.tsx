import { createRef, type ReactNode } from 'react';
import { type FilterInForce, SEARCH } from './ListFilter';
import {
  type ImageSourcePropType,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { i18n, type TextGroup } from '#/i18n';
import { onConnectionChange } from '#/platform/connectivity';
import { Latest } from '#/utils/Latest';
import { ExceptionMessageResolver } from '#/utils/errors/ExceptionMessageResolver';
import { BaseComponent } from '../base/BaseComponent';
import { EndWatch } from './EndWatch';
import { ListFailure, ListFoot, ListVacancy } from './ListStates';
import { RecordList, type RecordRows } from './RecordList';
import { ScrollRest } from './ScrollRest';

export interface PageRequest {
  /** How many records the bank has given already. */
  readonly offset: number;
  readonly length: number;
}

export interface Page<Item> {
  readonly items?: readonly Item[];
  /** Of all pages together. When the bank leaves it out, a full page has a next one. */
  readonly total?: number;
  /** In place of `total`. A page with neither is the whole list. */
  readonly hasMore?: boolean;
}

export interface PagedListProps<Item> extends RecordRows<Item> {
  readonly load: (request: PageRequest) => Promise<Page<Item>>;
  /** What the list is narrowed down by. When its content changes, the list begins anew. */
  readonly query?: unknown;
  /** For a query that is being typed: milliseconds without a change before the bank is asked. */
  readonly queryPause?: number;
  readonly pageLength?: number;
  /** Sorts and filters what has come. */
  readonly arrange?: (items: readonly Item[]) => readonly Item[];
  readonly emptyMessage?: string;
  /** In place of rows when `arrange` leaves none. */
  readonly noHitsMessage?: string;
  /** An empty list offers to take it away, and says so when the customer has chosen it, whatever else it would say. */
  readonly showAll?: FilterInForce;
  readonly emptyImage?: ImageSourcePropType;
  /** In place of the usual picture of a failure. */
  readonly failureImage?: ImageSourcePropType;
  /** In place of "Try again" when there are no records. Null after a search, or where another try is no help. */
  readonly emptyButton?: ReactNode;
  readonly canRefresh?: boolean;
  /** Where the subject has words of its own for the bank's refusals: "transfer.exceptions". */
  readonly exceptions?: TextGroup;
  /** What is known already; the list then asks only for what follows. */
  readonly start?: Page<Item>;
  readonly onLoad?: (held: Page<Item>) => void;
}

type Way = 'first' | 'next' | 'refresh' | 'pull';

interface State<Item> {
  readonly items: readonly Item[];
  /** By the bank's own counting, in which a record that moved on may stand twice. */
  readonly received: number;
  readonly total?: number;
  readonly hasMore: boolean;
  readonly busy?: Way;
  readonly failure?: { readonly way: Way; readonly text: string };
}

const PAGE_LENGTH = 10;

/** So many pages without anything to show are asked for by themselves. */
const MOST_IN_VAIN = 5;

const hasMoreAfter = ({ total, hasMore }: Page<unknown>, received: number): boolean =>
  hasMore ?? received < (total ?? 0);

/** A list that has a total, but one that the bank has left out. */
const isUncounted = (page: Page<unknown>): boolean =>
  'total' in page && page.total === undefined && page.hasMore === undefined;

/** For whoever asks for other lengths than the list does. A page longer than that is the whole list. */
export const countPage = <Item,>(page: Page<Item>, length: number): Page<Item> =>
  isUncounted(page) ? { ...page, hasMore: page.items?.length === length } : page;

const searchOf = (query: unknown): unknown => (query as { readonly [SEARCH]?: number } | undefined)?.[SEARCH];

const isSameSearch = (one: unknown, other: unknown): boolean =>
  searchOf(one) === searchOf(other) && JSON.stringify(one) === JSON.stringify(other);

/** Records of the bank, page by page as the customer comes near the end. See the guide beside this file. */
export class PagedList<Item> extends BaseComponent<PagedListProps<Item>, State<Item>> {
  override state: State<Item> = this.begin();

  private readonly list = createRef<RecordList<Item>>();
  private readonly requests = new Latest();
  /** After a failure the next page waits for a new swing, or for an answer. */
  private mayGoOn = true;
  private readonly rest = new ScrollRest(() => (this.mayGoOn = true));
  private readonly end = new EndWatch(() => this.goOn());
  private shown = 0;
  private pagesInVain = 0;
  private hasBeenShown = false;
  /** Until then the rows answer the query before. */
  private typing?: ReturnType<typeof setTimeout>;
  private stopListening?: () => void;

  private begin(): State<Item> {
    const { start, pageLength = PAGE_LENGTH } = this.props;
    const { items = [], total } = start ?? {};
    const hasMore = start !== undefined && hasMoreAfter(countPage(start, pageLength), items.length);
    return { items, received: items.length, total, hasMore, busy: start ? undefined : 'first' };
  }

  override componentDidMount(): void {
    this.stopListening = onConnectionChange(({ connected }) => {
      if (connected && this.state.failure) this.tryAgain();
    });
    if (!this.props.start) void this.ask('first');
  }

  override componentWillUnmount(): void {
    this.requests.drop();
    this.rest.stop();
    this.end.stop();
    clearTimeout(this.typing);
    this.stopListening?.();
  }

  override componentDidUpdate(before: PagedListProps<Item>, { received }: State<Item>): void {
    if (!isSameSearch(before.query, this.props.query)) {
      clearTimeout(this.typing);
      const { queryPause } = this.props;
      if (queryPause) this.typing = setTimeout(() => void this.reload(), queryPause);
      else void this.reload();
      return;
    }
    if (this.state.busy) return;
    const shown = this.arranged().length;
    const isLonger = shown > this.shown;
    const isEmptied = shown === 0 && this.shown > 0;
    this.shown = shown;
    if (isLonger) this.pagesInVain = 0;
    // A page that adds nothing to the rows is no change that could be seen.
    else if ((isEmptied || received < this.state.received) && ++this.pagesInVain <= MOST_IN_VAIN) this.goOn();
  }

  getItems = (): readonly Item[] => this.state.items;

  /** Nobody knows yet whether there are any records. */
  isBeginning = (): boolean => this.state.busy === 'first';

  /** For the screen's `onShow`: at first the list loads by itself, and later it is brought up to date. */
  onShow = (): void => {
    if (this.hasBeenShown) void this.refresh();
    this.hasBeenShown = true;
  };

  /** Begins anew. */
  reload = (): Promise<void> => this.ask('first');

  /** Brings what is held up to date, without a word while there is something to see. */
  refresh = (): Promise<void> => this.ask(this.state.items.length ? 'refresh' : 'first');

  /** Takes a record out that the bank has deleted. */
  remove = (key: string): void =>
    this.setState(
      ({ items, received, total }) => {
        const left = items.filter((item) => this.props.keyOf(item) !== key);
        const gone = items.length - left.length;
        return { items: left, received: received - gone, total: total && total - gone };
      },
      // What is on its way may still hold it, or lack the record that has moved into its place.
      () => this.state.busy && void this.ask(this.state.busy),
    );

  scrollToTop = (): void => this.list.current?.scrollToTop();

  private async ask(wanted: Way): Promise<void> {
    const way = this.typing ? 'first' : wanted;
    clearTimeout(this.typing);
    this.typing = undefined;
    const isNewest = this.requests.ask();
    const { pageLength = PAGE_LENGTH, load, exceptions } = this.props;
    const { received } = this.state;
    const isNext = way === 'next';
    const isFirst = way === 'first';
    if (isFirst) this.pagesInVain = 0;
    this.setState((state) => ({
      ...(isFirst ? { ...state, items: [], received: 0, hasMore: false } : state),
      busy: way,
      failure: undefined,
    }));
    try {
      const length = isNext || isFirst ? pageLength : Math.max(received, pageLength);
      const page = await load({ offset: isNext ? received : 0, length });
      if (isNewest()) this.take(countPage(page, length), isNext);
    } catch (error) {
      if (!isNewest()) return;
      this.mayGoOn = false;
      const text = ExceptionMessageResolver.describe(error, exceptions);
      this.setState({ busy: undefined, failure: { way, text } });
    }
  }

  private take(page: Page<Item>, isNext: boolean): void {
    const { keyOf, onLoad } = this.props;
    const { items: given = [] } = page;
    this.mayGoOn = true;
    // Records that have gone from the pages before drew others up, which this page has passed over.
    const hasGap = isNext && page.total !== undefined && page.total < (this.state.total ?? 0);
    this.setState(
      (state) => {
        const held = isNext ? state.items : [];
        const keys = new Set(held.map(keyOf));
        const received = (isNext ? state.received : 0) + given.length;
        const total = page.total ?? (isNext ? state.total : undefined);
        return {
          // What came in at the top meanwhile has pushed records from one page to the next.
          items: [...held, ...given.filter((item) => !keys.has(keyOf(item)))],
          received,
          total,
          hasMore: given.length > 0 && hasMoreAfter({ total, hasMore: page.hasMore }, received),
          busy: undefined,
        };
      },
      () => {
        onLoad?.(this.state);
        if (hasGap) void this.refresh();
      },
    );
  }

  private readonly tryAgain = (): void => void this.ask(this.state.failure?.way ?? 'first');

  /** Asks for the next page before its time. */
  goOn = (): void => {
    const { busy, hasMore } = this.state;
    if (!busy && hasMore && this.mayGoOn) void this.ask('next');
  };

  private readonly followScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.rest.move();
    this.end.onScroll(event);
  };

  private arranged(): readonly Item[] {
    const { arrange } = this.props;
    return arrange ? arrange(this.state.items) : this.state.items;
  }

  private renderVacancy(): ReactNode {
    const { emptyMessage, emptyImage, emptyButton, failureImage, showAll } = this.props;
    const { noHitsMessage = i18n.messages.noItemToShow } = this.props;
    const { items, busy, failure, hasMore } = this.state;
    const hasNoHits = items.length > 0;
    return (
      <ListVacancy
        isLoading={busy === 'first' || (busy === 'next' && hasNoHits)}
        failure={failure?.text}
        onTryAgain={this.tryAgain}
        message={hasNoHits ? noHitsMessage : emptyMessage}
        image={failure ? failureImage : emptyImage}
        button={hasNoHits ? null : emptyButton}
        filter={showAll}
        onMore={hasMore ? () => void this.ask('next') : undefined}
      />
    );
  }

  override render(): ReactNode {
    const { canRefresh = false } = this.props;
    const { keyOf, renderItem, rowHeight, sectionOf, header, toolbar, contentStyle } = this.props;
    const rows = { keyOf, renderItem, rowHeight, sectionOf, header, toolbar, contentStyle };
    const { items, busy, failure, hasMore } = this.state;
    return (
      <View style={styles.fill}>
        {failure && failure.way !== 'next' && items.length > 0 && (
          <ListFailure text={failure.text} onTryAgain={this.tryAgain} />
        )}
        <RecordList
          ref={this.list}
          {...rows}
          items={this.arranged()}
          vacancy={this.renderVacancy()}
          foot={
            <ListFoot
              isLoading={busy === 'next'}
              failure={failure?.way === 'next' ? failure.text : undefined}
              onMore={hasMore ? () => void this.ask('next') : undefined}
            />
          }
          onScroll={this.followScroll}
          onLayout={this.end.onLayout}
          onContentSizeChange={this.end.onContentSizeChange}
          onRefresh={canRefresh ? () => void this.ask('pull') : undefined}
          refreshing={busy === 'pull'}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
