import { i18n } from '#/i18n';
import { AppConstants, TransferUtils } from '#/kit/utils';
import type { TransferDetailPreview, TransferKind } from '#/network/services/transferServices';

const { POL, ACH, RTGS } = AppConstants.TRANSFER.INFOS_SERVICE_NAME;

export interface TransferMethod extends TransferDetailPreview {
  readonly type: keyof typeof TYPES;
  readonly registrationAllowed: boolean;
}

export const TYPES = {
  [POL]: 'depositToIbanPol',
  [ACH]: 'depositToIbanAch',
  [RTGS]: 'depositToIbanRtgs',
} as const satisfies Readonly<Record<string, TransferKind>>;

const IN_CASE_OF_FAILURE = [POL, RTGS, ACH] as const;

function compare(one: TransferMethod, other: TransferMethod): number {
  const [first, second] = [one.estimatedTransferTime, other.estimatedTransferTime];
  return first && second ? first - second : 0;
}

/** The methods that the customer may use for this amount. Those that are open now come first, then the fastest. */
export function mergeMethods(
  list: readonly TransferDetailPreview[],
  amount: string | number,
  isPolActiveToday?: boolean,
): TransferMethod[] {
  const available = {
    [POL]: TransferUtils.isPOLPermitted(amount, isPolActiveToday),
    [ACH]: TransferUtils.isACHPermitted(amount),
    [RTGS]: TransferUtils.isRTGSPermitted(amount),
  };
  const methods = ([POL, ACH, RTGS] as const).flatMap((type): TransferMethod[] => {
    const entry = available[type] ? list.find((one) => one.type === type) : undefined;
    return entry ? [{ ...entry, type, registrationAllowed: entry.registrationAllowed ?? true }] : [];
  });
  if (methods.some(({ status }) => status === 'FAILED')) {
    methods.sort(
      (one, other) => IN_CASE_OF_FAILURE.indexOf(one.type) - IN_CASE_OF_FAILURE.indexOf(other.type),
    );
  } else {
    methods.sort(compare);
  }
  return methods.sort((one, other) => Number(other.registrationAllowed) - Number(one.registrationAllowed));
}

function describeClosed(type: TransferMethod['type']): string {
  const { polIsNotActive, achIsNotActive, rtgsIsNotActive } = i18n.transfer;
  return { [POL]: polIsNotActive, [ACH]: achIsNotActive, [RTGS]: rtgsIsNotActive }[type];
}

/** The text on the button of a transfer method: when the money arrives, or that the method is closed. */
export function describeMethod({ type, status, registrationAllowed, estimatedTransferTime }: TransferMethod) {
  return registrationAllowed
    ? i18n.transfer.doTransfer + TransferUtils.issueTimeSelector(status, type, estimatedTransferTime)
    : describeClosed(type);
}

/** The message if no method is available. It names the first method that would fit the amount. */
export function describeLack(amount: string | number): string {
  if (TransferUtils.isPOLPermitted(amount)) return describeClosed(POL);
  return describeClosed(TransferUtils.isACHPermitted(amount) ? ACH : RTGS);
}
