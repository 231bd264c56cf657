import { endOfDay, startOfDay } from '#/ui/filters/checks';

/** The filter as it was typed; days are texts such as "2026-03-21". */
export interface KartablFilter {
  readonly description?: string;
  readonly serviceName?: string;
  readonly fromCreationDate?: string;
  readonly toCreationDate?: string;
  readonly sourceDepositNumber?: string;
}

export const [ACTIONABLES, ALL] = ['ACTIONABLES', 'ALL'] as const;
/** The states that have a tag. */
export const TAGGED = [
  'WAITING_OR_CREATED',
  'APPROVED',
  'SUCCESSFUL',
  'UNSUCCESSFUL',
  'CANCELLED',
  'EXPIRED',
] as const;

/** As the bank takes it. */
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
