export const cardStatusTypes = {
  OK: 'Active',
  HOT: 'Blocked',
  HOT_REPLICATED: 'Blocked for issuing a new card',
  WARM: 'Temporarily Blocked',
  BLOCKED: 'Inactive',
  CAPTURED: 'Captured',
  EXPIRED: 'Expired',
  INACTIVE: 'Inactive',
  SETTLEMENT: 'Settlement',
  CLOSED: 'Closed',
  DISABLE: 'Disable',
  undefined: '-',
};
