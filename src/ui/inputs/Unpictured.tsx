import { useEffect, useId } from 'react';
import { protectScreen, unprotectScreen } from '#/platform/screenCapture';

/** Blocks screenshots while it is mounted, even on screens that allow them. */
export function Unpictured(): null {
  const holder = useId();
  useEffect(() => {
    void protectScreen(holder);
    return () => void unprotectScreen(holder);
  }, [holder]);
  return null;
}
