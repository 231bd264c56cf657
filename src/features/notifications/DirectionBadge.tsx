import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Badge } from '#/kit/ui';
import { directionOf } from './PushRecord';

const TYPES = { incomes: 'success', expenses: 'error' } as const;

/** Shows whether money came in or went out. Renders nothing if the message isn't about money. */
export function DirectionBadge({ body }: { readonly body?: string }): ReactNode {
  const direction = directionOf(body);
  if (!direction) return null;
  return <Badge type={TYPES[direction]} text={i18n.notificationCenter.pushNotificationType[direction]} />;
}
