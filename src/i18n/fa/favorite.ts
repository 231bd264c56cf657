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
    'برای افزودن یک گزینه به «پرکاربردها»، انگشت خود را روی آن نگه دارید، آن را به بالای صفحه بکشید و رها کنید.',
  emptyFavoriteListText: 'منوهای مورد علاقه خود را از قسمت پایین بکشید و در این قسمت رها کنید',
  errorFavoriteTitle: 'یک عنوان برای آیتم مورد نظر وارد کنید.',
};
