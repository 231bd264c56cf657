import type { update as english } from '../en/update';

export const update: typeof english = {
  modalTitle: 'به‌روزرسانی',
  forceUpdateMessage: 'برای استفاده از {0}، به‌روزرسانی آن لازم است.',
  normalUpdateMessage: 'نسخه جدید {0} آماده است.',
  isUpdatingMessage: 'برنامه در حال به‌روزرسانی است.',
  recentChanges: 'تغییرات اخیر',
  update: 'به‌روزرسانی',
  newUpdateExist: 'نسخه جدید آماده است.',
  usingLastVersion: 'از آخرین نسخه استفاده می‌کنید.',
  globalChange: 'رفع اشکال‌ها و بهبود ظاهر برنامه',
  notNow: 'فعلاً نه',
  ok: 'متوجه شدم',
};
