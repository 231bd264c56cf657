import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomConfirm, openSheet, Order, PageLock, ScreenView } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { Images } from '#/theme/Images';
import { ItemDetail } from './ItemDetail';
import { describeAch, pickForText } from './recordFacts';
import type { AchRecord } from './records';

interface Props {
  readonly item: AchRecord;
  /** Reloads the report. */
  readonly getReport?: () => void;
}

/** One transfer to another bank. */
export class AchItemDetail extends BaseScreen<Props> {
  private readonly lock = createRef<PageLock>();

  private readonly cancelAchTransaction = (): Order => {
    const { item, getReport } = this.props;
    return new Order(Services.achCancel({ referenceId: item.referenceNumber }), {
      onDone: () => {
        this.showSuccess(i18n.general.confirm, i18n.transferReport.achCancelMsg);
        this.navigationPop(false, false, getReport);
      },
      trace: {
        place: { screenName: ScreensName.report.transfer, title: i18n.transferReport.transferReport },
      },
    });
  };

  private readonly askToCancel = (): void =>
    void openSheet(CustomConfirm, {
      confirmIcon: Images.modalImages.recycleBin,
      confirmDescription: [i18n.transferReport.cancelAchConfirmation],
      isDanger: true,
      onConfirm: () => void this.lock.current?.carryOut(this.cancelAchTransaction),
    });

  override render(): ReactNode {
    const { item, title } = this.props;
    const texts = i18n.transferReport;
    const sharedFacts = describeAch(item, texts.registerDate);
    return (
      <ScreenView
        title={title}
        paddingHorizontal={0}
        footerButtons={
          item.cancelable || item.changeable
            ? [{ text: texts.achCancel, style: 'secondary', onPress: this.askToCancel }]
            : undefined
        }
      >
        <ItemDetail
          title={texts.achTransferDetails}
          facts={describeAch(item, texts.transferredDate)}
          picturedFacts={sharedFacts}
          textFacts={pickForText(sharedFacts, texts.achDestinationNameFamily, i18n.transfer.payId)}
          description={item.description}
        />
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}
