import { i18n } from '#/i18n';

export type Direction = 'incomes' | 'expenses';

/**
 * Whether the message is about income or expenses, by the words for "income" and "expense" in its text. If both occur,
 * the first one decides, since names and purposes may contain the other.
 */
export function directionOf(body = ''): Direction | undefined {
  const words = i18n.notificationCenter.pushNotificationType;
  const places = (['incomes', 'expenses'] as const)
    .map((direction) => ({ direction, place: body.indexOf(words[direction]) }))
    .filter(({ place }) => place >= 0);
  return places.sort((one, other) => one.place - other.place)[0]?.direction;
}
