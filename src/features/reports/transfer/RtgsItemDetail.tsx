import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, ScreenView } from '#/kit/ui';
import { ItemDetail } from './ItemDetail';
import { describeRtgs, pickForText } from './recordFacts';
import type { RtgsRecord } from './records';

/** One transfer through RTGS, the system for large amounts. */
export class RtgsItemDetail extends BaseScreen<{ readonly item: RtgsRecord }> {
  override render(): ReactNode {
    const { item, title } = this.props;
    const { satnaTransferDetails, destinationNameFamily } = i18n.transferReport;
    const facts = describeRtgs(item);
    return (
      <ScreenView title={title} paddingHorizontal={0}>
        <ItemDetail
          title={satnaTransferDetails}
          facts={facts}
          textFacts={pickForText(facts, destinationNameFamily, i18n.transfer.payId)}
          description={item.description}
        />
      </ScreenView>
    );
  }
}
