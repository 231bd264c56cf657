import type { calculateIban as english } from '../en/calculateIban';

export const calculateIban: typeof english = {
  calculateDeposit: 'محاسبه شماره سپرده',
  depositNumber: 'شماره سپرده',
  depositNumberBankName: 'شماره سپرده بانک %bankName%',
  calculateIban: 'محاسبه شماره شبا',
  ibanNumber: 'شماره شبا',
  favoriteIban: 'شباهای منتخب',
  ibanNickname: 'نام دلخواه شبا',
  title: 'محاسبه شبا',
  calculateIbanInfo: 'برای دریافت شماره شبا، شماره سپرده را وارد کنید.',
  savedInquiries: 'استعلام‌های ذخیره‌شده',
  exceptions: {
    invalid_traditional_number_error: 'شماره واردشده درست نیست.',
    invalid_card_error: 'شماره کارت درست نیست.',
    iban_info_not_available_error: 'اطلاعات این شماره شبا در دسترس نیست.',
    invalid_iban_number_error: 'شماره شبا درست نیست.',
    illegal_iban_number_error: 'شماره شبای واردشده مربوط به این بانک نیست.',
  },
};
