import { createRef, type ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomShare, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { writeShareText } from '../shareText';
import { GiftCardPreview, type GiftCardPreviewProps } from './GiftCardPreview';
import { GiftCardStyles } from './GiftCardStyles';

interface Props {
  readonly purchasedCardReceiptInfo: Pick<GiftCardPreviewProps, 'pan' | 'cvv2' | 'cardExpirationDate'> & {
    readonly issuerName?: string;
    readonly token: string;
    readonly tokenExpirationDate?: number;
    readonly givenMobileNumber: string;
  };
  readonly cardPreviewInfo: GiftCardPreviewProps;
}

/** The activation code of a bought card, to be sent without the card's own numbers. */
export class PurchasedGiftCardReceiptScreen extends BaseScreen<Props> {
  private readonly share = createRef<CustomShare>();

  private readonly renderFace = (): ReactNode => {
    const { pan, cvv2, cardExpirationDate } = this.props.purchasedCardReceiptInfo;
    return (
      <View style={GiftCardStyles.paper}>
        <GiftCardPreview {...this.props.cardPreviewInfo} {...{ pan, cvv2, cardExpirationDate }} />
      </View>
    );
  };

  private readonly writeText = (): string => {
    const { token, tokenExpirationDate: tokenExpires, issuerName = '' } = this.props.purchasedCardReceiptInfo;
    return writeShareText({ token, tokenExpires }, issuerName);
  };

  override render(): ReactNode {
    const { token, tokenExpirationDate, givenMobileNumber } = this.props.purchasedCardReceiptInfo;
    const texts = i18n.giftCard;
    const end =
      tokenExpirationDate && DateUtils.toJalaliDate(tokenExpirationDate, DateUtils.Formats.simpleDate);
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: texts.shareGiftCardToken, icon: Icons.share, onPress: () => this.share.current?.show() },
        ]}
      >
        <ScrollView>
          <PanelContainer hasShadow>
            <Image source={Images.virtualGiftCard.giftBox} resizeMode="contain" style={GiftCardStyles.box} />
            <CustomText style={GiftCardStyles.guide}>{texts.activationHelpInfo}</CustomText>
            <RowDetailItemComponent title={texts.tokenNumber} text={token} />
            {end ? <RowDetailItemComponent title={texts.tokenExpDate} text={end} /> : null}
            <RowDetailItemComponent title={texts.givenMobileNumber} text={givenMobileNumber} />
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
