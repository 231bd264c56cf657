import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { CustomText } from './CustomText';
import { Icon } from './Icon';

interface Props {
  readonly icon?: string;
  /** The first one of a name, in place of the icon. */
  readonly letter?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Stands before the names of a record and says of what kind it is, or whose. Stays as it is when texts grow. */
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
