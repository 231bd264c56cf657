import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, type Page, PagedList, PanelContainer, ScreenView } from '#/kit/ui';
import { AccountUtils, AppConstants, DepositUtils } from '#/kit/utils';
import { Cheque } from '#/models/Cheque';
import { Apis } from '#/network/Apis';
import type { ChequeBookRecord } from '#/network/apis/ChequeApi';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { filterButton } from '#/ui/lists/ListFilter';
import { themedStyles } from '#/ui/styles/themedStyles';
import { sortChequeBooks } from '#/utils/cheques/chequeBookOrder';
import { ChequeMedia } from '../shared/enumerations';
import { askBookFilter, type BookFilter } from './BookFilterSheet';
import { loadDeposits, MOST_BOOKS, yearOf } from './chequeBook';
import { ChequeBookItem } from './ChequeBookItem';
import { canOrderBook, EmptyChequeBook } from './EmptyChequeBook';
import { keepLast } from './keepLast';

const findBooks = (
  books: readonly ChequeBookRecord[],
  { depositNumber, year }: BookFilter,
  order: readonly string[],
): readonly ChequeBookRecord[] =>
  sortChequeBooks(
    books.filter(
      (book) => (!depositNumber || book.depositNumber === depositNumber) && (!year || yearOf(book) === year),
    ),
    order,
  );

interface Props {
  /** "PAPER" or "DIGITAL". */
  readonly chequeMedia: string;
}

interface State {
  readonly books: readonly ChequeBookRecord[];
  /** The filter that is applied to the list. */
  readonly filter: BookFilter;
}

/** The customer's cheque books of one kind, whatever deposit they belong to. */
export class ChequeBookListScreen extends BaseScreen<Props, State> {
  override state: State = { books: [], filter: {} };

  private readonly list = createRef<PagedList<ChequeBookRecord>>();

  override componentDidMount(): void {
    AccountUtils.observe(this);
  }

  /** Load the list again, since the customer may have written a cheque. */
  override onShow(): void {
    this.list.current?.onShow();
  }

  private readonly load = async (): Promise<Page<ChequeBookRecord>> => {
    await loadDeposits();
    const { chequeMedia } = this.props;
    const { data } = await Apis.cheque.chequeBookList({
      chequeMedia,
      length: MOST_BOOKS,
    });
    return { items: data.books };
  };

  private readonly take = ({ items = [] }: Page<ChequeBookRecord>): void => this.setState({ books: items });

  private readonly narrowDown = async (): Promise<void> => {
    const filter = await askBookFilter(this.state.filter, [...new Set(this.state.books.map(yearOf))]);
    if (filter) this.setState({ filter });
  };

  private readonly find = keepLast(findBooks);
  private readonly arrange = (books: readonly ChequeBookRecord[]) =>
    this.find(books, this.state.filter, Cheque.getInstance().sortedCheque);

  private readonly openSorting = (): void =>
    this.navigateTo({
      screenName: ScreensName.accountInfo.sortDepositOrCards,
      isModal: true,
      passProps: {
        title: i18n.cheque.sortingChequeBooks,
        data: sortChequeBooks(this.state.books),
        activeTab: AppConstants.SORT_SCREEN_DATA_TYPES.CHEQUE,
        onSubmit: () => this.forceUpdate(),
      },
    });

  private readonly openBook = ({ depositNumber, serialNumber, issueDate }: ChequeBookRecord): void => {
    const { chequeMedia } = this.props;
    this.navigateTo({
      screenName: ScreensName.chequeManagement.bookSheet,
      title: i18n.cheque.chequeSheets,
      passProps: { depositNumber, serialNumber, issueDate, chequeMedia },
    });
  };

  private readonly orderBook = (): void =>
    this.navigateTo({ screenName: ScreensName.cheque.registerNewBook, title: i18n.cheque.newChequeRequest });

  private readonly renderBook = (book: ChequeBookRecord): ReactNode => {
    const { nickname, title, balance, balanceCurrency } =
      DepositUtils.getDepositObjectByDepositNumber(book.depositNumber) ?? {};
    return (
      <ChequeBookItem
        book={book}
        depositName={nickname || title}
        balance={balance}
        currency={balanceCurrency}
        onPress={this.openBook}
      />
    );
  };

  private renderCount(): ReactNode {
    const count = this.arrange(this.state.books).length;
    if (count === 0) return null;
    return (
      <PanelContainer paddingVertical={10} style={styles.count}>
        <CustomText kind="note" quiet>
          {i18n.cheque.chequeBookCount}
        </CustomText>
        <CustomText number fontWeight="bold">
          {count}
        </CustomText>
      </PanelContainer>
    );
  }

  override render(): ReactNode {
    const { books, filter } = this.state;
    const { depositNumber, year } = filter;
    const isOnPaper = this.props.chequeMedia === ChequeMedia.PAPER;
    const { isEmpty, emptyWithDeposit, emptyWithFilters } = i18n.cheque.chequeBookEmptyList;
    const noHits = year ? emptyWithFilters : emptyWithDeposit;
    return (
      <ScreenView
        paddingHorizontal={0}
        topBarActionButtons={[
          ...(books.length > 1
            ? [
                {
                  icon: Icons.generalMedium.sort,
                  tooltip: i18n.cheque.sortingChequeBooks,
                  onPress: this.openSorting,
                },
              ]
            : []),
          filterButton(Boolean(depositNumber || year), () => void this.narrowDown()),
        ]}
        footerButtons={
          isOnPaper && books.length > 0 && canOrderBook()
            ? [{ text: i18n.cheque.addNewBookSheet, icon: Icons.addNew, onPress: this.orderBook }]
            : []
        }
      >
        <PagedList
          ref={this.list}
          load={this.load}
          onLoad={this.take}
          arrange={this.arrange}
          keyOf={({ serialNumber }) => serialNumber}
          header={this.renderCount()}
          renderItem={this.renderBook}
          emptyMessage={isOnPaper ? undefined : isEmpty}
          emptyButton={isOnPaper ? <EmptyChequeBook onNewPress={this.orderBook} /> : undefined}
          noHitsMessage={depositNumber ? noHits : isEmpty}
          emptyImage={Images.emptyLists.transactionListEmpty}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
