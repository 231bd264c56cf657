import { useContext, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ScreenView } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerImages } from '#/theme/CustomerImages';
import { gradient } from '#/ui/styles/gradient';
import { useNativeDriver } from '#/ui/styles/motion';
import { themedStyles } from '#/ui/styles/themedStyles';
import { MainLogo } from './MainLogo';
import { Menu } from './Menu';
import { TopRow, TURN } from './TopRow';

export interface LoginTemplateProps {
  /** The buttons that lead to the login. */
  readonly children: ReactNode;
  /** Why the bank's configuration couldn't be loaded. */
  readonly problem?: string;
  readonly tryAgainMethod: () => void;
}

const ROW_HEIGHT = 100;
/** Space below the last services, so that they can be scrolled above the login buttons. */
const FOOT = 150;

/** The bank's services, with the login buttons in front of them. */
export function LoginTemplateV1({ children, problem, tryAgainMethod }: LoginTemplateProps): ReactNode {
  const [scrollValue] = useState(() => new Animated.Value(0));
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollValue } } }], { useNativeDriver }),
  );
  // The services begin where the background picture ends. The picture also lies behind the status bar, whose height
  // varies.
  const top = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const paddingTop = Math.max(0, Constants.homeScreenBackgroundHeight - top - ROW_HEIGHT);
  return (
    <ScreenView
      topBarVisible={false}
      paddingHorizontal={0}
      safeAreaTopColor={Colors.transparent}
      backgroundImage={CustomerImages.loginHeaderBackground}
      backgroundImageOpacity={1}
      backgroundImageStyles={styles.wall}
    >
      <TopRow scrollValue={scrollValue} useTopRowGradient />
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[styles.page, { paddingTop }]}
      >
        <MainLogo scrollValue={scrollValue} />
        <Menu problem={problem} onTryAgainPress={tryAgainMethod} />
      </Animated.ScrollView>
      <View style={styles.foot} />
      <View style={styles.login}>{children}</View>
    </ScreenView>
  );
}

const styles = themedStyles(() => ({
  wall: { width: '100%', height: Constants.homeScreenBackgroundHeight },
  // High enough to be scrolled until the top row has changed from the date to the logo.
  page: { minHeight: Constants.screenHeight - ROW_HEIGHT + TURN, paddingBottom: FOOT },
  foot: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: FOOT,
    pointerEvents: 'none',
    ...gradient(
      `linear-gradient(0deg, ${Colors.screenBackgroundColor} 60%, ${Colors.screenBackgroundColorFade})`,
    ),
  },
  login: { position: 'absolute', bottom: 0, start: 0, end: 0, padding: 15, pointerEvents: 'box-none' },
}));
