import { i18n } from '#/i18n';

const DAY_MS = 86_400_000;

/** How far away an instalment is, in whole spans of 24 hours. */
export function calcRemainDate(payDate: number, now: number): string {
  const days = Math.floor((payDate - now) / DAY_MS);
  const { tomorrow, today, day, ago } = i18n.dashboard;
  if (days === 1) return tomorrow;
  if (days === 0) return today;
  return days < 0 ? `${-days} ${day} ${ago}` : `${days} ${day}`;
}
