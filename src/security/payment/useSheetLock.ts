import { useState } from 'react';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { carryOut } from './carryOut';
import type { WriteOrder } from './Order';

interface SheetLock {
  /** To be passed to the sheet's `loading`. */
  readonly isLocked: boolean;
  readonly carryOut: (writeOrder: WriteOrder) => Promise<void>;
}

/**
 * For custom sheets that confirm an order that can't be undone. Once the order has been carried out or its result is
 * unknown, this closes the sheet, and the one beneath on which the order began. With `stays` both stay open, for sheets
 * that show the result themselves.
 */
export function useSheetLock(
  sheet: Pick<SheetHandle, 'isOpen' | 'isHeld' | 'binds' | 'dismiss'>,
  {
    stays = false,
    beneath,
  }: { readonly stays?: boolean; readonly beneath?: Pick<SheetHandle, 'dismiss'> } = {},
): SheetLock {
  sheet.binds = true;
  const [state, setState] = useState<'free' | 'locked' | 'held'>('free');
  const change = (next: typeof state): void => {
    sheet.isHeld = next === 'held';
    setState(next);
  };
  return {
    isLocked: state !== 'free',
    carryOut: (writeOrder) =>
      carryOut(writeOrder, {
        isOpen: () => sheet.isOpen,
        lock: () => change('locked'),
        hold: () => change('held'),
        unlock: () => change('free'),
        close: () => {
          if (stays) return;
          sheet.dismiss();
          beneath?.dismiss();
        },
      }),
  };
}
