import { type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomerImages } from '#/theme/CustomerImages';
import { fittingSize } from '#/ui/accounts/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { currencyName } from './currencyName';
import { directionOf, sharedCurrency, type SharedTransaction, sourceOf } from './shareDetails';

const { simpleDate3, simpleTime } = DateUtils.Formats;

/** What the logo leaves. */
const AMOUNT_WIDTH = 185;

const Row = ({ label, children }: { readonly label: string; readonly children: ReactNode }): ReactNode => (
  <View style={styles.row}>
    <CustomText kind="note" quiet>{`${label}:`}</CustomText>
    <View style={styles.value}>{children}</View>
  </View>
);

const Section = ({ title, text }: { readonly title: string; readonly text?: string }): ReactNode => (
  <View>
    <View style={styles.heading}>
      <CustomText kind="heading" fontWeight="bold" style={styles.title}>
        {title}
      </CustomText>
      <View style={styles.line} />
    </View>
    <CustomText>{text}</CustomText>
  </View>
);

/** A transaction as a picture for somebody else. */
export function TransactionShareItem(shared: SharedTransaction): ReactNode {
  const { item } = shared;
  const texts = i18n.transactionReceipt;
  const source = sourceOf(shared);
  const amount = StringUtils.separateNumberWithCommas(Math.abs(item.amount));
  const date = (format: string) => DateUtils.toLocaleDate(item.date, format);
  return (
    <View style={styles.paper}>
      <Image source={CustomerImages.textLessLogo} resizeMode="contain" style={styles.watermark} />
      <View style={styles.header}>
        <CustomText style={styles.currency}>
          <CustomText
            number
            fontWeight="bold"
            style={[styles.amount, { fontSize: fittingSize(amount, AMOUNT_WIDTH, 24) }]}
          >
            {amount}
          </CustomText>
          {` ${currencyName(sharedCurrency(shared))}`}
        </CustomText>
        <CustomText>{`${directionOf(item)} | ${i18n.share.transactions}`}</CustomText>
      </View>
      <Row label={texts.transaction_date}>
        <CustomText>{`${date(simpleDate3)} - ${date(simpleTime)}`}</CustomText>
      </Row>
      {source && (
        <Row label={source.type}>
          <CustomText number>{source.value}</CustomText>
          <Image source={CustomerImages.textLessLogo} resizeMode="contain" style={styles.logo} />
        </Row>
      )}
      {item.referenceNumber ? (
        <Row label={texts.reference_number}>
          <CustomText number>{item.referenceNumber}</CustomText>
        </Row>
      ) : null}
      <Section title={texts.transaction_description} text={item.transactionDescription} />
      <Section title={texts.description} text={StringUtils.maskPansOnString(item.description ?? '')} />
    </View>
  );
}

const styles = themedStyles(() => ({
  paper: { padding: 20, gap: 15, backgroundColor: Colors.screenBackgroundColor },
  watermark: { position: 'absolute', top: 15, end: 15, width: '45%', height: 120, opacity: 0.3 },
  header: { height: 120, justifyContent: 'center' },
  amount: { lineHeight: 40 },
  currency: { fontSize: 14, lineHeight: 40 },
  row: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  logo: { width: 40, height: 40 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { color: CustomerColors.primaryShade },
  line: { flex: 1, height: 1, backgroundColor: Tones.hairline },
}));
