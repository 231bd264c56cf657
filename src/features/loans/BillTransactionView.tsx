import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomText, Icon, LinkButton } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { BillTransactionRecord } from '#/models/CreditDossier';
import { Colors } from '#/theme/Colors';
import { CustomerImages } from '#/theme/CustomerImages';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { formatSum } from './loanTexts';

interface Props {
  readonly item: BillTransactionRecord;
  /** Absent in the picture of the transaction that the customer shares, since a picture has no buttons. */
  readonly onShareButtonClick?: (item: BillTransactionRecord) => void;
}

const { simpleDate3, simpleTime } = DateUtils.Formats;

/** A transaction of a credit card's billing cycle. */
export function BillTransactionView({ item, onShareButtonClick: share }: Props): ReactNode {
  const { processingCode, amount, currency, date, fee, referenceNumber, traceNumber } = item;
  const texts = i18n.creditDossier;
  const facts = [
    [texts.fee, formatSum(fee, currency)],
    [texts.referenceNumber, referenceNumber],
    [texts.traceNumber, traceNumber],
  ] as const;
  return (
    <View style={!share && styles.paper}>
      <View style={styles.header}>
        <View style={styles.fill}>
          <CustomText>{textOf(texts.processingCode, processingCode)}</CustomText>
          <CustomText kind="heading" fontWeight="bold">
            {formatSum(amount, currency)}
          </CustomText>
          <View style={styles.time}>
            {(
              [
                [Icons.date, simpleDate3],
                [Icons.clock, simpleTime],
              ] as const
            ).map(([icon, format]) => (
              <View key={icon} style={styles.moment}>
                <Icon icon={icon} size={16} color={Tones.quiet} />
                <CustomText kind="note" quiet style={styles.when}>
                  {DateUtils.toLocaleDate(date, format)}
                </CustomText>
              </View>
            ))}
          </View>
        </View>
        {share ? (
          <LinkButton icon={Icons.share} accessibilityLabel={i18n.share.share} onPress={() => share(item)} />
        ) : (
          <Image source={CustomerImages.logoSmall} resizeMode="contain" style={styles.logo} />
        )}
      </View>
      <View style={styles.facts}>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.fact}>
            <CustomText kind="note" quiet>
              {label}
            </CustomText>
            <CustomText kind="note" number style={styles.value}>
              {value || '-'}
            </CustomText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  fill: { flex: 1 },
  paper: { padding: 20, backgroundColor: Colors.panelBackgroundColor },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  time: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  moment: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  when: { flexShrink: 1 },
  logo: { width: 50, height: 50 },
  facts: {
    marginTop: 10,
    gap: 4,
    padding: 10,
    borderRadius: 10,
    backgroundColor: Colors.screenBackgroundColor,
  },
  fact: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  value: { marginStart: 'auto' },
}));
