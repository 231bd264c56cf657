import { readDepositGroups } from '#/utils/deposits/depositGroups';
import { ACH_REPORT_ALL_STATUS, ACH_REPORT_FINISHED_STATUS, ACH_REPORT_IN_PROGRESS_STATUSES } from './orders';

/** By what the lists of orders are narrowed down; the fields travel by these names. */
export interface OrderFilter {
  readonly sourceDepositNumber?: string;
  readonly destinationDepositNumber?: string;
  readonly destinationIbanNumber?: string;
  readonly destinationOwnerName?: string;
  readonly description?: string;
  readonly startDate?: string;
  readonly endDate?: string;
  readonly minAmount?: string;
  readonly maxAmount?: string;
  readonly status?: string;
  readonly startRegisterDate?: string;
  readonly toRegisterDate?: string;
  readonly serial?: string;
}

const ACH_STATUSES: Readonly<Record<string, readonly string[] | undefined>> = {
  ALL: ACH_REPORT_ALL_STATUS,
  ACTIVE: ACH_REPORT_IN_PROGRESS_STATUSES,
  FINISHED: ACH_REPORT_FINISHED_STATUS,
};

/** Orders to other banks know more states than those that customers choose from. */
export const toAchRequest = ({ status, ...filter }: OrderFilter): object => ({
  ...filter,
  status: status && ACH_STATUSES[status],
});

/** The bank takes the absence of a status for all of them. */
export const toContinuousRequest = ({
  status,
  destinationDepositNumber: destination,
  ...filter
}: OrderFilter): object => ({
  ...filter,
  // The bank knows it with its hyphens.
  destinationDepositNumber: destination && readDepositGroups(destination).join('-'),
  status: status === 'ALL' ? undefined : status,
});
