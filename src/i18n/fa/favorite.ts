import type { favorite as english } from '../en/favorite';

export const favorite: typeof english = {
  addToFavorite: 'افزودن به پرکاربردها',
  removeFromFavorite: 'حذف از پرکاربردها',
  removeFromFavoriteMessage: 'آیا از حذف "{0}" از پرکاربردها مطمئن هستید؟',
  dropHere: 'در اینجا رها کنید',
  maximumOverheadError: 'حداکثر چهار عنوان را می‌توانید به "پرکاربردها" اضافه کنید',
  title: 'عنوان',
  selectColor: 'انتخاب رنگ',
  guideFavorites:
    'برای افزودن منو به بخش "پرکاربردها"، ابتدا انگشت خود را روی هر آیتم نگه دارید و سپس آن را در قسمت "پرکاربردها" رها کنید',
  emptyFavoriteListText: 'منوهای مورد علاقه خود را از قسمت پایین بکشید و در این قسمت رها کنید',
  errorFavoriteTitle: 'یک عنوان برای آیتم مورد نظر وارد کنید.',
};
