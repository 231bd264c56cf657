import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  ErrorMessage,
  openSheet,
  type Page,
  PagedList,
  type PageRequest,
  type RowPlace,
  ScreenView,
} from '#/kit/ui';
import { ExceptionMessageResolver, Services } from '#/kit/utils';
import type { SubCategory, CategoryTransaction } from '#/network/services/reportServices';
import { Constants } from '#/theme/Constants';
import { Images } from '#/theme/Images';
import { SkeletonRows } from '#/ui/lists/SkeletonRows';
import { themedStyles } from '#/ui/styles/themedStyles';
import { askFinance } from './askFinance';
import type { Direction } from './categoryStatistics';
import { type Category, InfoSection } from './InfoSection';
import { ShareDetail } from './ShareDetail';
import { TransactionItem } from './TransactionItem';
import { TransactionSheet } from './TransactionSheet';

interface PFMTransactionsByCategoryProps {
  readonly depositNumber: string;
  readonly currency?: string;
  /** The first and last day of the month, each as the moment when it begins. */
  readonly fromDate: number;
  readonly toDate: number;
  readonly action: Direction;
  readonly selectedCategory: Category;
  readonly subCategoryHasTransactions: readonly SubCategory[];
}

interface State {
  /** The subcategories whose transactions are listed; at first all subcategories of the category. */
  readonly subCategoryIds?: readonly SubCategory['id'][];
  readonly currency?: string;
  readonly error?: unknown;
}

const keyOf = ({ referenceNumber, date, transferAmount, balance }: CategoryTransaction): string =>
  [referenceNumber, date, transferAmount, balance].join();

/** All transactions of a month in one category. */
export class PFMTransactionsByCategoryScreen extends BaseScreen<PFMTransactionsByCategoryProps, State> {
  override state: State = {};

  private readonly share = createRef<ShareDetail>();

  override componentDidMount(): void {
    void this.getAllCategories();
  }

  getAllCategories = async (): Promise<void> => {
    this.setState({ error: undefined });
    try {
      const { data } = await askFinance(Services.getAllCategories({}));
      const category = data.find(({ id }) => Number(id) === Number(this.props.selectedCategory.id));
      if (!category) throw new Error('The bank has no such category any more.');
      const all = (category.businessInfoList ?? []).map(({ id }) => id);
      // If the customer has chosen a tag meanwhile, keep the subcategories of that tag.
      this.setState(({ subCategoryIds = all }) => ({ subCategoryIds }));
    } catch (error) {
      this.setState(({ subCategoryIds }) => (subCategoryIds ? null : { error }));
    }
  };

  private readonly load = async ({ offset, length }: PageRequest): Promise<Page<CategoryTransaction>> => {
    const { depositNumber, fromDate, toDate, action } = this.props;
    const { subCategoryIds } = this.state;
    const { data } = await askFinance(
      Services.getCategorizedTransactions({
        ...{ depositNumber, fromDate, toDate, action, length, offset, subCategoryIds },
      }),
    );
    this.setState({ currency: data.currency ?? this.props.currency });
    return { items: data.billStatements, hasMore: data.hasMoreItem === true };
  };

  private readonly openDetails = (transaction: CategoryTransaction): void => {
    const { currency } = this.state;
    openSheet(TransactionSheet, {
      title: this.props.selectedCategory.title,
      transaction,
      currency,
      onShare: () => this.share.current?.onShareClick({ transaction, currency }),
    });
  };

  private readonly renderRow = (item: CategoryTransaction, place: RowPlace): ReactNode => (
    <TransactionItem item={item} place={place} currency={this.state.currency} onPress={this.openDetails} />
  );

  private renderTransactions(): ReactNode {
    const { subCategoryIds, error } = this.state;
    if (error) {
      return (
        <ErrorMessage
          message={ExceptionMessageResolver.getMessage(error) ?? i18n.general.inquiryError}
          onTrayAgainPress={this.getAllCategories}
        />
      );
    }
    if (!subCategoryIds) return <SkeletonRows count={6} />;
    return (
      <PagedList
        load={this.load}
        query={subCategoryIds}
        pageLength={20}
        keyOf={keyOf}
        renderItem={this.renderRow}
        contentStyle={styles.rows}
        emptyMessage={i18n.accountInfoScreen.noDataListContent}
        emptyImage={Images.emptyLists.transactionListEmpty}
        emptyButton={null}
      />
    );
  }

  override render(): ReactNode {
    const { selectedCategory, fromDate, subCategoryHasTransactions } = this.props;
    return (
      <ScreenView paddingHorizontal={0} title="">
        <InfoSection
          category={selectedCategory}
          startDate={fromDate}
          subCategories={subCategoryHasTransactions}
          onChangeTag={(subCategoryIds) => this.setState({ subCategoryIds, error: undefined })}
        />
        {this.renderTransactions()}
        <ShareDetail ref={this.share} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({ rows: { paddingHorizontal: Constants.viewPadding } }));
