import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from '#/platform/doubleTap';

interface Rows {
  readonly keys: readonly string[];
  readonly movedFrom: number;
}

/**
 * Returns the index of the first row that has just moved, or Infinity. Rows move when a late response adds others above
 * them or changes their order, and the customer may be about to touch what was there. New rows at the end move none,
 * unless the list grows upwards.
 */
export function useMovedRows(keys: readonly string[], growsUpwards = false): number {
  const [rows, setRows] = useState<Rows>({ keys, movedFrom: Infinity });
  const firstOther = rows.keys.findIndex((key, index) => key !== keys[index]);
  if (firstOther >= 0 || rows.keys.length !== keys.length) {
    const liftsAll = growsUpwards && rows.keys.length > 0;
    const movedFrom = liftsAll ? 0 : firstOther < 0 ? Infinity : firstOther;
    setRows({ keys, movedFrom: Math.min(movedFrom, rows.movedFrom) });
  }
  useEffect(() => {
    if (rows.movedFrom === Infinity) return undefined;
    const timer = setTimeout(() => setRows((now) => ({ ...now, movedFrom: Infinity })), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [rows]);
  return rows.movedFrom;
}
