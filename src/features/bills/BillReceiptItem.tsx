import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, fact, FactList, Icon, LinkButton, PanelContainer } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { BillResult } from '#/models/ReceiptInfo';
import { isTrouble } from '#/security/payment/troubles';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { factIfAny } from '#/ui/facts/facts';
import { lineSize } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { billTypeName } from '#/utils/bills/billTypeName';
import { getBillLogo } from './billTypes';
import { getProblemText } from './paidBills';

interface Props {
  readonly item: BillResult;
  readonly bankId?: string;
  readonly payDate?: number | string;
  /** Absent in the picture of the receipt that the customer shares, since a picture has no buttons. */
  readonly onFavoriteBill?: (bill: BillResult) => void;
  readonly onShareBill?: (bill: BillResult) => void;
}

/** The outcome of one bill of a payment. */
export function BillReceiptItem({ item, bankId, payDate, onFavoriteBill, onShareBill }: Props): ReactNode {
  const texts = i18n.billPaymentScreen;
  const { billId, payId, amount, currency, type, success = false, referenceNumber } = item;
  const name = item.title || billTypeName(type);
  const failure = isTrouble(item.problem) ? texts.totalUnknown : texts.failBillPrefix;
  const color = success ? Tones.rightText : Tones.wrongText;
  const logo = getBillLogo(type);
  const sum = StringUtils.separateNumberWithCommas(amount ?? '');
  const currencyName = StringUtils.getCurrencyName(currency);
  return (
    <PanelContainer hasShadow>
      <Image source={Images.banksLogo.withoutText.big[bankId ?? '']} style={styles.bank} />
      <CustomText style={styles.amount}>
        <CustomText
          fontWeight="bold"
          style={[styles.sum, { fontSize: lineSize(`${sum} ${currencyName}`, 20, EMBLEM) }]}
        >
          {sum}
        </CustomText>
        {` ${currencyName}`}
      </CustomText>
      <View style={styles.status}>
        <View style={styles.parts}>
          <View style={styles.outcome}>
            <View style={[styles.badge, { backgroundColor: `${color}26` }]}>
              <Icon icon={success ? Icons.success : Icons.warning} size={12} color={color} />
            </View>
            <CustomText kind="note" fontWeight="bold" style={[styles.text, { color }]}>
              {(success ? texts.successBillPrefix : failure).trim()}
            </CustomText>
          </View>
          {name ? (
            <View style={styles.title}>
              <View style={styles.divider} />
              <CustomText kind="note" style={styles.text}>
                {name}
              </CustomText>
            </View>
          ) : null}
        </View>
      </View>
      <CustomText kind="caption" quiet style={styles.date}>
        {DateUtils.toLocaleDate(payDate, DateUtils.Formats.fullDate4)}
      </CustomText>
      <FactList
        look="bold"
        facts={[
          fact(texts.billId, billId, logo),
          fact(texts.payId, payId),
          success && factIfAny(texts.referenceNumber, referenceNumber),
        ]}
      />
      {!success && (
        <CustomText kind="note" style={styles.problem}>
          {getProblemText(item)}
        </CustomText>
      )}
      {onFavoriteBill && (
        <View style={styles.footer}>
          {success ? (
            <LinkButton
              icon={Icons.generalMedium.share}
              title={i18n.share.share}
              onPress={() => onShareBill?.(item)}
            />
          ) : (
            <View />
          )}
          <LinkButton
            icon={item.isFavorite ? Icons.bookmarkFill : Icons.bookmark}
            title={texts.favourite}
            onPress={() => onFavoriteBill(item)}
          />
        </View>
      )}
    </PanelContainer>
  );
}

const EMBLEM = 40;
/** Where the text with the payment's outcome begins, in points: behind the divider and its margins. */
const TITLE_START = 17;

const styles = themedStyles(() => ({
  bank: { position: 'absolute', top: 10, end: 10, width: EMBLEM, height: EMBLEM, opacity: 0.15 },
  amount: { fontSize: 14, lineHeight: 34 },
  sum: { lineHeight: 34 },
  // When the text with the payment's outcome wraps to a line of its own, the divider before it lies outside this view
  // and is cut off.
  status: { overflow: 'hidden' },
  parts: { flexDirection: 'row', flexWrap: 'wrap', marginStart: -TITLE_START },
  outcome: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginStart: TITLE_START,
  },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  badge: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 11 },
  divider: { width: 1, height: 14, marginHorizontal: 8, backgroundColor: Tones.hairline },
  date: { marginBottom: 5 },
  problem: { marginTop: 5, color: Tones.wrongText },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.divider,
  },
}));
