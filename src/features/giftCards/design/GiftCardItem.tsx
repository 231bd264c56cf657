import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomText, PanelContainer, Touchable } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import type { PurchasedGiftCard } from '#/network/apis/GiftCardApi';
import { Colors } from '#/theme/Colors';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getStatusColour, getStatusText } from '../giftCards';

interface Props {
  readonly card: PurchasedGiftCard;
  readonly onPress: () => void;
}

/** A bought card in the list: its receiver, amount and status. */
export function GiftCardItem({ card, onPress }: Props): ReactNode {
  const { receiverMobile, giftCardStatus, amount, pan } = card;
  const { orderGiftCard, chargeGiftCard } = i18n.giftCard;
  return (
    <Touchable onPress={onPress}>
      <PanelContainer hasShadow>
        <View style={styles.heading}>
          <View>
            <CustomText kind="caption" quiet>
              {orderGiftCard.receiverPhoneNumberShort}
            </CustomText>
            <CustomText kind="heading" fontWeight="bold">
              {StringUtils.normalizePhoneNumber(receiverMobile)}
            </CustomText>
          </View>
          <Badge text={getStatusText(giftCardStatus)} customColor={getStatusColour(giftCardStatus)} />
        </View>
        <RowDetailItemComponent
          title={i18n.general.amount}
          text={StringUtils.formatAmountWithCurrency(amount?.amount, amount?.currency)}
        />
        <RowDetailItemComponent title={chargeGiftCard.cardPan} text={StringUtils.formatCardNumber(pan)} />
      </PanelContainer>
    </Touchable>
  );
}

const styles = themedStyles(() => ({
  heading: {
    ...SharedLine.line,
    justifyContent: 'space-between',
    marginBottom: 5,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
}));
