import { type ReactNode } from 'react';
import { Animated, Image, Platform } from 'react-native';
import { DevicePermissions } from '#/app/DevicePermissions';
import { i18n } from '#/i18n';
import { Animation, BaseComponent } from '#/kit/ui';
import { openAppSettings } from '#/platform/appSettings';
import { Pressable } from '#/platform/pressable';
import { openVoiceRecorder, type VoiceRecorder } from '#/platform/voiceRecorder';
import { Images } from '#/theme/Images';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { useNativeDriver } from '#/ui/styles/motion';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { Command } from './command';
import { InputFrame } from './InputFrame';
import { SpeechWatch } from './SpeechWatch';

interface VoiceAssistantProps {
  /** Why the last command failed. If set, the next recording starts only after a press on the button. */
  readonly error?: string;
  readonly isCompact: boolean;
  readonly processCommand: (command: Command) => void;
}

const MICROPHONE = 'android.permission.RECORD_AUDIO';
const MOMENT = 100;
const LONGEST_COMMAND = 20_000;
/**
 * How long the customer can read that the app may not use the microphone before the app's settings open, in
 * milliseconds.
 */
const BEFORE_SETTINGS = 2500;
const QUIET = 50;

/** Records a spoken command until the customer stops speaking. */
export class VoiceAssistant extends BaseComponent<VoiceAssistantProps, { readonly error?: string }> {
  override state = { error: this.props.error };

  private readonly pulse = new Animated.Value(QUIET);
  private recorder?: VoiceRecorder;
  private moments?: ReturnType<typeof setInterval>;
  private end?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    if (!this.props.error) void this.startRecording();
  }

  override componentWillUnmount(): void {
    this.resetAndStop();
  }

  private async mayListen(): Promise<boolean> {
    if (Platform.OS !== 'android') return true;
    const answers = await DevicePermissions.requestMultiple([MICROPHONE]).catch(() => undefined);
    return answers?.[MICROPHONE] === 'granted';
  }

  startRecording = async (): Promise<void> => {
    const { permissionAccess, starting } = i18n.assistant.error;
    this.resetAndStop();
    // Clearing the error makes the button confirm instead of record, so a second press can't start a second recorder.
    this.setState({ error: undefined });
    const mayListen = await this.mayListen();
    if (this.isClosed) return;
    if (!mayListen) {
      this.setState({ error: permissionAccess });
      this.end = setTimeout(() => void openAppSettings(), BEFORE_SETTINGS);
      return;
    }
    try {
      const recorder = openVoiceRecorder();
      await recorder.start();
      this.recorder = recorder;
    } catch {
      this.setState({ error: starting });
      return;
    }
    if (this.isClosed) {
      this.resetAndStop();
      return;
    }
    const watch = new SpeechWatch();
    this.moments = setInterval(() => void this.listen(watch), MOMENT);
    this.end = setTimeout(() => void this.processVoice(), LONGEST_COMMAND);
  };

  private async listen(watch: SpeechWatch): Promise<void> {
    const { recorder } = this;
    const loudness = await recorder?.getAmplitude().catch(() => undefined);
    if (loudness === undefined || recorder !== this.recorder) return;
    Animated.spring(this.pulse, { toValue: loudness, useNativeDriver, isInteraction: false }).start();
    const outcome = watch.hear(loudness);
    if (outcome === 'spoken') void this.processVoice();
    if (outcome !== 'silent') return;
    this.resetAndStop();
    this.setState({ error: i18n.assistant.error.nothingDetect });
  }

  private takeRecorder(): VoiceRecorder | undefined {
    const { recorder } = this;
    clearInterval(this.moments);
    clearTimeout(this.end);
    this.pulse.setValue(QUIET);
    this.recorder = undefined;
    return recorder;
  }

  resetAndStop = (): void =>
    void this.takeRecorder()
      ?.stop()
      .catch(() => undefined);

  processVoice = async (): Promise<void> => {
    const base64Voice = await this.takeRecorder()
      ?.stop()
      .catch(() => '');
    if (base64Voice === undefined) return;
    if (base64Voice) this.props.processCommand({ base64Voice });
    else this.setState({ error: i18n.assistant.error.processing });
  };

  override render(): ReactNode {
    const { error } = this.state;
    const scale = this.pulse.interpolate({
      inputRange: [QUIET, 90],
      outputRange: [1.5, 3],
      extrapolate: 'clamp',
    });
    return (
      <InputFrame
        status={error ?? i18n.assistant.recording}
        isWrong={error !== undefined}
        isCompact={this.props.isCompact}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={error ? i18n.assistant.retry : i18n.general.confirm}
          onPress={() => void (error ? this.startRecording() : this.processVoice())}
          style={[styles.button, this.props.isCompact && styles.small]}
        >
          {!error && (
            <Animated.View style={[styles.ring, { transform: [{ scale }] }]}>
              <Animation source={AnimationsLottie.voiceMotion} style={styles.waves} />
            </Animated.View>
          )}
          <Image source={Images.assistant.recorder} style={styles.microphone} />
        </Pressable>
      </InputFrame>
    );
  }
}

const styles = themedStyles(() => ({
  button: { height: 200, alignItems: 'center', justifyContent: 'center' },
  small: { height: 140, transform: [{ scale: 0.7 }] },
  ring: { position: 'absolute', opacity: 0.3 },
  waves: { width: 60, height: 60 },
  microphone: { width: 72, height: 72 },
}));
