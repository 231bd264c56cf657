import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { BanksInfo, DateUtils, StringUtils } from '#/kit/utils';
import type { ChequeReceiptInfo } from '#/models/ReceiptInfo';
import { Transfer } from '#/models/Transfer';
import { ChequeStatusRow, nameChequeStatus } from '#/ui/receipt/ChequeStatusRow';
import { DetailRows, RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { ReceiptBodyHandle } from '../ReceiptBodyHandle';
import { PersonItemComponent } from './PersonItemComponent';

type Detail = readonly [title: string, text: string | undefined];

export class ChequeReceipt
  extends Component<{ readonly receiptInfo: ChequeReceiptInfo }>
  implements ReceiptBodyHandle
{
  private get dueDate(): string {
    return DateUtils.toLocaleDay(this.props.receiptInfo.dueDate, DateUtils.Formats.simpleDate);
  }

  private getSheetDetails(): Detail[] {
    const { sayadId, seriesNumber, serialNumber } = this.props.receiptInfo;
    return [
      [i18n.payCheque.chequeNumber, sayadId],
      [i18n.cheque.seriesNumber, seriesNumber],
      [i18n.cheque.serialNumber, serialNumber],
      [i18n.cheque.issueDate, this.dueDate],
    ];
  }

  /** Whether the cheque was covered. The receipt of a cashed cheque must always say so. */
  private getState(): Detail {
    const { chequeStatus, isReceived, isCashed } = this.props.receiptInfo;
    const { chequeStatusTitle, unknownChequeStatus } = i18n.payCheque;
    return [
      chequeStatusTitle,
      nameChequeStatus(chequeStatus, isReceived) ?? (isCashed ? unknownChequeStatus : undefined),
    ];
  }

  private getPurpose(reason: string | undefined): Detail[] {
    return [
      [i18n.payCheque.reason, reason],
      [i18n.payCheque.screens.transfer.chequePurpose, this.props.receiptInfo.description],
    ];
  }

  private getAccounts(sourceIban: string | undefined): Detail[] {
    const { destinationIban, destinationPayId, depositNumber, payId } = this.props.receiptInfo;
    return [
      [i18n.payCheque.sourceIban, sourceIban],
      [i18n.payCheque.destinationIban, destinationIban],
      [i18n.payCheque.screens.addPayIdOrIban.payId, destinationPayId || payId],
      [i18n.payCheque.screens.cash.depositNumber, depositNumber],
    ];
  }

  /** These lines leave out the cheque's amount, because the shared text already has it. */
  getTextMessageCustomFields = (): string => {
    const { reason, sourceIban } = this.props.receiptInfo;
    return [
      ...this.getSheetDetails(),
      this.getState(),
      ...this.getPurpose(reason),
      ...this.getAccounts(sourceIban),
    ]
      .filter(([, text]) => text)
      .map(([title, text]) => `${title}: ${text}\n`)
      .join('');
  };

  private renderChequeInformation(): ReactNode {
    const { amountDto, chequeStatus, reason, reasonCode, bankCode, sourceIban, fromIban } =
      this.props.receiptInfo;
    const { amount, currency } = amountDto ?? this.props.receiptInfo;
    const bank = BanksInfo.getByCode(bankCode === undefined ? undefined : String(bankCode));
    return (
      <View style={styles.section}>
        <DetailRows rows={this.getSheetDetails()} />
        <DetailRows
          rows={[[i18n.payCheque.chequeAmount, StringUtils.formatAmountWithCurrency(amount, currency)]]}
        />
        {chequeStatus ? (
          <ChequeStatusRow cheque={this.props.receiptInfo} />
        ) : (
          <DetailRows rows={[this.getState()]} />
        )}
        <DetailRows
          rows={this.getPurpose(
            reason || Transfer.getInstance().getReasonTitleByCode(reasonCode)?.description,
          )}
        />
        {bank && (
          <RowDetailItemComponent
            type="TEXT-ICON"
            title={i18n.cheque.sourceBank}
            text={bank.title}
            image={bank.logo}
            spaceBetween
          />
        )}
        <DetailRows rows={this.getAccounts(sourceIban || fromIban)} />
      </View>
    );
  }

  override render(): ReactNode {
    const { signers, holders, receivers } = this.props.receiptInfo;
    return (
      <>
        {this.renderChequeInformation()}
        <PersonItemComponent title={i18n.payCheque.signers} data={signers} />
        <PersonItemComponent title={i18n.payCheque.holders} data={holders} />
        <PersonItemComponent title={i18n.payCheque.receivers} data={receivers} />
      </>
    );
  }
}

const styles = themedStyles(() => ({ section: { paddingHorizontal: 25, paddingBottom: 5 } }));
