import type { ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '#/ui/basics/CustomText';
import { Icon } from '#/ui/basics/Icon';
import { Elevation } from '#/ui/styles/elevation';
import { themedStyles } from '#/ui/styles/themedStyles';

export const hasGenerator = (): boolean => Boolean(System.getInstance().mivoServerConfigs.internalOtpEnabled);

interface OtpButtonProps {
  readonly title?: string;
  readonly onPress?: () => void;
}

/** The button that opens the generator of one-time passwords. */
export const OtpButton = ({ title = i18n.homeScreen.otp, onPress }: OtpButtonProps): ReactNode => (
  <Pressable accessibilityRole="button" style={styles.button} hitSlop={5} onPress={onPress}>
    <Icon icon={Icons.lock} size={20} color={Colors.textDark} resizable={false} />
    <CustomText kind="caption" maxFontSizeMultiplier={1.1}>
      {title}
    </CustomText>
  </Pressable>
);

const styles = themedStyles(() => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingStart: 14,
    paddingEnd: 12,
    borderRadius: 17,
    backgroundColor: Colors.panelBackgroundColor,
    ...Elevation.tile,
  },
}));
