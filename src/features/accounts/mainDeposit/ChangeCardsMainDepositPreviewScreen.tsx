import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, DepositPicker, PanelContainer, ScreenView } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { DepositOwnerType, DepositStatus, WithdrawalOption } from '#/models/depositKinds';
import type { DepositRecord } from '#/models/DepositRecord';
import { hasBalance } from '#/ui/accounts/accountRecords';
import { PageContent } from '#/ui/styles/pageContent';

interface Props {
  readonly cardItem: CardRecord;
  /** The number of the deposit that the card will use. */
  readonly selectedDeposit: string;
  readonly commissionAmount: number;
  readonly commissionCurrency?: string;
}

interface State {
  readonly payer?: DepositRecord;
}

/** The customer chooses the deposit that pays the commission for changing his card's deposit. */
export class ChangeCardsMainDepositPreviewScreen extends BaseScreen<Props, State> {
  override state: State = {};

  /** Only deposits that belong to the customer alone and have the card's currency. */
  private readonly canPay = (deposit: DepositRecord): boolean =>
    deposit.currency === this.props.cardItem.balanceCurrency &&
    deposit.status === DepositStatus.OPEN &&
    deposit.ownerType === DepositOwnerType.BE_TANHAYI &&
    deposit.withdrawalOptionstatus === WithdrawalOption.BE_TANHAYEE &&
    deposit.canBeSource === true;

  private readonly choose = (payer?: DepositRecord): void => this.setState({ payer });

  private readonly navigateToConfirmScreen = (): void => {
    const { cardItem, selectedDeposit: newCardDeposit, commissionAmount, commissionCurrency } = this.props;
    const { payer } = this.state;
    if (!payer) return;
    // If the balance is unknown, leave the check to the bank.
    if (hasBalance(payer) && Number(payer.balance) < Number(commissionAmount)) {
      this.showError(i18n.changeCardsMainDeposit.depositInsufficientFundError);
      return;
    }
    this.navigateTo({
      screenName: ScreensName.accountInfo.changeCardsMainDepositConfirm,
      title: i18n.accountInfoScreen.finalConfirm,
      passProps: {
        cardItem,
        newCardDeposit,
        depositOfFeeWithdraw: payer.depositNumber,
        commissionAmount,
        commissionCurrency,
      },
    });
  };

  override render(): ReactNode {
    const { depositOfFeeWithdraw, withdrawableAmount } = i18n.changeCardsMainDeposit;
    const { commissionAmount, commissionCurrency } = this.props;
    const { payer } = this.state;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: i18n.general.continue, disable: !payer, onPress: this.navigateToConfirmScreen },
        ]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <PanelContainer panelType="info" hasMargin={false}>
            <CustomText>
              {`${i18n.transfer.commissionAmount}: ${StringUtils.formatAmountWithCurrency(commissionAmount, commissionCurrency)}`}
            </CustomText>
          </PanelContainer>
          <DepositPicker filter={this.canPay} placeholder={depositOfFeeWithdraw} onSelectItem={this.choose} />
          {hasBalance(payer) && (
            <CustomText kind="caption">
              {`${withdrawableAmount}: ${StringUtils.formatAmountWithCurrency(payer.balance, payer.currency)}`}
            </CustomText>
          )}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { ...PageContent, gap: 15 },
});
