import { i18n } from '#/i18n';
import type { Mistake } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { OWN_SOURCE } from '#/models/depositKinds';
import type { DepositRecord } from '#/models/DepositRecord';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { hasBalance } from '#/ui/accounts/accountRecords';

export interface Investment {
  /** The day of the month, from "1" to "30". */
  readonly interestSettlementDay: string;
  /** Null if the interest is paid into the new deposit itself. */
  readonly interestToDepositNumber: string | null;
}

/** The new deposit uses a signature on file, or that of another deposit. */
export type SignatureChoice =
  { readonly signatureId: string } | { readonly sameSignatureDepositNumber: string };

export type OpenDepositRequest = SignatureChoice & {
  readonly depositType: string;
  readonly depositBranchCode: string;
  readonly currency: string;
  readonly withdrawableAmount: number;
  readonly withdrawableDeposit?: string;
  readonly investmentDeposit?: Investment;
};

/** What the customer has filled in so far. */
export interface OpenDepositForm {
  readonly amount: string | number;
  readonly branchCode: string;
  readonly payer?: DepositRecord;
  readonly signature?: SignatureChoice;
  readonly investment?: Investment;
}

export function describeDuration({ lifeCycleMonth }: DepositProduct): string {
  if (!lifeCycleMonth) return '-';
  return lifeCycleMonth === -1
    ? i18n.accountInfoScreen.openDeposit.infinite
    : `${lifeCycleMonth} ${i18n.general.month}`;
}

export const describeMinimum = ({ minimumApplicableAmount, currency }: DepositProduct): string =>
  StringUtils.formatAmountWithCurrency(minimumApplicableAmount ?? 0, currency);

/** Which deposits can pay for the new one: those in its currency that belong to the customer alone. */
export const payerOf = ({ currency }: DepositProduct) => ({ ...OWN_SOURCE, currency });

const wholeAmount = (amount: string | number): number =>
  Math.trunc(Number(StringUtils.removeCommasFromAmount(amount)));

/** Builds the request that opens a deposit. If a field is missing or wrong, returns the mistake instead. */
export function writeRequest(
  product: DepositProduct,
  { amount, branchCode, payer, signature, investment }: OpenDepositForm,
): OpenDepositRequest | Mistake {
  const texts = i18n.accountInfoScreen.openDeposit;
  const field = i18n.transfer.amount;
  if (amount === '') return [texts.errorForm];
  const sum = wholeAmount(amount);
  if (sum < (product.minimumApplicableAmount ?? 0))
    return [texts.amountIsLessThanMinimumApplicableAmount, field];
  const isPaid = sum === 0 || payer !== undefined;
  const earns = !product.profitableDeposit || investment !== undefined;
  if (!branchCode || !isPaid || !signature || !earns) return [texts.errorForm];
  // If the balance is unknown, leave the check to the bank.
  if (hasBalance(payer) && Number(payer.balance) < sum) {
    return [texts.selectedDepositDoesNotHaveSufficientBalanceToOpenTheDeposit, field];
  }
  return {
    depositType: product.depositType,
    depositBranchCode: branchCode,
    currency: product.currency,
    withdrawableAmount: sum,
    ...(payer && { withdrawableDeposit: payer.depositNumber }),
    ...signature,
    ...(product.profitableDeposit && { investmentDeposit: investment }),
  };
}
