import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { CustomText, Icon } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';

interface LinkButtonProps {
  readonly icon: string;
  /** Without one the icon needs a label of its own. */
  readonly title?: string;
  readonly accessibilityLabel?: string;
  readonly onPress: () => void;
}

/** One of the things that can be done with the card on which it stands. */
export const LinkButton = ({ icon, title, accessibilityLabel, onPress }: LinkButtonProps): ReactNode => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel ?? title}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Icon icon={icon} size={20} color={CustomerColors.primaryShade} />
    {title && (
      <CustomText fontWeight="bold" style={styles.title}>
        {title}
      </CustomText>
    )}
  </Pressable>
);

const styles = themedStyles(() => ({
  button: {
    flexShrink: 1,
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: CustomerColors.primaryShade },
}));
