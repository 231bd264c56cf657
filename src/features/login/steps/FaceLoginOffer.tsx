import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { AccessibilityLabels } from '#/kit/utils';
import { Pressable } from '#/platform/pressable';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';

/** Offers a face scan to customers who can't receive an SMS. */
export const FaceLoginOffer = ({ onPress }: { readonly onPress: () => void }): ReactNode => (
  <View style={styles.row}>
    <CustomText kind="note" quiet>
      {i18n.login.faceAuthenticationInfo}
    </CustomText>
    <Pressable
      accessibilityRole="link"
      testID={AccessibilityLabels.CONFIRM_BUTTON}
      hitSlop={12}
      onPress={onPress}
    >
      <CustomText kind="note" fontWeight="bold" style={styles.link}>
        {i18n.login.faceAuthenticationTitle}
      </CustomText>
    </Pressable>
  </View>
);

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 5 },
  link: { color: CustomerColors.primaryShade },
}));
