import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Images } from '#/theme/Images';
import { fittingSize } from '#/ui/styles/fittingSize';
import { TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { currencyCodeOf } from '#/utils/text/amounts';

const LARGEST = 28;
/** The width that margins and currency leave for the amount, in points. */
const WIDTH = Constants.screenWidth - 4 * Constants.viewPadding - 50;

/** The most important facts of a cheque: the amount in digits and in words, and the due date. */
export function ChequeSum({ cheque }: { readonly cheque: ChequeRecord }): ReactNode {
  const { dueDate } = cheque;
  const { amount, currency } = cheque.amountDto ?? cheque;
  const digits = String(StringUtils.removeCommasFromAmount(amount ?? ''));
  const shown = StringUtils.separateNumberWithCommas(digits);
  const words = currencyCodeOf(currency) === 'IRR' ? StringUtils.ConvertIRRAmountToLetters(digits) : '';
  return (
    <View style={styles.place}>
      <Image aria-hidden source={Images.tiling.cheque} style={styles.tiles} />
      <View style={styles.line}>
        <CustomText fontWeight="bold" maxFontSizeMultiplier={TIGHT_TEXT}>
          {i18n.payCheque.chequeInformation}
        </CustomText>
        {dueDate ? (
          <View accessible style={styles.date}>
            <CustomText kind="note" quiet maxFontSizeMultiplier={TIGHT_TEXT}>
              {i18n.payCheque.screens.approveOrDeny.chequeDueDate}
            </CustomText>
            <CustomText kind="note" fontWeight="bold">
              {DateUtils.toLocaleDay(dueDate, DateUtils.Formats.simpleDate)}
            </CustomText>
          </View>
        ) : null}
      </View>
      {digits !== '' && (
        <>
          <CustomText kind="note" quiet maxFontSizeMultiplier={TIGHT_TEXT} style={styles.amountLabel}>
            {i18n.payCheque.screens.approveOrDeny.chequeAmount}
          </CustomText>
          <View accessible style={styles.amountLine}>
            <CustomText
              fontWeight="bold"
              maxFontSizeMultiplier={1}
              style={[styles.amount, { fontSize: fittingSize(shown, WIDTH, LARGEST) }]}
            >
              {shown}
            </CustomText>
            <CustomText>{StringUtils.getCurrencyName(currency)}</CustomText>
          </View>
          {words !== '' && (
            <CustomText kind="note" maxFontSizeMultiplier={TIGHT_TEXT} style={styles.words}>
              {words}
            </CustomText>
          )}
        </>
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  place: {
    padding: 12,
    paddingHorizontal: 15,
    backgroundColor: CustomerColors.primaryTint,
    overflow: 'hidden',
  },
  tiles: { position: 'absolute', top: 0, start: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10 },
  date: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  amountLabel: { marginTop: 12, textAlign: 'center' },
  amountLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  amount: { lineHeight: 44 },
  words: { textAlign: 'center' },
}));
