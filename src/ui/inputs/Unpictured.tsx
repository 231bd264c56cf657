import { useEffect, useId } from 'react';
import { protectScreen, unprotectScreen } from '#/platform/screenCapture';

/** While it is there, nobody takes a picture of the screen, also where screens themselves allow it. */
export function Unpictured(): null {
  const holder = useId();
  useEffect(() => {
    void protectScreen(holder);
    return () => void unprotectScreen(holder);
  }, [holder]);
  return null;
}
