import { type ReactNode, useEffect, useState } from 'react';
import type { TextStyle } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '../basics/CustomText';

const PATIENCE = 10_000;

/** Tells whoever can't leave meanwhile that the bank still owes the answer to his order. */
export function SlowAnswer({ color }: Pick<TextStyle, 'color'>): ReactNode {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    isSlow && (
      <CustomText
        accessibilityLiveRegion="polite"
        style={{ textAlign: 'center', paddingHorizontal: 25, color }}
      >
        {i18n.paymentScreen.slowAnswer}
      </CustomText>
    )
  );
}
