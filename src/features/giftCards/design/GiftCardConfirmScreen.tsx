import { createRef, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { GiftCard } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, Order, PanelContainer, PaymentModal, ScreenView } from '#/kit/ui';
import { AppConstants, GeneralUtils, StringUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import type { PaymentInfo } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import { Colors } from '#/theme/Colors';
import { areLettersLarge } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { designedCards } from '../changes';
import { toBankColour } from '../giftCards';
import { GiftCardPreviewContainer } from './GiftCardPreviewContainer';
import type { GiftCardReceiptProps } from './GiftCardReceiptScreen';
import type { GiftCardUIProps } from './looks';
import { PropertyRowContainer } from './PropertyRowContainer';

interface Props {
  readonly amount: string | number;
  readonly deposit: DepositRecord;
  /** "98" and ten digits. */
  readonly phoneNumber: string;
  readonly giftCardUIProps: GiftCardUIProps;
}

const { OTP } = AppConstants;

/** The finished card with its price, before the payment. */
export class GiftCardConfirmScreen extends BaseScreen<Props> {
  private readonly sheet = createRef<PaymentModal>();
  private readonly currency = GiftCard.getInstance().giftCardConfig?.maxChargeAmount.currency ?? '';

  private readonly write = ({ amount: paid }: PaymentInfo): Order => {
    const { amount, deposit, phoneNumber, giftCardUIProps } = this.props;
    const { imageId = '', selectedText, backgroundColor } = giftCardUIProps;
    const command = Apis.giftCard.issueNewVirtualGiftCardByDeposit({
      chargeAmount: StringUtils.removeCommasFromAmount(paid),
      currency: this.currency,
      imageId,
      // The bank refuses an empty title, but designed cards have none.
      title: ' ',
      text: selectedText,
      color: toBankColour(backgroundColor),
      receiverMobile: StringUtils.normalizePhoneNumber(phoneNumber),
      depositNumber: deposit.depositNumber,
    });
    return new Order(command, {
      trace: { place: designedCards() },
      pages: [ScreensName.newGiftCard.receipt],
      onDone: ({ pan, issueDate, cvv2, cardExpirationDate, token, tokenExpirationDate }) => {
        const passProps: GiftCardReceiptProps = {
          pan,
          issueDate,
          isFromListScreen: false,
          giftCardUIProps,
          giftCardDetails: { pan, amount, cvv2, cardExpirationDate, phoneNumber, token, tokenExpirationDate },
        };
        GeneralUtils.getCurrentScreen()?.navigateTo({
          screenName: ScreensName.newGiftCard.receipt,
          title: i18n.giftCard.issueNewGiftCardReceipt,
          isModal: true,
          isLastScreen: true,
          passProps,
        });
      },
    });
  };

  override render(): ReactNode {
    const { amount, deposit, phoneNumber, giftCardUIProps } = this.props;
    const { orderGiftCard, chargeGiftCard } = i18n.giftCard;
    const sum = StringUtils.formatAmountWithCurrency(amount);
    const rows = [
      { key: orderGiftCard.amount, value: sum },
      { key: orderGiftCard.receiverNumber, value: StringUtils.normalizePhoneNumber(phoneNumber) },
      { key: chargeGiftCard.withdrawFromDeposit, value: deposit.depositNumber },
    ];
    const card = (
      <PanelContainer hasShadow paddingHorizontal={10} paddingVertical={10}>
        <GiftCardPreviewContainer giftCardUIProps={giftCardUIProps} />
      </PanelContainer>
    );
    // With large letters the card moves to the end, so that the receiver's number is visible without scrolling.
    const isCardLast = areLettersLarge();
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: `${i18n.paymentScreen.pay} ${sum}`, onPress: () => this.sheet.current?.show() },
        ]}
      >
        <ScrollView>
          {!isCardLast && card}
          <PanelContainer hasShadow>
            <CustomText role="heading" fontWeight="bold" style={styles.title}>
              {orderGiftCard.confirm}
            </CustomText>
            {rows.map(({ key, value }) => (
              <PropertyRowContainer key={key} item={{ key: `${key}:`, value }} lightKeyColor />
            ))}
          </PanelContainer>
          {isCardLast && card}
        </ScrollView>
        <PaymentModal
          ref={this.sheet}
          // For gift cards, the bank has no request that tells in advance which second factors it wants.
          constraints={undefined}
          source={deposit}
          sourceType="DEPOSIT"
          amount={amount}
          currency={this.currency}
          mobileNumber={phoneNumber}
          otpRequestType={OTP.REQUEST_TYPES.PAYMENT}
          otpDetailType={OTP.PAYMENT_TYPE.GIFT_CARD}
          otpDetailValue={{ mobileNumber: phoneNumber }}
          onDoPayment={this.write}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  title: { marginBottom: 5, paddingBottom: 10, borderBottomWidth: 1, borderBottomColor: Colors.divider },
}));
