import type { depositRate as english } from '../en/depositRate';

export const depositRate: typeof english = {
  emptyMessage: 'موردی پیدا نشد.',
  subTitle: 'نرخ سود سپرده‌های بانک {0}',
  code: 'کد',
  currency: 'ارز',
  rate: 'نرخ سود',
  percent: 'درصد',
};
