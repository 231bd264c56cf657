import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, PagedList, ScreenView } from '#/kit/ui';
import { DateUtils, Services } from '#/kit/utils';
import type { CashRequest } from '#/network/services/paymentServices';
import { Images } from '#/theme/Images';
import { type CashFilter, toQuery } from './cashRequests';
import { CashRequestItem } from './CashRequestItem';

/** The bank gives no second page. */
const LENGTH = 50;

/** The customer's requests for cash; those that wait can be called off. */
export class CardlessCashReport extends BaseScreen {
  private readonly list = createRef<PagedList<CashRequest>>();
  private readonly filter = new ListFilter<CashFilter>(
    this,
    ScreensName.cardlessCash.reportFilter,
    {},
    { title: () => i18n.accountInfoScreen.listFilter },
  );

  private readonly load = async () => {
    const query = toQuery(this.filter.value, DateUtils.now().getTime());
    const { data } = await Services.getCardlessCashReport({
      ...query,
      length: LENGTH,
    });
    return { items: data.infos };
  };

  private readonly cancel = ({ referenceId }: CashRequest): Promise<void> =>
    this.carryOut(async () => {
      await Services.cancelCardlessCash(referenceId);
      this.showSuccess(i18n.general.confirm, i18n.cardlessCash.cancelRequestSuccessMessage);
      void this.list.current?.refresh();
    });

  private readonly sendAgain = ({ referenceId }: CashRequest): Promise<void> =>
    this.carryOut(async () => {
      await Services.resendCardlessCashMessage(referenceId);
      this.showSuccess(i18n.general.confirm, i18n.cardlessCash.resendMsgRequestSuccessMessage);
    });

  private carryOut(action: () => Promise<void>): Promise<void> {
    return this.veil(action, (error) => {
      this.showFailure(error);
      // The cash may have been fetched meanwhile, or called off without an answer.
      void this.list.current?.refresh();
    });
  }

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.filter.value}
          keyOf={({ referenceId }) => String(referenceId)}
          renderItem={(request) => (
            <CashRequestItem
              request={request}
              onCancel={(one) => void this.cancel(one)}
              onSendAgain={(one) => void this.sendAgain(one)}
            />
          )}
          emptyMessage={i18n.messages.noItemToShow}
          emptyImage={Images.emptyLists.transactionListEmpty}
        />
      </ScreenView>
    );
  }
}
