import type { cardStatusTypes as english } from '../en/cardStatusTypes';

export const cardStatusTypes: typeof english = {
  OK: 'فعال',
  HOT: 'مسدود',
  HOT_REPLICATED: 'مسدود به دلیل صدور المثنی',
  WARM: 'مسدود موقت',
  BLOCKED: 'غیرفعال',
  CAPTURED: 'ضبط‌شده',
  EXPIRED: 'منقضی‌شده',
  INACTIVE: 'در حال صدور',
  SETTLEMENT: 'در حال تسویه',
  CLOSED: 'بسته‌شده',
  DISABLE: 'غیرفعال تا تغییر رمز',
  undefined: '-',
};
