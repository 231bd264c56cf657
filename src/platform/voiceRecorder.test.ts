import { Platform } from 'react-native';
import { openVoiceRecorder } from './voiceRecorder';

const mockPhone = { isAllowed: true, metering: 0, isFileThere: false };
jest.mock('expo-audio', () => ({
  RecordingPresets: { HIGH_QUALITY: {} },
  requestRecordingPermissionsAsync: async () => ({ granted: mockPhone.isAllowed }),
  setAudioModeAsync: async () => undefined,
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///cache/Audio/recording.m4a';
      // Android measures the volume only if the recorder was created with `isMeteringEnabled`.
      private readonly isMeasuring?: boolean;
      constructor({ isMeteringEnabled }: { readonly isMeteringEnabled?: boolean }) {
        this.isMeasuring = isMeteringEnabled;
      }
      prepareToRecordAsync = async () => undefined;
      record = () => void (mockPhone.isFileThere = true);
      getStatus = () => (this.isMeasuring ? { metering: mockPhone.metering } : {});
      stop = async () => undefined;
      release = () => undefined;
    },
  },
}));
jest.mock('expo-file-system', () => ({
  File: class {
    base64 = async () => 'c3BlZWNo';
    delete = () => void (mockPhone.isFileThere = false);
  },
}));

test.each([
  ['android', -20, -45],
  // iPhones report the mean volume, so the same sounds give lower numbers.
  ['ios', -32, -57],
] as const)('%s tells speech from silence, and keeps no recording', async (os, speech, silence) => {
  jest.replaceProperty(Platform, 'OS', os);
  const recorder = openVoiceRecorder();
  await recorder.start();
  mockPhone.metering = speech;
  expect(await recorder.getAmplitude()).toBeGreaterThanOrEqual(70);
  mockPhone.metering = silence;
  expect(await recorder.getAmplitude()).toBeLessThan(70);
  expect(await recorder.stop()).toBe('c3BlZWNo');
  expect(mockPhone.isFileThere).toBe(false);
});

test('nothing is recorded if the customer refuses the microphone', async () => {
  mockPhone.isAllowed = false;
  await expect(openVoiceRecorder().start()).rejects.toThrow();
});
