import type { ReactNode } from 'react';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import { ViewUtils } from '#/ui/destinations/ViewUtils';
import { SortScreen } from '#/ui/dragSort/SortScreen';
import type { AccountKind } from '#/utils/transfer/transferKinds';

interface Props {
  readonly activeTab: AccountKind;
  readonly onSubmit?: (list: TransferDestinationItem[]) => void;
}

const SAVE = {
  CARD: ViewUtils.saveSortedCardItems,
  DEPOSIT: ViewUtils.saveSortedDepositItems,
  IBAN: ViewUtils.saveSortedIbanItems,
};

/** Lets the customer sort his destinations of one kind. */
export class SortDepositOrCardOrIban extends SortScreen<TransferDestinationItem, Props> {
  protected keyOf({ id, value }: TransferDestinationItem): string {
    return `${id} ${value}`;
  }

  protected renderItem(item: TransferDestinationItem): ReactNode {
    return ViewUtils.renderSortListItem(item);
  }

  protected keep(items: readonly TransferDestinationItem[]): void {
    const { activeTab, onSubmit } = this.props;
    const list = [...items];
    SAVE[activeTab](list);
    onSubmit?.(list);
  }
}
