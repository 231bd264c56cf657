import type { KartablItem } from '#/models/KartablItem';

/** In the order of their buttons. */
export const KARTABL_ACTIONS = ['approve', 'deny', 'cancel', 'execute'] as const;
export type KartablAction = (typeof KARTABL_ACTIONS)[number];

/** Somebody who has a part in a request. */
export interface KartablUser {
  readonly name?: string;
  /** "CREATOR", "APPROVER", "EXECUTOR" or "STAKE_HOLDER". */
  readonly role?: string;
  readonly gender?: string;
  readonly lastAction?: string;
  readonly lastActionDate?: number;
  readonly lastActionNote?: string;
}

export interface KartablDetail extends KartablItem {
  readonly referenceId?: string;
  readonly expireDate?: number;
  readonly description?: string;
  readonly users?: readonly KartablUser[];
  /** What this customer may do now, in capital letters. */
  readonly actions?: readonly string[];
  /** Another record for each service. */
  readonly serviceDetail?: Readonly<Record<string, unknown>>;
}

export const isOpenTo = ({ actions = [] }: KartablDetail, action: KartablAction): boolean =>
  actions.includes(action.toUpperCase());
