import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n, textOf } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  fact,
  FactList,
  Order,
  PageLock,
  PanelContainer,
  ScreenView,
  showError,
} from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { Apis } from '#/network/Apis';
import type { ChargedCard } from '#/network/apis/CardApi';
import { reachByKeys } from '#/platform/reachByKeys';
import { statementOf } from '#/security/payment/doubt';
import { amountFact } from '#/ui/facts/facts';

export interface ChargeDetail {
  /** Digits without separators. */
  readonly amount: string;
  readonly cardNumber: string;
  readonly depositNumber: string;
}

/** Shows the bank's error if its response says that the card wasn't charged. */
const tellRefusal = ({ errorCode }: ChargedCard): void =>
  showError(i18n.general.error, textOf(i18n.exceptions, errorCode) || i18n.exceptions.general_error);

/** A last check before the payment, since a gift card can only be charged once. */
export class ConfirmGiftCardChargeDetailsScreen extends BaseScreen<{ readonly chargeDetail: ChargeDetail }> {
  private readonly page = createRef<PageLock>();

  private readonly write = (): Order => {
    const { amount, cardNumber: cardPAN, depositNumber } = this.props.chargeDetail;
    return new Order(Apis.card.chargeCard({ depositNumber, chargeCards: [{ cardPAN, amount }] }), {
      refusals: 'exceptions.giftCard',
      trace: { place: statementOf(depositNumber) },
      findProblem: ([card]) => card?.errorCode,
      onDone: ([card = {}]) => {
        if (!card.doneCompletely) tellRefusal(card);
      },
      receipt: ([card = {}]) =>
        card.doneCompletely
          ? {
              title: i18n.giftCard.chargeGiftCard.title,
              receiptType: IntegratedReceiptTypes.CHARGE_GIFT_CARD,
              receiptInfo: { amount: card.amount ?? amount, depositNumber, cardPan: card.pan ?? cardPAN },
            }
          : undefined,
    });
  };

  override render(): ReactNode {
    const { amount, cardNumber, depositNumber } = this.props.chargeDetail;
    const texts = i18n.giftCard.chargeGiftCard;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: texts.title, onPress: () => void this.page.current?.carryOut(this.write) },
          { text: i18n.giftCard.cancel, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView ref={reachByKeys}>
          <PanelContainer hasShadow>
            <CustomText kind="heading" role="heading" fontWeight="bold" style={styles.title}>
              {texts.confirmGiftChargeDetail}
            </CustomText>
            <FactList
              look="bold"
              isSpacious
              facts={[
                // The amount comes first, so that it is visible without scrolling, also with large letters.
                amountFact(texts.totalAmount, amount),
                fact(texts.giftCardPanNumber, StringUtils.formatCardNumber(cardNumber)),
                fact(texts.withdrawFromDeposit, depositNumber),
                fact(texts.operationType, texts.title),
              ]}
            />
          </PanelContainer>
        </ScrollView>
        <PageLock ref={this.page} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  title: { marginBottom: 15 },
});
