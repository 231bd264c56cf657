import { i18n } from '#/i18n';

export type Direction = 'incomes' | 'expenses';

/**
 * Whether the message is about income or expenses. The first of these two words decides, since names and purposes may
 * contain the other one.
 */
export function directionOf(body = ''): Direction | undefined {
  const words = i18n.notificationCenter.pushNotificationType;
  const places = (['incomes', 'expenses'] as const)
    .map((direction) => ({ direction, place: body.indexOf(words[direction]) }))
    .filter(({ place }) => place >= 0);
  return places.sort((one, other) => one.place - other.place)[0]?.direction;
}
