import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';

export interface TopToolbarButton {
  readonly icon: string;
  readonly iconColor?: string;
  readonly iconSize?: number;
  readonly disabled?: boolean;
  readonly onPress?: () => void;
  readonly accessibilityLabel?: string;
}

export function TopToolbar({ buttons }: { buttons: readonly TopToolbarButton[] }): ReactNode {
  return (
    <View style={styles.band}>
      {buttons.map(
        ({ icon, iconColor, iconSize = 20, disabled = false, onPress, accessibilityLabel }, index) => (
          <Pressable
            key={index}
            accessibilityRole="button"
            accessibilityLabel={accessibilityLabel}
            disabled={disabled}
            onPress={() => onPress?.()}
            style={[styles.button, disabled && styles.disabled]}
          >
            <Icon icon={icon} size={iconSize} color={iconColor ?? Colors.textDark} />
          </Pressable>
        ),
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  band: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: 5,
    backgroundColor: Colors.divider,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
}));
