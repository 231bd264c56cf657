import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { behindLightText } from '../styles/contrast';
import { themedStyles } from '../styles/themedStyles';
import { veil } from '../styles/veil';
import { FACE_WIDTH, FOOTER_GAP, FOOTER_HEIGHT } from './SliderStyles';

export interface FaceFooterProps {
  /** "#rrggbb" */
  readonly color: string;
  readonly view?: ReactNode;
  readonly button?: ReactNode;
  readonly onPress?: () => void;
  readonly disabled?: boolean;
}

/** The strip under a card or deposit; pressing it chooses the account. */
export function FaceFooter({ color, view, button, onPress, disabled = false }: FaceFooterProps): ReactNode {
  if (!view && !button) return null;
  // White text must be readable on the strip, but some banks have light colours such as yellow.
  const ground = behindLightText(veil(color, 0.12), Colors.white);
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.strip,
        { backgroundColor: disabled ? Colors.lightGray : pressed ? veil(ground, 0.15) : ground },
      ]}
    >
      <View style={[styles.view, disabled && styles.faded]}>{view}</View>
      {button && onPress && <View style={disabled && styles.faded}>{button}</View>}
    </Pressable>
  );
}

/** An empty strip under a card that can't be chosen, so that all cards keep the same height. */
export const NoFooter = (): ReactNode => <View style={styles.strip} />;

const styles = themedStyles(() => ({
  strip: {
    width: FACE_WIDTH,
    height: FOOTER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: FOOTER_GAP,
    paddingHorizontal: 15,
    borderRadius: 10,
  },
  view: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  faded: { opacity: 0.3 },
}));
