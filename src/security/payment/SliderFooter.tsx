import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { fittingSize } from '#/ui/styles/fittingSize';
import { FACE_WIDTH } from '#/ui/accounts/SliderStyles';
import { CustomText } from '#/ui/basics/CustomText';
import { ForwardIcon } from '#/ui/basics/ForwardIcon';
import type { PaymentDetails } from './PaymentModalProps';
import { ViewUtils } from './ViewUtils';

/** Width for the text in the strip below a card, in points: the card's width without the button. */
const WIDTH = FACE_WIDTH - 125;

type SliderFooterProps = Pick<PaymentDetails, 'amount' | 'currency'>;

/** The strip below each card and deposit, with the amount and the "Continue" button. */
export const sliderFooter = ({ amount, currency }: SliderFooterProps) => {
  const title = ViewUtils.getMainButtonTitle(false, amount, currency);
  return {
    itemFooterView: (
      <CustomText
        kind="note"
        fontWeight="bold"
        maxFontSizeMultiplier={1}
        style={[styles.text, { fontSize: fittingSize(title, WIDTH, 14) }]}
      >
        {title}
      </CustomText>
    ),
    itemFooterButton: <ContinueSign />,
  };
};

const ContinueSign = (): ReactNode => (
  <View style={styles.way}>
    <CustomText kind="note" fontWeight="bold" maxFontSizeMultiplier={1} style={styles.text}>
      {i18n.paymentScreen.continue}
    </CustomText>
    <ForwardIcon size={20} color={Colors.white} />
  </View>
);

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, color: '#ffffff' },
});
