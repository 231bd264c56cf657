import type { KartablDetail } from '#/network/services/kartablServices';
import type { Finding } from '#/security/payment/Order';

/** The decisions in the order of their buttons. */
export const KARTABL_ACTIONS = ['approve', 'deny', 'cancel', 'execute'] as const;
export type KartablAction = (typeof KARTABL_ACTIONS)[number];

export const isOpenTo = ({ actions = [] }: KartablDetail, action: KartablAction): boolean =>
  actions.includes(action.toUpperCase());

/** The statuses that a request can have after each decision. */
const RESULTS: Readonly<Record<KartablAction, readonly string[]>> = {
  approve: ['WAITING_OR_CREATED', 'APPROVED', 'EXECUTE_ORDERED', 'IN_PROGRESS', 'SUCCESSFUL', 'UNSUCCESSFUL'],
  deny: ['DENIED'],
  cancel: ['CANCELLED'],
  execute: ['EXECUTE_ORDERED', 'IN_PROGRESS', 'SUCCESSFUL'],
};

/**
 * Finds out from the request's present state whether a decision was recorded. The bank takes each decision only once,
 * so if it can still be made, it wasn't recorded.
 */
export function findDecision(detail: KartablDetail, action: KartablAction): Finding<unknown> | undefined {
  if (isOpenTo(detail, action)) return { is: 'notDone' };
  return RESULTS[action].includes(detail.status ?? '') ? { is: 'done', answer: undefined } : undefined;
}
