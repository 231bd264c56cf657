import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseComponent, CustomText, PanelContainer, showFailure } from '#/kit/ui';
import { AppConstants, DateUtils, StringUtils, TransferUtils } from '#/kit/utils';
import type { TransferReceiptInfo } from '#/models/ReceiptInfo';
import type { KnownFavouriteTransfer } from '#/models/Transfer';
import { User } from '#/models/User';
import { ViewUtils } from '#/ui/receipt/ViewUtils';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName } from '#/utils/text/cleanup';
import type { ReceiptBodyHandle } from '../ReceiptBodyHandle';
import { formatAccount, getLabel, getLogo } from './accounts';
import { findFavourite, keepTransfer } from './keepTransfer';

interface Props {
  readonly receiptInfo: TransferReceiptInfo;
  readonly isAutomateTransfer?: boolean;
  /** True right after the transfer was scheduled, false when it is looked up later. */
  readonly isAutomateTransferRegistration?: boolean;
  readonly isShare?: boolean;
  readonly toggleFavouriteTransferButton: (isFavourite: boolean) => void;
}

const { TYPES } = AppConstants.TRANSFER;
const WAITING_TYPES = [
  TYPES.DEPOSIT_TO_IBAN_ACH,
  TYPES.DEPOSIT_TO_IBAN_RTGS,
  TYPES.DEPOSIT_TO_IBAN_POL,
] as const;

export class TransferReceipt extends BaseComponent<Props> implements ReceiptBodyHandle {
  private favouriteTransferId?: KnownFavouriteTransfer['id'];
  private favouriteTransferName = '';

  /** If the list of saved transfers can't be loaded, the transfer counts as not saved yet. */
  isFavouriteTransfer = async (): Promise<boolean> => {
    const { receiptInfo } = this.props;
    const found = await findFavourite(receiptInfo, receiptInfo.favouriteTransfers).catch(() => undefined);
    if (found) this.keep(found.id, found.title);
    return found !== undefined;
  };

  private keep(id: KnownFavouriteTransfer['id'] | undefined, title: string): void {
    this.favouriteTransferId = id;
    this.favouriteTransferName = title;
  }

  showFavouriteTransferModal = (isFavourite: boolean): void => {
    if (!isFavourite) {
      keepTransfer(this.props.receiptInfo, this.onSaveFavouriteTransfer);
      return;
    }
    const { removeFavouriteTransfer, removeFavouriteTransferConfirm } = i18n.transfer;
    this.showAlert({
      title: removeFavouriteTransfer,
      message: removeFavouriteTransferConfirm.replaceAll(
        '%TRANSFER_NAME%',
        () => `"${this.favouriteTransferName}"`,
      ),
      cancelable: true,
      buttons: [
        { text: i18n.general.remove, style: 'danger', onPress: () => void this.removeFavouriteTransfer() },
        { text: i18n.general.cancel },
      ],
    });
  };

  private removeFavouriteTransfer = async (): Promise<void> => {
    if (this.favouriteTransferId === undefined) return;
    try {
      await TransferUtils.removeFavouriteTransfer(this.favouriteTransferId);
    } catch (error) {
      showFailure(error);
      return;
    }
    this.keep(undefined, '');
    this.props.toggleFavouriteTransferButton(false);
  };

  private onSaveFavouriteTransfer = (id: KnownFavouriteTransfer['id'], title: string): void => {
    this.keep(id, title);
    this.props.toggleFavouriteTransferButton(true);
  };

  private get estimatedDate(): string {
    const { estimatedTransferDate } = this.props.receiptInfo;
    return estimatedTransferDate
      ? DateUtils.toLocaleDate(estimatedTransferDate, DateUtils.Formats.fullDate5)
      : i18n.receipt.firstCycleOfAchTransfer;
  }

  private get isSingleAchTransfer(): boolean {
    const { isAutomateTransfer, receiptInfo } = this.props;
    return !isAutomateTransfer && receiptInfo.transferType === TYPES.DEPOSIT_TO_IBAN_ACH;
  }

  getTextMessageCustomFields = (): string => {
    const { destination, destinationType, destinationOwnerFullName = '', payId } = this.props.receiptInfo;
    const { transfer, receipt } = i18n;
    return [
      `${transfer.to}: ${formatAccount(destination, destinationType)}\n`,
      `${cleanName(destinationOwnerFullName)}\n`,
      this.isSingleAchTransfer ? `${receipt.estimatedTransferDate}: ${this.estimatedDate}\n` : '',
      payId ? `${transfer.payId}: ${payId}` : '',
    ].join('');
  };

  /**
   * The hint below a transfer whose money arrives later. Whoever gets the receipt must not believe that the money is
   * already there.
   */
  private resolveHintMessage(): string | undefined {
    const { isAutomateTransfer, isAutomateTransferRegistration, isShare } = this.props;
    const { destinationType, transferType } = this.props.receiptInfo;
    if (isAutomateTransfer) {
      if (isShare && !isAutomateTransferRegistration) return undefined;
      const { receiptHintAchAuto, receiptHintDepositToDeposit } = i18n.transfer.automateTransfer;
      return destinationType === 'IBAN' ? receiptHintAchAuto : receiptHintDepositToDeposit;
    }
    const method = WAITING_TYPES.find((type) => type === transferType);
    return method && destinationType === 'IBAN'
      ? StringUtils.replacePlaceholders(i18n.receipt.unpredictedTimeHint, i18n.transfer[method])
      : undefined;
  }

  private renderRows(): ReactNode {
    const { receiptInfo: info, isAutomateTransfer = false, isShare = false } = this.props;
    const { transfer, receipt, general } = i18n;
    const { source, sourceType, destination, destinationType, commissionInfo } = info;
    return ViewUtils.getSection([
      {
        label: getLabel('from', sourceType),
        value: formatAccount(source, sourceType, true),
        image: getLogo(source, sourceType),
        subTitle: info.sourceOwnerName ?? User.getInstance().fullName,
      },
      {
        label: getLabel('to', destinationType),
        value: formatAccount(destination, destinationType),
        image: getLogo(destination, destinationType),
        subTitle: info.destinationOwnerFullName,
      },
      this.isSingleAchTransfer && { label: receipt.estimatedTransferDate, value: this.estimatedDate },
      Number(commissionInfo?.amount ?? 0) !== 0 && {
        label: transfer.recipeCommission,
        value: StringUtils.formatAmountWithCurrency(commissionInfo?.amount, commissionInfo?.currency),
      },
      Boolean(info.subject) && { label: general.title, value: cleanName(info.subject) },
      Boolean(info.reason?.description) && {
        label: transfer.reason,
        value: cleanName(info.reason?.description),
      },
      isAutomateTransfer &&
        !isShare &&
        Boolean(info.transferCount) && {
          label: transfer.automateTransfer.transferCount,
          value: info.transferCount,
        },
      Boolean(info.payId) && { label: transfer.payId, value: info.payId },
      isAutomateTransfer &&
        Boolean(info.referenceNumber) && { label: transfer.referenceNumber, value: info.referenceNumber },
    ]);
  }

  override render(): ReactNode {
    const hint = this.resolveHintMessage();
    return (
      <>
        {hint ? (
          <PanelContainer panelType="warning" hasMargin={false} style={styles.hint}>
            <CustomText kind="note" resizable={false} fontWeight="bold">
              {hint}
            </CustomText>
          </PanelContainer>
        ) : null}
        {this.renderRows()}
      </>
    );
  }
}

const styles = themedStyles(() => ({
  hint: { marginTop: 15, marginHorizontal: 15, paddingVertical: 10, paddingHorizontal: 10, borderRadius: 12 },
}));
