import { i18n } from '#/i18n';
import { type DateValue, DateUtils } from './DateUtils';

const isYesterday = (time: DateValue): boolean => {
  const date = DateUtils.resolveDate(time);
  return DateUtils.isToday(new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1));
};

/** The heading under which lists show what happened at this time: today, yesterday or older. */
export function nameDay(time: DateValue): string {
  const { today, yesterday, older } = i18n.general;
  if (DateUtils.isToday(time)) return today;
  return isYesterday(time) ? yesterday : older;
}
