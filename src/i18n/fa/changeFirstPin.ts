import type { changeFirstPin as english } from '../en/changeFirstPin';

export const changeFirstPin: typeof english = {
  firstPin: 'رمز اول',
  disableCardsFirstPinTitle: 'تعیین رمز اول',
  okCardsFirstPinTitle: 'تغییر رمز اول',
  activateBlockedCard: 'فعال‌سازی دوباره',
  activateBlockedCardModalText: 'برای فعال‌سازی، اطلاعات کارت را وارد کنید.',
  setFirstPinDescription: 'تعیین رمز چهاررقمی برای خودپرداز و کارت‌خوان',
  changeFirstPinDescription: 'تغییر رمز چهاررقمی برای خودپرداز و کارت‌خوان',
  setCardFirstPin: 'ثبت رمز اول',
  firstPinAndRepeatMismatch: 'رمز اول و تکرار آن یکسان نیست.',
  minLengthFirstPin: 'رمز اول از حداقل مجاز کوتاه‌تر است.',
  setFirstPasswordSuccess: 'رمز اول کارت %cardNumber% با موفقیت فعال شد.',
  ChangeFirstPasswordSuccess: 'رمز اول کارت %cardNumber% با موفقیت تغییر کرد.',
  unblockCardSuccess: 'کارت %cardNumber% با موفقیت فعال شد.',
  newFirstPassword: 'رمز اول جدید',
  retypeNewFirstPassword: 'تکرار رمز اول جدید',
  disableCardMessage: 'برای استفاده از این کارت، ابتدا با گزینه «تعیین رمز اول» رمز آن را انتخاب کنید.',
  setCardFirstPinAgreement:
    '● رمز اول کارت باید دقیقاً ۴ رقم باشد.\n\n● تأیید می‌کنم که شماره کارت، CVV2، تاریخ انقضا و رمز واردشده درست و متعلق به من است.\n\n● مسئولیت هرگونه سوءاستفاده پس از افشای رمز بر عهده مشتری است.',
  changeCardFirstPinAgreement:
    '● رمز اول کارت باید دقیقاً ۴ رقم باشد.\n\n● تأیید می‌کنم که شماره کارت، CVV2، تاریخ انقضا و رمز واردشده درست و متعلق به من است.\n\n● مسئولیت هرگونه سوءاستفاده پس از افشای رمز بر عهده مشتری است.',
  unblockCardAgreement:
    '● رمز کارت باید دقیقاً ۴ رقم باشد.\n\n● تأیید می‌کنم که شماره کارت، CVV2، تاریخ انقضا و رمز واردشده درست و متعلق به من است.\n\n● مسئولیت هرگونه سوءاستفاده پس از افشای رمز بر عهده مشتری است.',
  agreementScreenTitle: 'توافق‌نامه',
};
