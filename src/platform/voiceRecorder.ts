import { findNativeModule } from './nativeModule';

export interface VoiceRecorder {
  start(): Promise<void>;
  /** From 0 to about 100; from 70 on somebody speaks. */
  getAmplitude(): Promise<number>;
  /** What was recorded, as Base64. */
  stop(): Promise<string>;
}

/**
 * Comes to phones together with the assistant that needs it: shops ask of every app that knows the microphone
 * what it is for.
 */
export function openVoiceRecorder(): VoiceRecorder {
  const recorder = findNativeModule<VoiceRecorder>('VoiceRecorderModule');
  if (!recorder) throw new Error('This build records nothing.');
  return recorder;
}
