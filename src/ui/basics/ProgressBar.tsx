import { PureComponent, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { useNativeDriver } from '../styles/motion';

export interface ProgressBarProps {
  /** "timer" fills the bar within `duration`. In any other mode the bar shows what `setProgress` was given. */
  readonly mode?: string;
  readonly autoStart?: boolean;
  readonly duration?: number;
  /** Initial progress, from 0 to 1. */
  readonly progress?: number;
  readonly barColor?: string;
  readonly onFinish?: () => void;
}

const STEP = 500;

/** A thin bar that fills from the start edge. */
export class ProgressBar extends PureComponent<ProgressBarProps, { readonly width: number }> {
  override state = { width: Constants.screenWidth };

  private readonly fraction = new Animated.Value(this.props.progress ?? 0);
  private isMeasured = false;

  private get isTimer(): boolean {
    return (this.props.mode ?? 'timer') === 'timer';
  }

  setProgress = (fraction: number): void => {
    Animated.timing(this.fraction, {
      toValue: fraction,
      duration: this.isTimer ? (this.props.duration ?? 5000) : STEP,
      useNativeDriver,
      isInteraction: false,
    }).start(({ finished }) => {
      if (finished && fraction === 1) this.props.onFinish?.();
    });
  };

  reset = (): void => this.fraction.setValue(0);

  override componentWillUnmount(): void {
    this.fraction.stopAnimation();
  }

  private measure(width: number): void {
    this.setState({ width });
    if (this.isMeasured) return;
    this.isMeasured = true;
    if (this.isTimer && this.props.autoStart) this.setProgress(1);
  }

  override render(): ReactNode {
    const { width } = this.state;
    const translateX = this.fraction.interpolate({
      inputRange: [0, 1],
      outputRange: [GeneralUtils.isRtl() ? width : -width, 0],
    });
    return (
      <View
        role="progressbar"
        onLayout={({ nativeEvent }) => this.measure(nativeEvent.layout.width)}
        style={styles.track}
      >
        <Animated.View
          style={[
            styles.bar,
            { backgroundColor: this.props.barColor ?? CustomerColors.primary, transform: [{ translateX }] },
          ]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  track: { width: '100%', height: 5, overflow: 'hidden' },
  bar: { flex: 1 },
});
