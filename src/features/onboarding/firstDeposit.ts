import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { StringUtils } from '#/kit/utils';
import type { Commission, Commissions } from '#/network/services/onboardingServices';
import { fillGaps } from '#/utils/fillGaps';
import type { FirstDeposit } from './orderFirstDeposit';

export interface DepositType {
  readonly type: number;
  readonly name: string;
  /** The deposit pays interest, on a day of the month that the customer chooses. */
  readonly profitableDeposit?: boolean;
  readonly minimumApplicableAmount: number;
}

const FEES = [
  'INITIAL_BALANCE_OF_DEPOSIT',
  'AUTHENTICATION_COMMISSION',
  'CONTACT_ACTIVATION_COMMISSION',
  'INAUGURATION_DEPOSIT_COMMISSION',
  'REGISTER_CARD_COMMISSION',
] as const;

export const findFees = (commissions: Commissions): readonly number[] =>
  FEES.map((name) => Number(commissions[name]?.amount ?? 0));

/** The total that the bank asks for a first deposit. If the bank sends no total, the fees are added up. */
export const findTotal = (commissions: Commissions): Commission =>
  fillGaps(commissions.TOTAL ?? {}, { amount: findFees(commissions).reduce((sum, fee) => sum + fee, 0) });

/** The error message if the form for a first deposit is incomplete; undefined if nothing is missing. */
export function checkForm(wish: FirstDeposit): string | undefined {
  const isWhole =
    wish.depositType !== undefined &&
    wish.depositBranchCode !== '' &&
    wish.interestSettlementDay !== null &&
    (!wish.issueCardStatus || (wish.postalCode !== '' && wish.issueCardAddress !== ''));
  return isWhole ? undefined : i18n.digitalSigning.errors.emptyForm;
}

/**
 * The error message if the amount is too small for this type of deposit, or larger than the bank allows at the opening.
 */
export function checkAmount(
  { inaugurationAmount, currency }: FirstDeposit,
  { minimumApplicableAmount: least }: Pick<DepositType, 'minimumApplicableAmount'> = {
    minimumApplicableAmount: 0,
  },
): string | undefined {
  const amount = Number(inaugurationAmount);
  const { balanceMax: most } = System.getInstance().mivoServerConfigs.inaugurateDeposit ?? {};
  const { lessThanMinimumApplicableAmount, moreThanMaxBalanceAmount } = i18n.digitalSigning.errors;
  const fill = (text: string, limit: number): string =>
    StringUtils.replacePlaceholders(text, StringUtils.formatAmountWithCurrency(limit, currency));
  if (amount < least) return fill(lessThanMinimumApplicableAmount, least);
  return most && amount > most ? fill(moreThanMaxBalanceAmount, most) : undefined;
}
