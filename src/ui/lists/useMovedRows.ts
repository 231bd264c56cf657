import { useEffect, useState } from 'react';
import { DOUBLE_TAP } from '#/platform/doubleTap';

interface Rows {
  readonly keys: readonly string[];
  readonly haveMoved: boolean;
}

/**
 * Whether rows stood elsewhere a moment ago: late answers put others before them or change their order, and a touch was
 * still meant for what was there. Rows that come after the last one move none, unless the list grows upwards.
 */
export function useMovedRows(keys: readonly string[], growsUpwards = false): boolean {
  const [rows, setRows] = useState<Rows>({ keys, haveMoved: false });
  const isSame = rows.keys.every((key, index) => key === keys[index]);
  if (!isSame || rows.keys.length !== keys.length) {
    const haveMoved = !isSame || (growsUpwards && rows.keys.length > 0);
    setRows({ keys, haveMoved: haveMoved || rows.haveMoved });
  }
  useEffect(() => {
    if (!rows.haveMoved) return undefined;
    const timer = setTimeout(() => setRows((now) => ({ ...now, haveMoved: false })), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [rows]);
  return rows.haveMoved;
}
