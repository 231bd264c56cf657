import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { i18n } from '#/i18n';
import { Constants } from '#/theme/Constants';
import { CustomerImages } from '#/theme/CustomerImages';
import { backIcon } from '#/ui/screen/backAction';
import { TopBarButton } from '#/ui/screen/TopBarButton';
import { themedStyles } from '#/ui/styles/themedStyles';
import { TopActions } from './TopActions';

interface WizardTopViewProps {
  readonly backButton?: () => void;
  /** Before any login only the settings are offered. */
  readonly isSplash?: boolean;
}

/** The top of the screens before login. */
export const WizardTopView = ({ backButton, isSplash = true }: WizardTopViewProps): ReactNode => (
  <View style={[styles.bar, !isSplash && styles.fullWidth, backButton && styles.flush]}>
    {backButton && (
      <TopBarButton icon={backIcon()} accessibilityLabel={i18n.general.back} onPress={backButton} />
    )}
    {!isSplash && <Image source={CustomerImages.logoLarge} style={styles.logo} resizeMode="contain" />}
    <View style={styles.space} />
    <TopActions onlySettings={isSplash} otpTitle={i18n.login2.otpApp} />
  </View>
);

const styles = themedStyles(() => ({
  bar: {
    height: Constants.topBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // The first pages bring their own margin.
  fullWidth: { paddingHorizontal: Constants.viewPadding },
  // The arrow stands where other pages have theirs; its touch area reaches beyond.
  flush: { marginStart: 3 - Constants.viewPadding },
  logo: { width: 100, height: 60 },
  space: { flex: 1 },
}));
