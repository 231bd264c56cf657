import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { CustomText } from './CustomText';
import { Icon } from './Icon';

interface Props {
  readonly icon?: string;
  /** The first letter of a name, shown instead of the icon. */
  readonly letter?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * A square in front of a record's name, with an icon for its kind or the first letter of its owner's name. It doesn't
 * grow with the phone's font size.
 */
export const IconBox = ({ icon, letter, style }: Props): ReactNode => (
  <View aria-hidden style={[styles.box, style]}>
    {letter ? (
      <CustomText kind="heading" fontWeight="bold" resizable={false} style={styles.letter}>
        {letter}
      </CustomText>
    ) : (
      <Icon icon={icon} size={22} color={CustomerColors.primaryShade} resizable={false} />
    )}
  </View>
);

const styles = themedStyles(() => ({
  box: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: CustomerColors.primaryTint,
  },
  letter: { color: CustomerColors.primaryShade },
}));
