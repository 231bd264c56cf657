import { type ReactNode, useEffect, useState } from 'react';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';

const PATIENCE = 10_000;

/** Tells whoever can't leave meanwhile that the bank still owes the answer to his order. */
export function SlowAnswer(): ReactNode {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    isSlow && (
      <CustomText accessibilityLiveRegion="polite" style={styles.text}>
        {i18n.paymentScreen.slowAnswer}
      </CustomText>
    )
  );
}

const styles = themedStyles(() => ({
  // What lies under the veil shines through beside it, not behind the words.
  text: {
    marginHorizontal: 25,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: Constants.rowItemRadius,
    overflow: 'hidden',
    textAlign: 'center',
    // On a quite opaque ground browsers draw black squares behind the loader's stars.
    backgroundColor: `${Colors.panelBackgroundColor}fd`,
  },
}));
