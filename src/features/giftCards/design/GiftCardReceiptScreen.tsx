import { createRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, BaseScreen, CustomShare, CustomText, PageLock, ScreenView } from '#/kit/ui';
import { BalanceUtils, CardUtils, DateUtils, StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import type { FooterButton } from '#/ui/screen/FooterView';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { DateValue } from '#/utils/dates/DateUtils';
import { designedCards, orderNewCode } from '../changes';
import { confirmChange } from '../confirmChange';
import { getStatusColour, getStatusText, isMobileNumber } from '../giftCards';
import { changeReceiver } from '../ReceiverSheet';
import { writeShareText } from '../shareText';
import { loadMissing } from '../shop';
import { type GiftCardData, GiftCardPreviewContainer } from './GiftCardPreviewContainer';
import type { GiftCardUIProps } from './looks';

export interface GiftCardReceiptProps {
  readonly pan: string;
  /** True when opened from the list of cards, false right after the purchase. */
  readonly isFromListScreen: boolean;
  readonly status?: string;
  readonly issueDate?: DateValue;
  readonly giftCardUIProps: GiftCardUIProps;
  readonly giftCardDetails: GiftCardData;
}

interface State {
  readonly token?: string;
  readonly tokenExpirationDate?: DateValue;
  readonly phoneNumber?: string;
  /** True after the customer has ordered a new activation code, which makes the receiver's old one invalid. */
  readonly isTokenReactivated: boolean;
}

/** A gift card with all its data, ready to be shared. */
export class GiftCardReceiptScreen extends BaseScreen<GiftCardReceiptProps, State> {
  override state: State = {
    token: this.props.giftCardDetails.token,
    tokenExpirationDate: this.props.giftCardDetails.tokenExpirationDate,
    phoneNumber: this.props.giftCardDetails.phoneNumber,
    isTokenReactivated: false,
  };

  private readonly share = createRef<CustomShare>();
  private readonly lock = createRef<PageLock>();

  override componentDidMount(): void {
    if (!this.props.isFromListScreen) void BalanceUtils.getDepositListLite();
    // If the list was opened only a moment ago, its pictures may still be loading.
    else void this.awaitPicture();
  }

  private async awaitPicture(): Promise<void> {
    await loadMissing().catch(() => undefined);
    this.forceUpdate();
  }

  private readonly changeNumber = async (): Promise<void> => {
    if (!(await confirmChange(i18n.giftCard.updateMobileMsg))) return;
    const receiver = await changeReceiver({
      pan: this.props.pan,
      isValid: isMobileNumber,
      list: designedCards(),
    });
    if (!receiver) return;
    this.setState({ phoneNumber: receiver.phoneNumber });
    await this.renewToken();
  };

  private readonly sendAgain = async (): Promise<void> => {
    if (await confirmChange(i18n.giftCard.sendGiftCardAgainInfo)) await this.renewToken();
  };

  private async renewToken(): Promise<void> {
    await this.lock.current?.carryOut(() =>
      orderNewCode(this.props.pan, ({ token, tokenExpireDate: tokenExpirationDate }) =>
        this.setState({ token, tokenExpirationDate, isTokenReactivated: true }),
      ),
    );
  }

  private readonly renderFace = (): ReactNode => {
    const { giftCardUIProps, giftCardDetails } = this.props;
    const { token, tokenExpirationDate, phoneNumber } = this.state;
    return (
      <GiftCardPreviewContainer
        giftCardUIProps={{ ...giftCardUIProps, isPreviewModal: true, isEmptyCard: false }}
        giftCardProps={{ ...giftCardDetails, token, tokenExpirationDate, phoneNumber }}
      />
    );
  };

  private readonly writeText = (): string => {
    const { giftCardUIProps, giftCardDetails } = this.props;
    const { pan, cvv2, cardExpirationDate } = giftCardDetails;
    const { token, tokenExpirationDate: tokenExpires } = this.state;
    const expiry = CardUtils.writeExpiry(cardExpirationDate, DateUtils.Formats.simpleDate7);
    const text = giftCardUIProps.selectedText;
    return writeShareText({
      text,
      pan,
      cvv2,
      expiry: StringUtils.localizeNumbers(expiry),
      token,
      tokenExpires,
    });
  };

  private getButtons(): readonly FooterButton[] {
    const { orderGiftCard, edit, shareGiftCardTokenAgain } = i18n.giftCard;
    if (!this.props.isFromListScreen || this.state.isTokenReactivated) {
      return [{ text: orderGiftCard.shareGiftCard, onPress: () => this.share.current?.show() }];
    }
    return [
      { text: shareGiftCardTokenAgain, onPress: () => void this.sendAgain() },
      {
        text: `${edit} ${orderGiftCard.receiverPhoneNumberShort}`,
        style: 'secondary',
        onPress: () => void this.changeNumber(),
      },
    ];
  }

  override render(): ReactNode {
    const { share: verb } = i18n.share;
    const { orderGiftCard, giftCard, purchasedGiftCardShareMassageLinkLabel } = i18n.giftCard;
    return (
      <ScreenView footerButtons={this.getButtons()} footerButtonsStyle="column">
        <ScrollView showsVerticalScrollIndicator={false}>
          {this.renderFace()}
          <View style={styles.body}>{this.renderBody()}</View>
        </ScrollView>
        <PageLock ref={this.lock} />
        <CustomShare
          ref={this.share}
          imageContent={this.renderFace}
          imageTextContent={this.writeText}
          imageTitle={`${verb} ${orderGiftCard.information} ${giftCard}`}
          textContent={this.writeText}
          textTitle={`${verb} ${purchasedGiftCardShareMassageLinkLabel}`}
        />
      </ScreenView>
    );
  }

  private renderBody(): ReactNode {
    const { isFromListScreen, status, issueDate } = this.props;
    const texts = i18n.giftCard;
    if (!isFromListScreen) {
      return (
        <>
          <CustomText kind="heading" fontWeight="bold" style={styles.title}>
            {texts.successPurchase}
          </CustomText>
          <CustomText quiet style={styles.guide}>
            {texts.successPurchaseGuide}
          </CustomText>
        </>
      );
    }
    if (this.state.isTokenReactivated) {
      return (
        <CustomText kind="heading" fontWeight="bold" style={styles.title}>
          {texts.cardReactivatedHint}
        </CustomText>
      );
    }
    return (
      <>
        {status !== 'ACTIVATED' && (
          <CustomText quiet style={styles.guide}>
            {texts.successReactivationGuide}
          </CustomText>
        )}
        <View style={styles.facts}>
          <View style={styles.status}>
            <CustomText quiet>{i18n.receipt.statusLabel}</CustomText>
            <Badge text={getStatusText(status)} customColor={getStatusColour(status)} />
          </View>
          {issueDate && (
            <RowDetailItemComponent
              title={texts.cardIssueDate}
              text={DateUtils.toLocaleDate(issueDate, DateUtils.Formats.fullDate2)}
            />
          )}
        </View>
      </>
    );
  }
}

const styles = themedStyles(() => ({
  body: { paddingVertical: 15 },
  title: { textAlign: 'center' },
  guide: { paddingHorizontal: 15, textAlign: 'center' },
  facts: { marginTop: 15, paddingTop: 10, borderTopWidth: 1, borderTopColor: Colors.divider },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
