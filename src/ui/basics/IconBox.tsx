import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { Icon } from './Icon';

/** Stands before the names of a record and says of what kind it is. */
export const IconBox = ({ icon }: { readonly icon?: string }): ReactNode => (
  <View style={styles.box}>
    <Icon icon={icon} size={22} color={CustomerColors.primaryShade} />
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
}));
