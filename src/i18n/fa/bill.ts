import type { bill as english } from '../en/bill';

export const bill: typeof english = {
  types: {
    UNKNOWN: '---',
    WATER: 'قبض آب',
    ELECTRICITY: 'قبض برق',
    GAS: 'قبض گاز',
    IMMOBILE_PHONE: 'قبض تلفن ثابت',
    MOBILE_PHONE: 'قبض تلفن همراه',
    MUNICIPALITY_DUE: 'قبض عوارض شهرداری',
    CUSTOM: 'سایر',
    MUNICIPALITY: 'قبض شهرداری',
    MUNICIPALITY_7: 'قبض شهرداری',
    TAX: 'قبض مالیات',
    POLICE: 'قبض جریمه رانندگی',
  },
  favorites: {
    favoriteListTitle: 'قبض‌های منتخب',
    billIdTitle: 'شناسه قبض',
    addToFavorites: 'افزودن به قبض‌های منتخب',
    removeFromFavorites: 'حذف از قبض‌های منتخب',
    addToFavoritesDetail: 'این قبض را ذخیره کنید تا دفعه بعد راحت‌تر پرداخت کنید.',
    removeFromFavoritesMessage: 'آیا از حذف {0} از قبض‌های منتخب مطمئن هستید؟',
    addTitleForBill: 'عنوان قبض',
    noBillExist: 'هنوز قبض منتخبی ندارید. پس از پرداخت هر قبض می‌توانید آن را اینجا نگه دارید.',
  },
};
