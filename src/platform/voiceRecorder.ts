import {
  AudioModule,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';
import { File } from 'expo-file-system';
import { Platform } from 'react-native';

export interface VoiceRecorder {
  start(): Promise<void>;
  /** From 0 to about 100; from 70 on somebody speaks. */
  getAmplitude(): Promise<number>;
  /** What was recorded, as Base64. */
  stop(): Promise<string>;
}

/** For the recorder itself, which wants what concerns the phone beside the rest. */
function describeSpeech() {
  const { ios, android, ...common } = RecordingPresets.HIGH_QUALITY;
  const own = Platform.OS === 'ios' ? ios : android;
  return { ...common, ...own, numberOfChannels: 1, bitRate: 64_000, isMeteringEnabled: true };
}

/** Decibels between the loudest sound and silence. iPhones tell the mean, which in speech lies below the peaks. */
const getRange = (): number => (Platform.OS === 'ios' ? 112 : 100);

/** The phone's microphone. Android needs a permission that builds without the assistant don't have. */
export function openVoiceRecorder(): VoiceRecorder {
  const recorder = new AudioModule.AudioRecorder(describeSpeech());
  return {
    async start() {
      const { granted } = await requestRecordingPermissionsAsync();
      if (!granted) throw new Error('The microphone may not be used.');
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
      await recorder.prepareToRecordAsync();
      recorder.record();
    },
    getAmplitude: async () => Math.max(0, getRange() + (recorder.getStatus().metering ?? -Infinity)),
    async stop() {
      await recorder.stop();
      await setAudioModeAsync({ allowsRecording: false });
      const { uri } = recorder;
      recorder.release();
      if (!uri) return '';
      const file = new File(uri);
      try {
        return await file.base64();
      } finally {
        file.delete();
      }
    },
  };
}
