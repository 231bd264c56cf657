import type { KartablDetail } from '#/network/services/kartablServices';
import type { Finding } from '#/security/payment/Order';

/** In the order of their buttons. */
export const KARTABL_ACTIONS = ['approve', 'deny', 'cancel', 'execute'] as const;
export type KartablAction = (typeof KARTABL_ACTIONS)[number];

export const isOpenTo = ({ actions = [] }: KartablDetail, action: KartablAction): boolean =>
  actions.includes(action.toUpperCase());

/** In which states a request can be once this was decided. */
const RESULTS: Readonly<Record<KartablAction, readonly string[]>> = {
  approve: ['WAITING_OR_CREATED', 'APPROVED', 'EXECUTE_ORDERED', 'IN_PROGRESS', 'SUCCESSFUL', 'UNSUCCESSFUL'],
  deny: ['DENIED'],
  cancel: ['CANCELLED'],
  execute: ['EXECUTE_ORDERED', 'IN_PROGRESS', 'SUCCESSFUL'],
};

/** What became of a decision, by the request as it is now: the bank takes each decision once. */
export function findDecision(detail: KartablDetail, action: KartablAction): Finding<unknown> | undefined {
  if (isOpenTo(detail, action)) return { is: 'notDone' };
  return RESULTS[action].includes(detail.status ?? '') ? { is: 'done', answer: undefined } : undefined;
}
