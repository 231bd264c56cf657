import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';

export const MenuBadge = ({ badgeCount }: { readonly badgeCount?: number }): ReactNode =>
  badgeCount && badgeCount > 0 ? (
    <View style={styles.badge}>
      <CustomText kind="mark" number resizable={false} style={styles.count}>
        {badgeCount}
      </CustomText>
    </View>
  ) : null;

const styles = themedStyles(() => ({
  badge: {
    position: 'absolute',
    top: -5,
    start: -5,
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: Colors.failedTextColor,
  },
  count: { color: Colors.white },
}));
