import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, Order, PageLock, ScreenView } from '#/kit/ui';
import { Services, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { RowDetailItemComponent, RowsPanel } from '#/ui/lists/RowDetailItemComponent';
import { PageContent } from '#/ui/styles/pageContent';
import { findChangedCard } from '../findChangedCard';

interface Props {
  readonly cardItem: CardRecord;
  readonly newCardDeposit: string;
  /** The deposit that pays the commission. Like `commissionAmount`, it is only set if the bank charges a commission. */
  readonly depositOfFeeWithdraw?: string;
  readonly commissionAmount?: number;
  readonly commissionCurrency?: string;
}

/** The customer confirms that his card should use another deposit. */
export class ChangeCardsMainDepositConfirm extends BaseScreen<Props> {
  private readonly lock = createRef<PageLock>();

  private readonly changeCardMainDeposit = (): Order => {
    const { cardItem, newCardDeposit, depositOfFeeWithdraw, commissionAmount, commissionCurrency } =
      this.props;
    const command = Services.changeCardMainDeposit({
      pan: cardItem.pan,
      newDepositNumber: newCardDeposit,
      ...(depositOfFeeWithdraw && { commissionDepositNumber: depositOfFeeWithdraw }),
    });
    return new Order(command, {
      refusals: 'changeCardsMainDeposit.exceptions',
      trace: {
        find: () => findChangedCard(cardItem.pan, ({ depositNumber }) => depositNumber === newCardDeposit),
      },
      receipt: () => ({
        title: i18n.changeCardsMainDeposit.changeCardMainDepositTitle,
        receiptType: IntegratedReceiptTypes.CHANGE_CARD_MAIN_DEPOSIT,
        receiptInfo: {
          cardItem,
          cardNewDeposit: newCardDeposit,
          depositCommission: depositOfFeeWithdraw,
          commissionAmount,
          commissionCurrency,
        },
      }),
    });
  };

  private readonly confirm = (): void => void this.lock.current?.carryOut(this.changeCardMainDeposit);

  override render(): ReactNode {
    const { cardItem, newCardDeposit, depositOfFeeWithdraw, commissionAmount, commissionCurrency } =
      this.props;
    const { newCardDeposit: newTitle, depositOfFeeWithdraw: payerTitle } = i18n.changeCardsMainDeposit;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: i18n.general.confirm, onPress: this.confirm }]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <RowsPanel hasMargin={false}>
            <RowDetailItemComponent
              title={i18n.accountInfoScreen.panNumber}
              text={StringUtils.formatCardNumber(cardItem.pan)}
            />
            <RowDetailItemComponent title={newTitle} text={newCardDeposit} />
            {depositOfFeeWithdraw && (
              <RowDetailItemComponent title={payerTitle} text={depositOfFeeWithdraw} />
            )}
            {commissionAmount ? (
              <RowDetailItemComponent
                title={i18n.transfer.commissionAmount}
                text={StringUtils.formatAmountWithCurrency(commissionAmount, commissionCurrency)}
              />
            ) : null}
          </RowsPanel>
        </ScrollView>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: PageContent });
