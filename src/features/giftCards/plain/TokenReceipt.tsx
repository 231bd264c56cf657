import { type ReactNode, useRef } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomShare, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { reachByKeys } from '#/platform/reachByKeys';
import { Images } from '#/theme/Images';
import { GiftCardPreview, type GiftCardPreviewProps } from './GiftCardPreview';
import { GiftCardStyles } from './GiftCardStyles';

interface Props {
  /** The card as it is drawn in the picture that the customer sends to the receiver. */
  readonly card: GiftCardPreviewProps;
  /** Writes the text that the customer sends to the receiver. */
  readonly writeText: () => string;
  readonly title?: string;
  readonly shareIcon?: string;
  /** The facts about the activation code that are shown on screen. */
  readonly children: ReactNode;
}

/** The screen from which the customer sends the activation code of a gift card to its receiver. */
export function TokenReceipt({ card, writeText, title, shareIcon, children }: Props): ReactNode {
  const share = useRef<CustomShare>(null);
  const { shareGiftCardToken, activationHelpInfo } = i18n.giftCard;
  const renderFace = () => (
    <View style={GiftCardStyles.paper}>
      <GiftCardPreview {...card} />
    </View>
  );
  return (
    <ScreenView
      paddingHorizontal={0}
      footerButtons={[{ text: shareGiftCardToken, icon: shareIcon, onPress: () => share.current?.show() }]}
    >
      <ScrollView ref={reachByKeys}>
        <PanelContainer hasShadow>
          <Image source={Images.virtualGiftCard.giftBox} resizeMode="contain" style={GiftCardStyles.box} />
          {title ? (
            <CustomText kind="heading" fontWeight="bold" style={GiftCardStyles.title}>
              {title}
            </CustomText>
          ) : null}
          <CustomText quiet style={GiftCardStyles.guide}>
            {activationHelpInfo}
          </CustomText>
          {children}
        </PanelContainer>
      </ScrollView>
      <CustomShare
        ref={share}
        imageContent={renderFace}
        imageTextContent={writeText}
        textContent={writeText}
      />
    </ScreenView>
  );
}
