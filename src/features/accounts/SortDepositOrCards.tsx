import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { AppConstants, CardUtils, DateUtils, DepositUtils, StringUtils } from '#/kit/utils';
import type { ChequeBookRecord } from '#/network/apis/ChequeApi';
import { type Account, numberOf } from '#/ui/accounts/accountRecords';
import { ViewUtils } from '#/ui/accounts/ViewUtils';
import { SortItemView } from '#/ui/dragSort/SortItemView';
import { SortScreen } from '#/ui/dragSort/SortScreen';
import { saveSortedChequeBooksItems } from '#/utils/cheques/chequeBookOrder';

type Item = Account | ChequeBookRecord;

interface Props {
  /** What the customer sorts, such as his cards: one of `SORT_SCREEN_DATA_TYPES`. */
  readonly activeTab: number;
  /** Called after the new sequence of cards, deposits or cheque books has been saved. */
  readonly onSubmit?: () => void;
}

const { CARD, DEPOSIT } = AppConstants.SORT_SCREEN_DATA_TYPES;

const isBook = (item: Item): item is ChequeBookRecord => 'sheetsCount' in item;

/** The customer sorts his cards, his deposits or his cheque books. */
export class SortDepositOrCards extends SortScreen<Item, Props> {
  protected keyOf(item: Item): string {
    return isBook(item) ? item.serialNumber : (numberOf(item) ?? '');
  }

  protected renderItem(item: Item): ReactNode {
    if (!isBook(item)) return ViewUtils.renderSortListItem(item);
    const { depositNumber, issueDate, serialNumber, sheetsCount } = item;
    return (
      <SortItemView
        title={`${i18n.accountInfoScreen.deposit} ${StringUtils.numberAmongWords(depositNumber)}`}
        subTitle={DateUtils.toLocaleDate(issueDate, DateUtils.Formats.simpleDate5)}
        value={serialNumber}
        badge={`${sheetsCount} ${i18n.cheque.sheet}`}
      />
    );
  }

  protected async keep(items: readonly Item[]): Promise<void> {
    const { activeTab, onSubmit } = this.props;
    // The lists of cards and deposits expect the saved sequence to start with the last item.
    const order = items.map((item) => this.keyOf(item)).reverse();
    if (activeTab === CARD) await CardUtils.saveSortedCardItems(order);
    else if (activeTab === DEPOSIT) await DepositUtils.saveSortedDepositItems(order);
    else saveSortedChequeBooksItems(items.filter(isBook));
    onSubmit?.();
  }
}
