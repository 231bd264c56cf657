import type { ImageSourcePropType } from 'react-native';
import { i18n } from '#/i18n';
import { fact } from '#/kit/ui';
import { BanksInfo, CardUtils, StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { CustomerImages } from '#/theme/CustomerImages';
import { Icons } from '#/theme/Icons';
import {
  amountFact,
  executionFact,
  type Fact,
  factIfAny,
  type Facts,
  statusFact,
  timeFact,
} from '#/ui/facts/facts';
import { cleanName } from '#/utils/text/cleanup';
import type { AchRecord, CardTransactionRecord, RtgsRecord } from './records';

type ByCode = Readonly<Record<string, string | undefined>>;

/** The IBAN with the logo of its bank, or with a neutral logo if the bank's code isn't known. */
export const destinationIban = ({ destinationIbanNumber, destinationBank }: RtgsRecord | AchRecord): Fact =>
  fact(
    i18n.transferReport.destinationIbanNumber,
    destinationIbanNumber,
    BanksInfo.getByIban(destinationBank?.code).logo,
  );

export const rtgsStatus = (status?: string): Fact =>
  statusFact(i18n.transferReport.rtgsTransferStatus, status, {
    texts: i18n.transferReport.rtgsStatus,
    icons: Icons.rtgsTransferStatus,
    colors: Colors.rtgsTransferStatus,
  });

export const achState = (state?: string): Fact =>
  statusFact(i18n.transferReport.transferStatus, state, {
    texts: i18n.transferReport.achState,
    icons: Icons.achTransferStatus,
    colors: Colors.achTransferStatus,
  });

/** The status of a standing order or of one of its payments. */
export const continuousStatus = (status: string | undefined, texts: ByCode): Fact =>
  statusFact(i18n.transferReport.continuousStatus, status, {
    texts,
    icons: Icons.continuousTransferStatus,
    colors: Colors.continuousTransferStatus,
  });

/** A transaction that the system has reversed counts as unsuccessful. */
export const cardResult = ({ isSystemReturn }: CardTransactionRecord): Fact => {
  const { SUCCESSFUL, UNSUCCESSFUL } = i18n.transferReport.cardTransferStatus;
  return statusFact(i18n.transferReport.transferStatus, isSystemReturn ? 'UNSUCCESSFUL' : 'FINISHED', {
    texts: { FINISHED: SUCCESSFUL, UNSUCCESSFUL },
    icons: Icons.continuousTransferStatus,
    colors: Colors.continuousTransferStatus,
  });
};

/** The currency of the customer's card. For other cards `undefined`, so that the bank's default currency is shown. */
export const currencyOf = ({ pan }: CardTransactionRecord): string | undefined =>
  CardUtils.getCardItemByPan(pan)?.balanceCurrency;

export const cardFact = (label: string, pan: string, image?: ImageSourcePropType): Fact => ({
  label,
  value: StringUtils.formatCardNumber(pan),
  image,
});

/** The facts that ACH and RTGS transfers have in common. */
const describeIbanTransfer = (
  item: RtgsRecord | AchRecord,
  { receiver, date, status }: { readonly receiver: Fact; readonly date: Fact; readonly status: Fact },
): Facts => {
  const { transferReport: texts, transfer } = i18n;
  return [
    destinationIban(item),
    fact(texts.sourceIbanNumber, item.sourceIbanNumber, CustomerImages.textLessLogo),
    receiver,
    amountFact(texts.amount, item.amount, item.currency),
    date,
    status,
    fact(texts.referenceNumber, item.referenceNumber),
    factIfAny(transfer.payId, item.factorNumber),
  ];
};

export const describeRtgs = (item: RtgsRecord): Facts =>
  describeIbanTransfer(item, {
    receiver: fact(
      i18n.transferReport.destinationNameFamily,
      cleanName([item.firstName, item.lastName].filter(Boolean).join(' ')),
    ),
    date: timeFact(i18n.transferReport.registerDate, item.date),
    status: rtgsStatus(item.status),
  });

export const describeAch = (item: AchRecord, dateTitle: string): Facts =>
  describeIbanTransfer(item, {
    receiver: fact(i18n.transferReport.achDestinationNameFamily, cleanName(item.destinationIbanOwnerName)),
    date: executionFact(dateTitle, item.issueDate),
    status: achState(item.state),
  });

/**
 * The facts for the text that the customer shares.
 * @param left labels of the facts to leave out.
 */
export const pickForText = (facts: Facts, ...left: readonly string[]): Fact[] =>
  facts.filter((one): one is Fact => Boolean(one) && !left.includes((one as Fact).label));
