import { i18n, textOf } from '#/i18n';

export function getTypeText(type: string): string {
  return textOf(i18n.thirdPartyPayments.types, type);
}
