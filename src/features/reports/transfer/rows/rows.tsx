import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { fact, LinkButton } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import { CustomerImages } from '#/theme/CustomerImages';
import { Icons } from '#/theme/Icons';
import { amountFact, dayFactIfAny, executionFact, factIfAny, timeFact } from '#/ui/facts/facts';
import { RecordPanel } from '#/ui/facts/RecordPanel';
import { cleanName } from '#/utils/text/cleanup';
import type {
  AchRecord,
  CardTransactionRecord,
  ContinuousDestinationRecord,
  ContinuousRecord,
  InstitutionRecord,
  RtgsRecord,
} from '../records';
import {
  achState,
  cardFact,
  cardResult,
  continuousStatus,
  currencyOf,
  destinationIban,
  rtgsStatus,
} from '../recordFacts';

interface RowProps<Item> {
  readonly item: Item;
}

interface PressableRowProps<Item> extends RowProps<Item> {
  readonly showDetails: (item: Item) => void;
}

export function CardTransactions({ item, showDetails }: PressableRowProps<CardTransactionRecord>): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      heading={cardFact(texts.cardNumber, item.pan, CustomerImages.textLessLogo)}
      facts={[
        amountFact(texts.amount, item.amount, currencyOf(item)),
        timeFact(texts.transactionDate, item.transactionDate),
        cardResult(item),
      ]}
      onPress={() => showDetails(item)}
    />
  );
}

interface ContinuousProps extends RowProps<ContinuousRecord> {
  readonly getContinuousTransferDetails: (serial: string) => void;
}

/** One of the customer's standing orders. */
export function Continuous({ item, getContinuousTransferDetails }: ContinuousProps): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      heading={fact(texts.sourceDepositNumber, item.sourceDepositNumber, CustomerImages.textLessLogo)}
      facts={[
        fact(texts.referenceNumber, item.serial),
        timeFact(texts.registerDate, item.registerDate),
        dayFactIfAny(texts.startDate, item.startDate, DateUtils.Formats.simpleDate),
        dayFactIfAny(texts.endDate, item.endDate, DateUtils.Formats.simpleDate),
        item.status !== undefined && continuousStatus(item.status, texts.continuousStatusList),
      ]}
      actions={
        <LinkButton
          icon={Icons.date}
          title={texts.continuousTransferDetails}
          disabled={item.transactionCount === 0}
          onPress={() => getContinuousTransferDetails(item.serial)}
        />
      }
    />
  );
}

/** A payment to one of the customer's deposits that somebody else has scheduled. */
export function ContinuousDestination({ item }: RowProps<ContinuousDestinationRecord>): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      heading={fact(texts.destinationDepositNumber, item.destinationDeposit, CustomerImages.textLessLogo)}
      facts={[
        fact(texts.sourceDepositNumber, item.sourceDeposit),
        fact(texts.sourceNameFamily, cleanName(item.sourceDepositOwnerName)),
        factIfAny(texts.docNumber, item.docNumber),
        amountFact(texts.requestedAmount, item.requestedAmount, item.currency),
        amountFact(texts.transferredAmount, item.transferredAmount, item.currency),
        executionFact(texts.transactionDate, item.transactionDate),
      ]}
    />
  );
}

export function PaymentByInstitutionIdStatement({ item }: RowProps<InstitutionRecord>): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      facts={[
        amountFact(texts.amount, item.amount, item.currency),
        executionFact(texts.transactionDate, item.transactionDate),
        fact(texts.referenceNumber, item.referenceNumber),
        factIfAny(texts.paymentId, item.paymentId),
        factIfAny(texts.description, cleanName(item.description)),
      ]}
    />
  );
}

export function Ach({ item, showDetails }: PressableRowProps<AchRecord>): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      heading={destinationIban(item)}
      facts={[
        amountFact(texts.amount, item.amount, item.currency),
        executionFact(texts.transferredDate, item.issueDate),
        achState(item.state),
      ]}
      onPress={() => showDetails(item)}
    />
  );
}

export function Rtgs({ item, showDetails }: PressableRowProps<RtgsRecord>): ReactNode {
  const texts = i18n.transferReport;
  return (
    <RecordPanel
      heading={destinationIban(item)}
      facts={[
        amountFact(texts.amount, item.amount, item.currency),
        timeFact(texts.registerDate, item.date),
        rtgsStatus(item.status),
      ]}
      onPress={() => showDetails(item)}
    />
  );
}
