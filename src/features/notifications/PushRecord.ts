import { i18n } from '#/i18n';

export type Direction = 'incomes' | 'expenses';

/** Whether it tells of money that came or went, by the word for it. */
export function directionOf(body = ''): Direction | undefined {
  const words = i18n.notificationCenter.pushNotificationType;
  return (['incomes', 'expenses'] as const).find((direction) => body.includes(words[direction]));
}
