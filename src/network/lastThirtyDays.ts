import { endOfTomorrow } from '#/utils/dates/endOfTomorrow';
import { bankClock } from './bankClock';

/** The first and last day to search: as given, or the last thirty days. */
export function lastThirtyDays(params: { readonly fromDate?: unknown; readonly toDate?: unknown }) {
  const monthAgo = new Date(bankClock.now());
  monthAgo.setDate(monthAgo.getDate() - 30);
  return { fromDate: params.fromDate ?? monthAgo, toDate: params.toDate ?? endOfTomorrow() };
}
