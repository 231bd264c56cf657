export const cardEPaymentStatusTypes = {
  ACTIVE: 'active',
  HOT: 'inactive',
  BLOCK: 'blocked',
  EXPIRE: 'expired',
  WARM: 'temporarily blocked',
};
