import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, InfoPanel, ScreenView } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { ReceivedCheque } from '#/network/apis/DigitalChequeApi';
import { ChequeBookSheetItem } from '../shared/ChequeBookSheetItem';
import { ChequeUtilsNavigations } from '../shared/ChequeUtilsNavigations';
import { ChequeUtilsServices } from '../shared/ChequeUtilsServices';
import { ListFilterByTag } from '../shared/ListFilterByTag';

/** Cheques that others have written to the customer, or passed on to him. */
export class ReceivingChequeScreen extends BaseScreen {
  private readonly list = createRef<ListFilterByTag<ReceivedCheque>>();

  override onShow(): void {
    this.list.current?.onShow();
  }

  override render(): ReactNode {
    const { title: creditEntry } = i18n.payCheque.mainMenuItems.ownerStatus;
    return (
      <ScreenView title={i18n.cheque.receivingCheque} paddingHorizontal={0}>
        <ListFilterByTag<ReceivedCheque>
          ref={this.list}
          load={async () => ({ items: await ChequeUtilsServices.getReceivedChequeSheets() })}
          statusOf={({ status }) => status}
          dateOf={({ dueDate }) => dueDate}
          keyOf={({ sayadId }) => sayadId}
          header={
            <InfoPanel text={StringUtils.replacePlaceholders(i18n.cheque.digitalChequeInfo, creditEntry)} />
          }
          renderItem={(cheque) => (
            <ChequeBookSheetItem item={cheque} onPress={ChequeUtilsNavigations.navigateToPreview} />
          )}
          emptyMessage={i18n.messages.noItemToShow}
        />
      </ScreenView>
    );
  }
}
