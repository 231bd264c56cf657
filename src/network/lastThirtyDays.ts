/** The dates given, or the thirty days that end now. */
export function lastThirtyDays(params: { readonly fromDate?: unknown; readonly toDate?: unknown }) {
  const now = new Date();
  const monthAgo = new Date(now);
  monthAgo.setDate(now.getDate() - 30);
  return { fromDate: params.fromDate ?? monthAgo, toDate: params.toDate ?? now };
}
