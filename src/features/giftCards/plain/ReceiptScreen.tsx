import { createRef, type ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomShare, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { BalanceUtils, StringUtils } from '#/kit/utils';
import type { IssuedGiftCard } from '#/network/apis/GiftCardApi';
import { Images } from '#/theme/Images';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { writeDay, writeExpiryDay, writeShareText } from '../shareText';
import { GiftCardPreview, type GiftCardPreviewProps } from './GiftCardPreview';
import { GiftCardStyles } from './GiftCardStyles';

export interface ReceiptScreenProps {
  readonly purchasedCardReceiptInfo: IssuedGiftCard & { readonly givenMobileNumber: string };
  readonly cardPreviewInfo: GiftCardPreviewProps;
}

/** A plain gift card was bought and waits to be sent. */
export class ReceiptScreen extends BaseScreen<ReceiptScreenProps> {
  private readonly share = createRef<CustomShare>();

  override componentDidMount(): void {
    void BalanceUtils.getDepositListLite();
  }

  private readonly renderFace = (): ReactNode => {
    const { pan, cvv2, cardExpirationDate } = this.props.purchasedCardReceiptInfo;
    return (
      <View style={GiftCardStyles.paper}>
        <GiftCardPreview {...this.props.cardPreviewInfo} {...{ pan, cvv2, cardExpirationDate }} />
      </View>
    );
  };

  private readonly writeText = (): string => {
    const { pan, cvv2, cardExpirationDate, token, tokenExpirationDate } = this.props.purchasedCardReceiptInfo;
    return writeShareText({
      text: this.props.cardPreviewInfo.selectedText,
      pan,
      cvv2,
      expiry: writeExpiryDay(cardExpirationDate),
      token,
      tokenExpires: tokenExpirationDate,
    });
  };

  override render(): ReactNode {
    const { tokenExpirationDate, givenMobileNumber } = this.props.purchasedCardReceiptInfo;
    const texts = i18n.giftCard;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: texts.shareGiftCardToken, onPress: () => this.share.current?.show() }]}
      >
        <ScrollView>
          <PanelContainer hasShadow>
            <Image source={Images.virtualGiftCard.giftBox} resizeMode="contain" style={GiftCardStyles.box} />
            <CustomText fontWeight="bold" style={GiftCardStyles.title}>
              {texts.successPurchase}
            </CustomText>
            <CustomText style={GiftCardStyles.guide}>{texts.activationHelpInfo}</CustomText>
            <RowDetailItemComponent title={texts.tokenExpDate} text={writeDay(tokenExpirationDate)} />
            <RowDetailItemComponent
              title={texts.givenMobileNumber}
              text={StringUtils.normalizePhoneNumber(givenMobileNumber)}
            />
          </PanelContainer>
        </ScrollView>
        <CustomShare
          ref={this.share}
          imageContent={this.renderFace}
          imageTextContent={this.writeText}
          textContent={this.writeText}
        />
      </ScreenView>
    );
  }
}
