import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { type Account, isCard, kindOf } from '#/ui/accounts/accountRecords';
import { fittingSize, lineSize } from '#/ui/styles/fittingSize';
import { CustomText } from '#/ui/basics/CustomText';
import { IconBox } from '#/ui/basics/IconBox';
import { PanelContainer } from '#/ui/basics/PanelContainer';
import { FactRow } from '#/ui/facts/FactRow';
import { amountFact } from '#/ui/facts/facts';
import { areLettersLarge, roomFor, TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { billTypeName } from '#/utils/bills/billTypeName';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { format, replacePlaceholders } from '#/utils/text/masks';
import { type AccountKind, TRANSFER_KINDS } from '#/utils/transfer/transferKinds';
import { cleanName } from '#/utils/text/cleanup';
import { normalizePhoneNumber } from '#/utils/text/identityNumbers';
import { AmountView } from './AmountView';
import type { DepositPaymentDetails, PaymentDetails, Receivers } from './PaymentModalProps';

type Payment = Pick<PaymentDetails, 'amount' | 'currency' | 'transactionType'> & Receivers;

interface ConfirmProps
  extends Payment, Pick<PaymentDetails, 'commissionInfo'>, Pick<DepositPaymentDetails, 'transferCount'> {
  readonly source: Account;
}

const shownNumber = (kind: AccountKind, number: string): string =>
  kind === 'CARD' ? format(number, '#### #### #### ####') : number;

function listReceivers({
  transactionType,
  destination,
  destinationName,
  mobileNumber,
  loanPayId,
  dossierNumber,
  billList = [],
  paymentServiceDetail: service,
}: Payment): RowProps[] {
  const { bill, loan, payment } = Icons.menuIcons;
  const name = cleanName(destinationName);
  const letter = name?.charAt(0);
  const kind = TRANSFER_KINDS.find(({ type }) => type === transactionType)?.destination;
  const bills = billList.map(({ billId, title, type }) => ({
    label: i18n.billPaymentScreen.billId,
    name: cleanName(title) || billTypeName(type),
    number: String(billId),
    icon: bill.V3,
  }));
  const rows: (RowProps | false | undefined | '')[] = [
    kind &&
      destination && {
        label: i18n.paymentDestination[kind],
        name,
        number: shownNumber(kind, destination),
        letter,
        icon: Icons.user,
      },
    mobileNumber && {
      label: i18n.paymentDestination.MOBILE,
      name,
      number: normalizePhoneNumber(mobileNumber),
      letter,
      icon: Icons.mobile,
    },
    loanPayId !== undefined && {
      label: i18n.loan.loanNumber,
      name,
      number: String(loanPayId),
      icon: loan.V3,
    },
    dossierNumber !== undefined && {
      label: i18n.creditDossier.creditDossierNumber,
      name,
      number: String(dossierNumber),
      icon: loan.V3,
    },
    // With large letters the last bills may be out of view, and the customer would take the first ones for all. So a
    // summary comes first.
    bills.length > 1 &&
      areLettersLarge() && {
        label: i18n.billPaymentScreen.billList,
        name: bills.map(({ name, number }) => name || number).join(GeneralUtils.comma()),
        icon: bill.V3,
      },
    ...bills,
    service?.paymentServiceName && {
      label: i18n.thirdPartyPayments.paymentType,
      ...service.reference,
      name: service.paymentServiceName,
      icon: payment.V3,
    },
  ];
  return rows.filter((row) => typeof row === 'object');
}

function describeSource(source: Account): RowProps {
  if (isCard(source)) {
    const { pan, nickname, ownerName } = source;
    return {
      label: i18n.paymentSource.CARD,
      name: cleanName(nickname || ownerName) || kindOf(source),
      number: `${pan.slice(0, 4)} •••• ${pan.slice(-4)}`,
      icon: Icons.bpms.card,
    };
  }
  return {
    label: i18n.paymentSource.DEPOSIT,
    name: source.nickname || source.title || kindOf(source),
    number: source.depositNumber,
    icon: Icons.bpms.deposit,
  };
}

/** Summary of the payment: how much, from where, to whom. */
export function Confirm({ source, commissionInfo, transferCount, ...payment }: ConfirmProps): ReactNode {
  const { amount, currency } = payment;
  const from = describeSource(source);
  const to = listReceivers(payment);
  // With large letters the receiver comes first, so that he is in view. The card's fields below are scrolled into view,
  // so nothing changes for cards.
  const rows = areLettersLarge() && !isCard(source) ? [...to, from] : [from, ...to];
  const { commission, automateTransfer } = i18n.transfer;
  const label = transferCount
    ? replacePlaceholders(automateTransfer.amountOfEachOf, transferCount)
    : undefined;
  // The fee of a single payment from a deposit is already on the button.
  const showsFee = (isCard(source) || transferCount !== undefined) && Number(commissionInfo?.amount) > 0;
  return (
    <>
      {amount ? <AmountView amount={String(amount)} currency={currency} label={label} /> : null}
      <PanelContainer hasShadow paddingVertical={5}>
        {rows.map((row, place) => (
          // The index is the key, since two bills of one meter have the same number.
          <Fragment key={place}>
            {place > 0 && <View style={styles.divider} />}
            <Row {...row} />
          </Fragment>
        ))}
        {showsFee && (
          <>
            <View style={styles.divider} />
            <View style={styles.fee}>
              <FactRow
                look="bold"
                fact={amountFact(
                  transferCount ? automateTransfer.commissionOfEach : commission,
                  commissionInfo?.amount,
                  commissionInfo?.currency,
                )}
              />
            </View>
          </>
        )}
      </PanelContainer>
    </>
  );
}

interface RowProps {
  readonly label: string;
  /** Name of the account or person. If absent, the number takes its place. */
  readonly name?: string;
  readonly number?: string;
  /** A letter that is shown instead of the icon. */
  readonly letter?: string;
  readonly icon: string;
}

const ICON_WIDTH = 55;
/** Width for a number, in points: the screen without the row's margins and icon. */
const NUMBER_WIDTH = Constants.screenWidth - 115;

function Row({ label, name, number = '', letter, icon }: RowProps): ReactNode {
  const shown = Constants.LTR_CHAR + number;
  return (
    <View style={styles.row}>
      <IconBox icon={icon} letter={letter} />
      <View accessible style={styles.texts}>
        <View style={styles.labels}>
          <CustomText kind="caption" quiet>
            {label}
          </CustomText>
          {name && number ? (
            <CustomText
              kind="note"
              quiet
              maxFontSizeMultiplier={TIGHT_TEXT}
              style={{ fontSize: fittingSize(shown, roomFor(NUMBER_WIDTH), 13) }}
            >
              {shown}
            </CustomText>
          ) : null}
        </View>
        <CustomText fontWeight="bold" style={!name && { fontSize: lineSize(shown, 14, ICON_WIDTH) }}>
          {name || shown}
        </CustomText>
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, paddingVertical: 10 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, justifyContent: 'space-between' },
  fee: { paddingVertical: 10 },
  divider: { height: 1, marginStart: 52, backgroundColor: `${Tones.hairline}55` },
}));
