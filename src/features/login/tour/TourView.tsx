import { Component, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { AppConstants, SessionManager } from '#/kit/utils';
import { storage } from '#/platform/storage';
import { Navigation } from '#/platform/navigation';
import { Pressable } from '#/platform/pressable';
import { useNativeDriver } from '#/ui/styles/motion';
import { OtpTour } from './OtpTour';

export const TourNames = { OTP: 'OTP' } as const;

interface TourViewProps {
  readonly tourName: keyof typeof TourNames;
  readonly renderFirst?: boolean;
  readonly onSubmit: () => void;
}

/** Dims the screen except for what the tour explains. A tap anywhere ends it. */
export class TourView extends Component<TourViewProps, { readonly render: boolean }> {
  override state = { render: false };
  private readonly opacity = new Animated.Value(0);
  private stopListening?: () => void;

  override componentDidMount(): void {
    if (this.props.renderFirst) this.show();
  }

  override componentWillUnmount(): void {
    this.stopListening?.();
  }

  show = (): void => {
    if (SessionManager.isLogin() && !SessionManager.isTemporary()) return;
    storage.set(AppConstants.ASYNC_STORAGE_KEYS.TOURS[this.props.tourName], 'true').catch(() => undefined);
    this.setState({ render: true });
    // Without this listener, the back button would close the app from the screen beneath.
    this.stopListening ??= Navigation.onBackPress(() => {
      this.hide();
      return true;
    });
    Animated.timing(this.opacity, { toValue: 1, duration: 300, useNativeDriver }).start();
  };

  hide = (then?: () => void): void =>
    Animated.timing(this.opacity, { toValue: 0, duration: 500, useNativeDriver }).start(() => {
      this.stopListening?.();
      this.stopListening = undefined;
      this.setState({ render: false });
      then?.();
    });

  override render(): ReactNode {
    if (!this.state.render) return null;
    return (
      <Pressable
        accessibilityLabel={i18n.general.close}
        style={StyleSheet.absoluteFill}
        onPress={() => this.hide()}
      >
        <Animated.View style={[styles.veil, { opacity: this.opacity }]}>
          <OtpTour onSubmit={this.props.onSubmit} />
        </Animated.View>
      </Pressable>
    );
  }
}

const styles = StyleSheet.create({ veil: { flex: 1, backgroundColor: '#000000AA' } });
