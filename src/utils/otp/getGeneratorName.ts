import { Bank } from '#/app/Bank';
import { i18n } from '#/i18n';

/** What the bank calls its generator of one-time passwords. */
export function getGeneratorName(): string {
  const names: Readonly<Record<string, string | undefined>> = i18n.otpNames;
  return names[Bank.getInstance().bankId ?? ''] ?? '';
}
