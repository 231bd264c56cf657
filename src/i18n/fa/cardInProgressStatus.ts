import type { cardInProgressStatus as english } from '../en/cardInProgressStatus';

export const cardInProgressStatus: typeof english = {
  FIRST_ISSUE: 'صدور اولیه',
  REPLICATE: 'صدور المثنی',
  REPLICATE_NEW: 'صدور با شماره جدید',
  REPLICATE_OLD: 'صدور با شماره قبلی',
};
