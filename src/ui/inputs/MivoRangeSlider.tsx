import { Component, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { vibrate } from '#/platform/vibration';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { separateNumberWithCommas } from '#/utils/text/amounts';
import { localizeNumbers } from '#/utils/text/digits';
import { isMotionReduced } from '../styles/motion';
import { themedStyles } from '../styles/themedStyles';
import { veil } from '../styles/veil';
import { listSteps, type Range } from './rangeSteps';

interface Props extends Range {
  readonly initialValue?: number;
  readonly label: string;
  readonly onChangeValue?: (value: number) => void;
  /** Shown above the thumb. */
  readonly createLabel?: (value: number) => ReactNode;
  /** Shown below the track. */
  readonly minAndMax?: (min: number, max: number) => ReactNode;
}

/** A slider with a few round amounts, each chosen with one touch. The amounts grow in reading direction. */
export class MivoRangeSlider extends Component<Props, { readonly selectedValue: number }> {
  private readonly steps = listSteps(this.props);
  override state = { selectedValue: this.props.initialValue ?? this.props.min };

  private readonly thumb = new Animated.Value(this.placeOf(this.state.selectedValue));
  private readonly progress = new Animated.Value(this.placeOf(this.state.selectedValue));

  getValue = (): number => this.state.selectedValue;

  private placeOf(value: number): number {
    return Math.max(0, this.steps.indexOf(value)) / Math.max(1, this.steps.length - 1);
  }

  private readonly choose = (selectedValue: number): void => {
    vibrate(5);
    this.setState({ selectedValue });
    const toValue = this.placeOf(selectedValue);
    const move = (part: Animated.Value, duration: number) =>
      // The native driver can't animate widths and positions.
      Animated.timing(part, { toValue, duration: isMotionReduced() ? 0 : duration, useNativeDriver: false });
    Animated.parallel([move(this.thumb, 150), move(this.progress, 50)]).start();
    this.props.onChangeValue?.(selectedValue);
  };

  override render(): ReactNode {
    const { label, min, max, createLabel, minAndMax } = this.props;
    const { selectedValue } = this.state;
    const share = { inputRange: [0, 1], outputRange: ['0%', '100%'] };
    return (
      <View>
        {createLabel && (
          <View style={styles.above}>
            <Animated.View style={{ flexGrow: this.thumb }} />
            <View style={styles.bubble}>{createLabel(selectedValue)}</View>
            <Animated.View style={{ flexGrow: Animated.subtract(1, this.thumb) }} />
          </View>
        )}
        <View role="radiogroup" aria-label={label} style={styles.track}>
          <View style={styles.line} />
          <Animated.View
            style={[styles.line, styles.progress, { width: this.progress.interpolate(share) }]}
          />
          {this.steps.map((value) => (
            <Pressable
              key={value}
              role="radio"
              aria-checked={value === selectedValue}
              accessibilityLabel={localizeNumbers(separateNumberWithCommas(value))}
              onPress={() => this.choose(value)}
              style={[styles.stop, { start: `${100 * this.placeOf(value)}%` }]}
            >
              <View
                style={[
                  styles.dot,
                  value > min && value < max && (value <= selectedValue ? styles.passed : styles.ahead),
                ]}
              />
            </Pressable>
          ))}
          <Animated.View style={[styles.thumb, { start: this.thumb.interpolate(share) }]} />
        </View>
        {minAndMax?.(min, max)}
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  track: { height: 44, marginHorizontal: 10, justifyContent: 'center' },
  line: {
    position: 'absolute',
    width: '100%',
    height: 6,
    borderRadius: 3,
    backgroundColor: Colors.lightGray,
  },
  progress: { backgroundColor: CustomerColors.primary },
  stop: {
    position: 'absolute',
    width: 44,
    height: 44,
    marginStart: -22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  passed: { backgroundColor: CustomerColors.primary },
  ahead: { backgroundColor: Colors.lightGray },
  thumb: {
    position: 'absolute',
    width: 20,
    height: 20,
    marginStart: -10,
    borderRadius: 10,
    borderWidth: 4,
    borderColor: CustomerColors.primary,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 6px #0E3A4240',
    pointerEvents: 'none',
  },
  above: { flexDirection: 'row', marginBottom: -10 },
  bubble: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: veil(CustomerColors.primary, 0.12),
  },
}));
