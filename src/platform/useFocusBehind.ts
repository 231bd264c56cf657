import { useInsertionEffect } from 'react';
import { Keyboard } from 'react-native';

/**
 * Closes the keyboard before a loading overlay opens. iPhones open a keyboard again that an overlay has covered, even if
 * another page is in front by then. Other effects would run too late: React has told the phone of the overlay by then.
 */
export function useFocusBehind(isVeiled: boolean): void {
  useInsertionEffect(() => {
    if (isVeiled) Keyboard.dismiss();
  }, [isVeiled]);
}
