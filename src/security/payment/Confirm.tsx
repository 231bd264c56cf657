import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { type Account, isCard, kindOf } from '#/ui/accounts/accountRecords';
import { fittingSize, lineSize } from '#/ui/styles/fittingSize';
import { CustomText } from '#/ui/basics/CustomText';
import { IconBox } from '#/ui/basics/IconBox';
import { PanelContainer } from '#/ui/basics/PanelContainer';
import { FactRow } from '#/ui/facts/FactRow';
import { amountFact } from '#/ui/facts/facts';
import { roomFor, TIGHT_TEXT } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { format, replacePlaceholders } from '#/utils/text/masks';
import { type AccountKind, TRANSFER_KINDS } from '#/utils/transfer/transferKinds';
import { cleanName } from '#/utils/text/cleanup';
import { AmountView } from './AmountView';
import type { DepositPaymentDetails, PaymentDetails } from './PaymentModalProps';

type Debts = Pick<DepositPaymentDetails, 'loanPayId' | 'dossierNumber' | 'billList'>;

type ConfirmProps = Pick<
  PaymentDetails,
  'amount' | 'currency' | 'transactionType' | 'destination' | 'destinationName' | 'commissionInfo'
> &
  Pick<DepositPaymentDetails, 'transferCount'> &
  Debts & { readonly source: Account };

/** What is paid off, where the money goes to no account that the customer knows. */
function listDebts({ loanPayId, dossierNumber, billList = [] }: Debts): RowProps[] {
  const { bill, loan: icon } = Icons.menuIcons;
  const debts = [
    { label: i18n.loan.loanNumber, number: loanPayId },
    { label: i18n.creditDossier.creditDossierNumber, number: dossierNumber },
  ];
  return [
    ...debts.flatMap(({ label, number }) =>
      number === undefined ? [] : { label, number: String(number), icon: icon.V3 },
    ),
    ...billList.map(({ billId, title, type }) => ({
      label: i18n.billPaymentScreen.billId,
      name: cleanName(title) || textOf(i18n.bill.types, type),
      number: String(billId),
      icon: bill.V3,
    })),
  ];
}

/** What is about to happen: how much, from where, to whom. */
export function Confirm({
  amount,
  currency,
  transactionType,
  source,
  destination,
  destinationName,
  commissionInfo,
  transferCount,
  ...debts
}: ConfirmProps): ReactNode {
  const kind = TRANSFER_KINDS.find(({ type }) => type === transactionType)?.destination;
  const label = transferCount
    ? replacePlaceholders(i18n.transfer.automateTransfer.amountOfEachOf, transferCount)
    : undefined;
  return (
    <>
      {amount ? <AmountView amount={String(amount)} currency={currency} label={label} /> : null}
      <PanelContainer hasShadow paddingVertical={5}>
        <SourceRow source={source} />
        {kind && destination ? (
          <>
            <View style={styles.divider} />
            <Row
              label={i18n.paymentDestination[kind]}
              name={cleanName(destinationName)}
              number={shownNumber(kind, destination)}
              letter={cleanName(destinationName)?.charAt(0)}
              icon={Icons.user}
            />
          </>
        ) : null}
        {listDebts(debts).map((debt, index) => (
          // Two bills of one meter have the same number.
          <Fragment key={index}>
            <View style={styles.divider} />
            <Row {...debt} />
          </Fragment>
        ))}
        {/* For deposits it stands on the button. */}
        {isCard(source) && Number(commissionInfo?.amount) > 0 && (
          <>
            <View style={styles.divider} />
            <View style={styles.fee}>
              <FactRow
                look="bold"
                fact={amountFact(i18n.transfer.commission, commissionInfo?.amount, commissionInfo?.currency)}
              />
            </View>
          </>
        )}
      </PanelContainer>
    </>
  );
}

const shownNumber = (kind: AccountKind, number: string): string =>
  kind === 'CARD' ? format(number, '#### #### #### ####') : number;

function SourceRow({ source }: { source: Account }): ReactNode {
  if (isCard(source)) {
    const { pan, nickname, ownerName } = source;
    return (
      <Row
        label={i18n.paymentSource.CARD}
        name={cleanName(nickname || ownerName) || kindOf(source)}
        number={`${pan.slice(0, 4)} •••• ${pan.slice(-4)}`}
        icon={Icons.bpms.card}
      />
    );
  }
  return (
    <Row
      label={i18n.paymentSource.DEPOSIT}
      name={source.nickname || source.title || kindOf(source)}
      number={source.depositNumber}
      icon={Icons.bpms.deposit}
    />
  );
}

interface RowProps {
  readonly label: string;
  /** Without a name the number takes its place. */
  readonly name?: string;
  readonly number: string;
  /** In place of the icon. */
  readonly letter?: string;
  readonly icon: string;
}

const ICON_WIDTH = 55;
/** What the edges and the icon leave. */
const NUMBER_WIDTH = Constants.screenWidth - 115;

function Row({ label, name, number, letter, icon }: RowProps): ReactNode {
  const shown = Constants.LTR_CHAR + number;
  return (
    <View style={styles.row}>
      <IconBox icon={icon} letter={letter} />
      <View accessible style={styles.texts}>
        <View style={styles.labels}>
          <CustomText kind="caption" quiet>
            {label}
          </CustomText>
          {name ? (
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
