import type { ReactNode } from 'react';
import { CustomText, IconBox } from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Elevation } from '#/ui/styles/elevation';
import { grown } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly icon: string;
  readonly title: string;
  readonly onPress: () => void;
}

const NARROWEST = 140;

/** A button that opens more information about a cheque. Several share a row, unless letters are large. */
export const InquiryTile = ({ icon, title, onPress }: Props): ReactNode => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <IconBox icon={icon} />
    <CustomText kind="caption" fontWeight="bold" style={styles.title}>
      {title}
    </CustomText>
  </Pressable>
);

const styles = themedStyles(() => ({
  tile: {
    flexGrow: 1,
    flexBasis: grown(NARROWEST),
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: Constants.panelRadius,
    backgroundColor: Colors.panelBackgroundColor,
    ...Elevation.tile,
  },
  pressed: { opacity: 0.7 },
  title: { flex: 1 },
}));
