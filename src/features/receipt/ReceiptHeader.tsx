import { use, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { Animation, CustomText, Icon } from '#/kit/ui';
import { DepositUtils, GeneralUtils, StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { fittingSize } from '#/ui/styles/fittingSize';
import type { CustomTextProps } from '#/ui/basics/CustomText';
import { Title } from '#/ui/basics/Title';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { IntegratedReceiptContext } from './IntegratedReceiptContext';
import {
  getReceiptAmount,
  getReceiptCurrency,
  getReceiptDate,
  getReceiptStatus,
  getReceiptType,
  type ReceiptContent,
} from './receiptFields';

interface Props {
  readonly content: ReceiptContent;
  readonly isShare: boolean;
  readonly hideStatus?: boolean;
}

/** The head of a receipt: amount, time, kind of operation and status. */
export function ReceiptHeader({ content, isShare, hideStatus = false }: Props): ReactNode {
  const amount = getReceiptAmount(content);
  const status = hideStatus ? undefined : getReceiptStatus(content);
  const type = getReceiptType(content);
  const currency = getReceiptCurrency(content);
  const outcome = [status || type, amount && StringUtils.localizeNumbers(`${amount} ${currency}`)]
    .filter(Boolean)
    .join(GeneralUtils.comma());
  // Nobody can hear a shared picture, so it needs no texts for screen readers.
  const spoken = isShare ? undefined : outcome;
  return (
    <View style={styles.header}>
      <Image source={DepositUtils.getBankInfo().logoBig} resizeMode="contain" style={styles.logo} />
      {amount !== undefined && <ReceiptAmountView amount={amount} currency={currency} isShare={isShare} />}
      <CustomText
        quiet
        resizable={false}
        fontWeight="bold"
        style={amount === undefined && styles.leadingDate}
      >
        {getReceiptDate(content)}
      </CustomText>
      <View style={styles.status}>
        {status ? <ReceiptStatusView status={status} spoken={spoken} isShare={isShare} /> : null}
        {status && type ? <View style={styles.divider} /> : null}
        <Outcome
          spoken={status ? undefined : spoken}
          quiet
          resizable={false}
          fontWeight="bold"
          style={styles.type}
        >
          {type}
        </Outcome>
      </View>
    </View>
  );
}

interface OutcomeProps extends CustomTextProps {
  /** What screen readers announce as the receipt's heading. It joins status and amount, which are drawn apart. */
  readonly spoken?: string;
}

const Outcome = ({ spoken, ...text }: OutcomeProps): ReactNode =>
  spoken ? <Title aria-label={spoken} {...text} /> : <CustomText {...text} />;

interface AmountProps {
  readonly amount: string;
  readonly currency: string;
  readonly isShare: boolean;
}

function ReceiptAmountView({ amount, currency, isShare }: AmountProps): ReactNode {
  const width = isShare ? PICTURE_WIDTH : Constants.screenWidth;
  const beside = fittingSize(amount, width - BESIDE_AMOUNT, LARGEST);
  const isBelow = beside < SMALLEST;
  const fontSize = isBelow ? fittingSize(amount, width - BESIDE_AMOUNT + LABEL_WIDTH, LARGEST) : beside;
  return (
    <View accessible style={styles.amountLine}>
      <CustomText resizable={false} fontWeight="bold" style={[styles.label, isBelow && styles.labelAbove]}>
        {i18n.cheque.amount}
      </CustomText>
      <CustomText
        resizable={false}
        fontWeight="bold"
        style={[styles.amount, !isBelow && styles.besideLabel, { fontSize }]}
      >
        {amount}
      </CustomText>
      <CustomText resizable={false} fontWeight="bold" style={styles.currency}>
        {currency}
      </CustomText>
    </View>
  );
}

interface StatusProps {
  readonly status: string;
  readonly spoken?: string;
  readonly isShare: boolean;
}

/** The status with its success mark. A shared picture shows a still icon, since it can't wait for the animation. */
function ReceiptStatusView({ status, spoken, isShare }: StatusProps): ReactNode {
  const { statusMark } = use(IntegratedReceiptContext);
  return (
    <>
      {isShare ? (
        <View style={styles.badge}>
          <Icon icon={Icons.tick} size={12} color={Colors.panelBackgroundColor} resizable={false} />
        </View>
      ) : (
        <Animation
          ref={statusMark}
          source={AnimationsLottie.successV2}
          autoPlay={false}
          loop={false}
          style={styles.mark}
        />
      )}
      <Outcome spoken={spoken} resizable={false} fontWeight="bold" style={styles.statusText}>
        {status}
      </Outcome>
    </>
  );
}

/** The width taken up next to an amount: padding, label, currency and logo. */
const BESIDE_AMOUNT = 220;
const LABEL_WIDTH = 45;
/**
 * The smallest and largest font size of a receipt's amount. If the amount would need a smaller one, it moves to a line
 * below its label.
 */
const [SMALLEST, LARGEST] = [16, 22];
/** A shared picture is always as wide as a receipt on a screen of this width. */
const PICTURE_WIDTH = 380;

const styles = themedStyles(() => ({
  header: {
    minHeight: 140,
    justifyContent: 'center',
    paddingHorizontal: 25,
    backgroundColor: CustomerColors.primaryTint,
    paddingVertical: 15,
  },
  logo: { position: 'absolute', top: 15, end: 15, width: 60, height: 60, opacity: 0.15 },
  amountLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  label: { fontSize: 14, lineHeight: 36 },
  labelAbove: { width: '100%', lineHeight: 24 },
  amount: { lineHeight: 36 },
  besideLabel: { marginStart: 8 },
  currency: { marginStart: 5, fontSize: 14, lineHeight: 36 },
  leadingDate: { color: Colors.textDark },
  status: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  // The animation has empty space for its moving parts. The negative margins make the mark as large as `badge`.
  mark: { width: 34, height: 34, marginVertical: -7, marginStart: -7, marginEnd: -2 },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 5,
    borderRadius: 10,
    backgroundColor: Tones.rightText,
  },
  statusText: { color: Tones.rightText },
  divider: { width: 2, height: 15, marginHorizontal: 5, backgroundColor: Tones.hairline },
  type: { flex: 1 },
}));
