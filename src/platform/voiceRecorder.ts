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
  /** The volume, from 0 to about 100. From 70 on somebody is speaking. */
  getAmplitude(): Promise<number>;
  /** Ends the recording and returns it as Base64. */
  stop(): Promise<string>;
}

/**
 * The options for recording speech. The library's preset has the options of iOS and Android in records of their own,
 * but the recorder wants those of the current platform on the top level.
 */
function describeSpeech() {
  const { ios, android, ...common } = RecordingPresets.HIGH_QUALITY;
  const own = Platform.OS === 'ios' ? ios : android;
  return { ...common, ...own, numberOfChannels: 1, bitRate: 64_000, isMeteringEnabled: true };
}

/**
 * Decibels between silence and the loudest sound. iPhones report the mean volume, which in speech is below the peaks.
 */
const getRange = (): number => (Platform.OS === 'ios' ? 112 : 100);

/**
 * Records from the phone's microphone. Android needs a permission for it, which builds without the voice assistant
 * don't have.
 */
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
