import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ListFilter, Order, PagedList, PageLock, ScreenView } from '#/kit/ui';
import { DateUtils, Services } from '#/kit/utils';
import type { CashRequest } from '#/network/services/paymentServices';
import { tellOfDoubt } from '#/security/payment/doubt';
import type { Finding } from '#/security/payment/Order';
import { Images } from '#/theme/Images';
import { type CashFilter, toQuery } from './cashRequests';
import { CashRequestItem } from './CashRequestItem';

/** The bank's list has no paging, so all requests are asked for at once. */
const LENGTH = 50;

/** The customer's requests for cash. Those still waiting can be cancelled. */
export class CardlessCashReport extends BaseScreen {
  private readonly list = createRef<PagedList<CashRequest>>();
  private readonly lock = createRef<PageLock>();
  private readonly filter = new ListFilter<CashFilter>(
    this,
    ScreensName.cardlessCash.reportFilter,
    {},
    { title: () => i18n.accountInfoScreen.listFilter },
  );

  private readonly load = async (filter: CashFilter = this.filter.value) => {
    const query = toQuery(filter, DateUtils.now().getTime());
    const { data } = await Services.getCardlessCashReport({
      ...query,
      length: LENGTH,
    });
    return { items: data.infos };
  };

  private readonly refresh = (): void => void this.list.current?.refresh();

  private readonly cancel = async ({ referenceId }: CashRequest): Promise<void> => {
    await this.lock.current?.carryOut(
      () =>
        new Order(Services.cancelCardlessCash(referenceId), {
          onDone: () => {
            this.showSuccess(i18n.general.confirm, i18n.cardlessCash.cancelRequestSuccessMessage);
            this.refresh();
          },
          // If the bank refuses to cancel a request, the cash may have been withdrawn meanwhile, so the list is
          // reloaded.
          onRefused: this.refresh,
          trace: { find: () => this.findCancelled(referenceId) },
          onUnknown: (doubt) => {
            this.refresh();
            tellOfDoubt(doubt);
          },
        }),
    );
  };

  private async findCancelled(
    referenceId: CashRequest['referenceId'],
  ): Promise<Finding<unknown> | undefined> {
    const { items } = await this.load({ ...this.filter.value, status: undefined });
    const { status } = items.find((item) => item.referenceId === referenceId) ?? {};
    if (status === 'REGISTERED') return { is: 'notDone' };
    return status === 'CANCELED' ? { is: 'done', answer: undefined } : undefined;
  }

  private readonly sendAgain = async ({ referenceId }: CashRequest): Promise<void> => {
    await this.veil(
      async () => {
        await Services.resendCardlessCashMessage(referenceId);
        this.showSuccess(i18n.general.confirm, i18n.cardlessCash.resendMsgRequestSuccessMessage);
      },
      (error) => {
        this.showFailure(error);
        this.refresh();
      },
    );
  };

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0} topBarActionButtons={[this.filter.button]}>
        <PagedList
          ref={this.list}
          load={() => this.load()}
          query={this.filter.value}
          showAll={this.filter.showAll}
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
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}
