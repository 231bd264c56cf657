import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseComponent, type BaseScreen } from '#/kit/ui';
import { AccountUtils } from '#/kit/utils';
import type { BillReceiptInfo, BillResult } from '#/models/ReceiptInfo';
import { isTrouble } from '#/security/payment/troubles';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { forgetBill, keepBill } from '#/ui/receipt/keepBill';
import { ViewUtils, type ReceiptRow } from '#/ui/receipt/ViewUtils';
import { Tones } from '#/ui/styles/tones';
import { readFavouriteBills } from '#/utils/bills/favouriteBills';
import type { FavouriteBill, ReceiptBodyHandle } from '../ReceiptBodyHandle';
import { formatAccount, getLogo } from './accounts';

interface Props {
  readonly receiptInfo: BillReceiptInfo;
  readonly isShare: boolean;
  readonly toggleFavouriteBillButton: (isFavourite: boolean, title?: string) => void;
  /** The name that is suggested when the customer saves the bill. */
  readonly defaultTitle?: string;
  readonly favouriteBillTitle?: string;
}

/** If the bank had a technical problem, the bill may have been paid all the same. Such bills count as unknown. */
function countBills(bills: readonly BillResult[]) {
  const paid = bills.filter(({ success }) => success).length;
  const unknown = bills.filter(({ success, problem }) => !success && isTrouble(problem)).length;
  return { paid, unknown, failed: bills.length - paid - unknown };
}

const getSourceRow = ({ type, value }: BillReceiptInfo['paymentSource'], isShare: boolean): ReceiptRow => ({
  label: i18n.paymentSource[type],
  value: formatAccount(value, type, isShare),
  image: getLogo(value, type),
  subTitle: AccountUtils.getOwnerName(type, value),
});

export class BillReceipt extends BaseComponent<Props> implements ReceiptBodyHandle {
  isFavouriteBill = async ({ billId }: BillResult): Promise<FavouriteBill> => {
    const bills = await readFavouriteBills().catch(() => []);
    const kept = bills.find((bill) => String(bill.billId) === String(billId));
    return { status: kept !== undefined, title: kept?.title };
  };

  handleFavouriteBillButton = (isFavourite: boolean): void => {
    const { defaultTitle, favouriteBillTitle = '', receiptInfo, toggleFavouriteBillButton } = this.props;
    const [bill] = receiptInfo.allBills;
    if (!bill) return;
    if (isFavourite) forgetBill(bill, favouriteBillTitle, () => toggleFavouriteBillButton(false));
    else keepBill(bill, defaultTitle, (title) => toggleFavouriteBillButton(true, title));
  };

  showAllBills = (screen: BaseScreen): void =>
    screen.navigateTo({
      screenName: ScreensName.billPayment.batchReceipt,
      title: i18n.billPaymentScreen.billList,
      passProps: this.props.receiptInfo,
    });

  getTextMessageCustomFields = (): string => {
    const { allBills } = this.props.receiptInfo;
    const [bill] = allBills;
    const texts = i18n.billPaymentScreen;
    if (bill?.success && allBills.length === 1) {
      return `${texts.billId}: ${bill.billId}\n${texts.payId}: ${bill.payId}`;
    }
    const { paid, unknown, failed } = countBills(allBills);
    return [
      `${texts.totalBills}: ${allBills.length}`,
      `${texts.totalSuccess}: ${paid}`,
      `${texts.totalFailed}: ${failed}`,
      ...(unknown > 0 ? [`${texts.totalUnknown}: ${unknown}`] : []),
    ].join('\n');
  };

  private getBillRows(): (ReceiptRow | false)[] {
    const { allBills } = this.props.receiptInfo;
    const [bill] = allBills;
    const texts = i18n.billPaymentScreen;
    if (bill && allBills.length === 1) {
      return [
        { label: texts.billId, value: bill.billId, image: Images.thirdParty[bill.type] },
        { label: texts.payId, value: bill.payId },
      ];
    }
    const { paid, unknown, failed } = countBills(allBills);
    return [
      { label: texts.totalBills, value: allBills.length },
      paid > 0 && {
        label: texts.totalSuccess,
        value: paid,
        icon: Icons.success,
        color: Tones.rightText,
      },
      failed > 0 && {
        label: texts.totalFailed,
        value: failed,
        icon: Icons.warning,
        color: Tones.wrongText,
      },
      unknown > 0 && {
        label: texts.totalUnknown,
        value: unknown,
        icon: Icons.warning,
        color: Tones.wrongText,
      },
    ];
  }

  override render(): ReactNode {
    const { receiptInfo, isShare } = this.props;
    return ViewUtils.getSection([getSourceRow(receiptInfo.paymentSource, isShare), ...this.getBillRows()]);
  }
}
