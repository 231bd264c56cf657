import { i18n } from '#/i18n';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { DepositedChequeRecord } from '#/network/apis/ChequeApi';

export const writeDay = (time: number): string => DateUtils.toLocaleDay(time, DateUtils.Formats.simpleDate3);

type Fact = readonly [label: string, value: string];

/** The facts about a cheque that are shown on the screen and in what the customer shares. */
export function describeDeposited(cheque: DepositedChequeRecord): readonly Fact[] {
  const { sayadId, thirdPartyBank, serialNumber, amount, currency, payId } = cheque;
  const { sheetDate, passDate, issueDate } = cheque;
  const texts = i18n.cheque;
  const facts: readonly (readonly [label: string, value: string | number | undefined])[] = [
    [i18n.payCheque.chequeNumber, sayadId],
    [texts.issueBank, thirdPartyBank],
    [texts.serialNumber, serialNumber],
    [texts.amount, amount && StringUtils.formatAmountWithCurrency(amount, currency)],
    [i18n.payCheque.screens.preview.arrivalDate, sheetDate && writeDay(sheetDate)],
    // The bank has swapped the names of these two dates.
    [texts.issuedDate, passDate && writeDay(passDate)],
    [texts.passDate, issueDate && writeDay(issueDate)],
    [texts.payId, payId],
  ];
  return facts.flatMap(([label, value]) => (value ? [[label, StringUtils.localizeNumbers(value)]] : []));
}

/** The facts about a cheque as the text of a message. */
export const writeMessage = (cheque: DepositedChequeRecord): string =>
  [
    i18n.cheque.chequeDetailReceipt,
    '',
    ...describeDeposited(cheque).map(([label, value]) => `${label} ${value}`),
    '',
  ].join('\n');
