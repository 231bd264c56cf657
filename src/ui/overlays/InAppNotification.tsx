import type { ReactNode } from 'react';
import { AccessibilityInfo, Animated, Platform, View } from 'react-native';
import { onAppStateChange } from '#/platform/appLife';
import { Navigation } from '#/platform/navigation';
import { Pressable } from '#/platform/pressable';
import { isInFront } from '#/platform/whenInFront';
import { ColorPalette, type Palette } from '#/theme/ColorPalette';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { readThrough } from '#/theme/displaySetting';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { BaseComponent } from '../base/BaseComponent';
import type { NoticeProps } from './notices';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { ENTER, isMotionReduced, LEAVE } from '../styles/motion';
import { SafeAreaViewContainer } from '../screen/SafeAreaViewContainer';
import { themedStyles } from '../styles/themedStyles';

export interface InAppNotificationProps extends NoticeProps {
  readonly componentId: string;
}

/** In milliseconds: for one line, and for as many letters more. */
const TIME = { line: 5000, more: 1000, letters: 20 };
const LETTERS_OF_A_LINE = 40;

const timeFor = ({ length }: string): number =>
  TIME.line + TIME.more * Math.ceil(Math.max(0, length - LETTERS_OF_A_LINE) / TIME.letters);

/** With small letters and few words. */
const LEAST_HEIGHT = 60;
/** Also clear of the panel in which the field stands. */
const GAP = 25;

/** Above the edge of the screen, whatever its height. */
const AWAY = -350;

const SignColors = readThrough(ColorPalette, {
  error: ({ red }: Palette) => red.shade,
  info: ({ blue }: Palette) => blue.shade,
  success: ({ green }: Palette) => green.shade,
  warning: ({ orange }: Palette) => orange.shade,
});

interface State {
  readonly height: number;
}

/** The line of news at the top. A further notice changes it in place and gives it its full time again. */
export class InAppNotification extends BaseComponent<InAppNotificationProps, State> {
  override state: State = { height: LEAST_HEIGHT };
  private readonly position = new Animated.Value(0);
  private timer?: ReturnType<typeof setTimeout>;
  private isLeaving = false;
  private stopListening?: () => void;

  override componentDidMount(): void {
    this.enter();
    // What came of an order may be told while its customer answers a call: phones end the time at his return.
    this.stopListening = onAppStateChange((state) => state === 'active' && this.enter(true));
  }

  override componentDidUpdate(before: InAppNotificationProps): void {
    // It has only been measured.
    if (before === this.props) return;
    this.enter(this.props.telling === before.telling);
  }

  override componentWillUnmount(): void {
    this.stopListening?.();
    clearTimeout(this.timer);
  }

  private enter(isMoved = false): void {
    this.isLeaving = false;
    // Elsewhere the region speaks for itself.
    if (Platform.OS === 'ios' && !isMoved) {
      AccessibilityInfo.announceForAccessibilityWithOptions(this.text, { queue: true });
    }
    Animated.timing(this.position, { toValue: 1, ...ENTER }).start();
    clearTimeout(this.timer);
    this.timer = setTimeout(() => isInFront() && this.leave(), timeFor(this.text));
  }

  private readonly leave = (): void => {
    clearTimeout(this.timer);
    this.isLeaving = true;
    Animated.timing(this.position, { toValue: 0, ...LEAVE }).start(() => {
      // A notice that came meanwhile has turned it round.
      if (this.isLeaving) this.dismissNotification();
    });
  };

  dismissNotification(): void {
    void Navigation.dismissOverlay(this.props.componentId);
  }

  /** Under the top bar, where the way back stays free, and not over the field that it speaks of. */
  private findTop(): number {
    const top = Constants.topBarHeight + GeneralUtils.getTopBarMargin();
    const { below } = this.props;
    const edge = GeneralUtils.getSafeAreaHeight('top');
    return below && below.top < edge + top + this.state.height
      ? Math.max(top, below.bottom - edge + GAP)
      : top;
  }

  private get text(): string {
    // Some of the bank's texts have blanks around what is filled in, which phones draw as gaps.
    return (this.props.message || this.props.title || '').replace(/ {2,}/g, ' ').trim();
  }

  override render(): ReactNode {
    const { type } = this.props;
    const translateY = this.position.interpolate({ inputRange: [0, 1], outputRange: [AWAY, 0] });
    return (
      <SafeAreaViewContainer>
        <Animated.View
          pointerEvents="box-none"
          style={isMotionReduced() ? { opacity: this.position } : { transform: [{ translateY }] }}
        >
          <Pressable
            accessibilityRole="alert"
            accessibilityLiveRegion="assertive"
            onPress={this.leave}
            onLayout={({ nativeEvent: { layout } }) =>
              this.setState({ height: Math.max(LEAST_HEIGHT, layout.height) })
            }
            style={[styles.card, { marginTop: this.findTop() }, { backgroundColor: Colors.panelType[type] }]}
          >
            <Icon icon={Icons[type]} size={22} color={SignColors[type]} />
            <View style={styles.text}>
              <CustomText fontWeight="bold">{this.text}</CustomText>
            </View>
          </Pressable>
        </Animated.View>
      </SafeAreaViewContainer>
    );
  }
}

const styles = themedStyles(() => ({
  card: {
    marginHorizontal: 15,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 10,
    boxShadow: '0 6px 18px #0E3A421F',
  },
  text: { flex: 1 },
}));
