import { endOfDay, startOfDay } from '#/ui/filters/checks';

/** The filter as the customer has typed it; days are texts such as "2026-03-21". */
export interface KartablFilter {
  readonly description?: string;
  readonly serviceName?: string;
  readonly fromCreationDate?: string;
  readonly toCreationDate?: string;
  readonly sourceDepositNumber?: string;
}

export const [ACTIONABLES, ALL] = ['ACTIONABLES', 'ALL'] as const;
/** The statuses that have a tag of their own. */
export const TAGGED = [
  'WAITING_OR_CREATED',
  'APPROVED',
  'SUCCESSFUL',
  'UNSUCCESSFUL',
  'CANCELLED',
  'EXPIRED',
] as const;

/** The filter as the bank's request takes it. */
export const toRequest = (tag: string, filter: KartablFilter): object => {
  const {
    serviceName,
    fromCreationDate: from,
    toCreationDate: to,
    description,
    sourceDepositNumber,
  } = filter;
  return {
    onlyActionable: tag === ACTIONABLES || undefined,
    statuses: tag === ACTIONABLES || tag === ALL ? undefined : [tag],
    description,
    sourceDepositNumber,
    serviceNames: serviceName && [serviceName],
    fromCreationDate: from && startOfDay(from),
    toCreationDate: to && endOfDay(to, 0),
  };
};
