import type { cardEPaymentStatusTypes as english } from '../en/cardEPaymentStatusTypes';

export const cardEPaymentStatusTypes: typeof english = {
  ACTIVE: 'فعال',
  HOT: 'غیرفعال',
  BLOCK: 'مسدود',
  EXPIRE: 'منقضی‌شده',
  WARM: 'مسدود موقت',
};
