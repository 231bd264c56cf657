import { PureComponent, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { Elevation } from '../styles/elevation';
import { Icon } from '../basics/Icon';
import { useNativeDriver } from '../styles/motion';
import { themedStyles } from '../styles/themedStyles';

const STAY = 2000;

interface State {
  readonly visible: boolean;
}

export class ListGoToUp extends PureComponent<{ onPress: () => void }, State> {
  override state: State = { visible: false };

  private readonly visibility = new Animated.Value(0);
  private isVisible = false;
  private leaving?: ReturnType<typeof setTimeout>;

  override componentWillUnmount(): void {
    clearTimeout(this.leaving);
  }

  show = (): void => {
    if (this.isVisible) return;
    this.isVisible = true;
    this.setState({ visible: true });
    this.fade(1, () => {
      this.leaving = setTimeout(this.hide, STAY);
    });
  };

  hide = (): void => {
    if (!this.isVisible) return;
    this.isVisible = false;
    clearTimeout(this.leaving);
    this.fade(0, () => this.setState({ visible: false }));
  };

  private fade(toValue: number, then: () => void): void {
    Animated.timing(this.visibility, { toValue, duration: 250, useNativeDriver }).start(({ finished }) => {
      if (finished) then();
    });
  }

  override render(): ReactNode {
    if (!this.state.visible) return null;
    const translateY = this.visibility.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
    return (
      <Animated.View style={[styles.place, { opacity: this.visibility, transform: [{ translateY }] }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={i18n.general.goToTop}
          hitSlop={5}
          onPress={this.props.onPress}
          style={[styles.pill, Elevation.tile]}
        >
          <Icon icon={Icons.upSmall} size={20} color={Colors.textDark} />
        </Pressable>
      </Animated.View>
    );
  }
}

const styles = themedStyles(() => ({
  place: { position: 'absolute', bottom: 100, alignSelf: 'center' },
  pill: {
    width: 70,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: Colors.panelBackgroundColor,
  },
}));
