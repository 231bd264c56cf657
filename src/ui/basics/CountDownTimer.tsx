import { Component, type ReactNode } from 'react';
import { onAppStateChange } from '#/platform/appLife';
import { startWatch } from '#/platform/startWatch';
import { Colors } from '#/theme/Colors';
import { CustomText } from './CustomText';
import { formatSecondsAsTimer } from '#/utils/text/masks';

export interface CountDownTimerProps {
  readonly seconds: number;
  readonly onFinish?: () => void;
  /** Returns the text for the seconds left. Default: minutes and seconds. */
  readonly describe?: (seconds: number) => string;
  readonly fontSize?: number;
  readonly fontColor?: string;
}

const TICK = 1000;

/**
 * Shows the time until something may be done again. Calculated from the clock, since timers stop while the app is
 * suspended.
 */
export class CountDownTimer extends Component<CountDownTimerProps, { readonly seconds: number }> {
  override state = { seconds: this.props.seconds };
  private getPassed = startWatch();
  private ticker?: ReturnType<typeof setInterval>;
  private stopWatching?: () => void;

  override componentWillUnmount(): void {
    this.halt();
  }

  start = (): void => {
    this.halt();
    this.getPassed = startWatch();
    this.ticker = setInterval(this.tick, TICK);
    this.stopWatching = onAppStateChange((appState) => {
      if (appState === 'active') this.tick();
    });
    this.setState({ seconds: this.props.seconds });
  };

  stop = (): void => {
    this.halt();
    this.setState({ seconds: this.props.seconds });
  };

  private halt(): void {
    clearInterval(this.ticker);
    this.stopWatching?.();
    this.stopWatching = undefined;
  }

  private readonly tick = (): void => {
    const seconds = Math.max(0, this.props.seconds - Math.round(this.getPassed() / 1000));
    this.setState({ seconds });
    if (seconds > 0) return;
    this.halt();
    this.props.onFinish?.();
  };

  override render(): ReactNode {
    const { fontSize = 14, fontColor = Colors.textDark, describe = formatSecondsAsTimer } = this.props;
    return (
      <CustomText number accessibilityRole="timer" style={{ fontSize, color: fontColor }}>
        {describe(this.state.seconds)}
      </CustomText>
    );
  }
}
