import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';

/** Opens what a face has no place for. */
export const MoreButton = ({ onPress }: { readonly onPress?: () => void }): ReactNode => (
  <Pressable
    accessibilityRole="button"
    hitSlop={{ top: 10, bottom: 10, left: 25, right: 25 }}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Icon icon={Icons.generalMedium.moreVertical} size={20} color={Colors.textDark} />
    <CustomText resizable={false} style={styles.text}>
      {i18n.general.more}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 2, marginHorizontal: -7 },
  pressed: { opacity: 0.6 },
  text: { fontSize: 13, lineHeight: 20 },
});
