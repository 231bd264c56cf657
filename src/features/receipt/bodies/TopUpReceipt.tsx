import { Component, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { StringUtils } from '#/kit/utils';
import type { TopUpReceiptInfo } from '#/models/ReceiptInfo';
import { Images } from '#/theme/Images';
import { ViewUtils } from '#/ui/receipt/ViewUtils';
import type { ReceiptBodyHandle } from '../ReceiptBodyHandle';
import { formatAccount, getLogo } from './accounts';

export class TopUpReceipt
  extends Component<{ readonly receiptInfo: TopUpReceiptInfo; readonly isShare: boolean }>
  implements ReceiptBodyHandle
{
  getTextMessageCustomFields = (): string =>
    `${i18n.topUp.phoneNumberTitle.trim()}: ${this.props.receiptInfo.simNumber}`;

  override render(): ReactNode {
    const { operator, simNumber, paymentSource, amount, appliedAmount, currency } = this.props.receiptInfo;
    const { type, value, owner } = paymentSource;
    return (
      <>
        {ViewUtils.getSection([
          {
            label: i18n.topUp.phoneNumberTitle,
            value: simNumber,
            image: Images.thirdParty[operator?.id ?? ''],
          },
          {
            label: i18n.paymentSource[type],
            value: formatAccount(value, type, this.props.isShare),
            image: getLogo(value, type),
            subTitle: owner,
          },
        ])}
        {ViewUtils.getSection([
          {
            label: i18n.topUp.chargeAmountTitle,
            value: StringUtils.formatAmountWithCurrency(amount, currency),
          },
          {
            label: i18n.topUp.chargeTotalAmountTitle,
            value: StringUtils.formatAmountWithCurrency(appliedAmount, currency),
          },
        ])}
      </>
    );
  }
}
