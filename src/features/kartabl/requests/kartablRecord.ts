import type { KartablDetail } from '#/network/services/kartablServices';

/** In the order of their buttons. */
export const KARTABL_ACTIONS = ['approve', 'deny', 'cancel', 'execute'] as const;
export type KartablAction = (typeof KARTABL_ACTIONS)[number];

export const isOpenTo = ({ actions = [] }: KartablDetail, action: KartablAction): boolean =>
  actions.includes(action.toUpperCase());
