import { bytesToBase64 } from './digests';
import type { VoiceRecorder } from './voiceRecorder';

export type { VoiceRecorder };

/** Decibels between the loudest sound and silence. */
const RANGE = 100;

/** Records from the computer's microphone. */
export function openVoiceRecorder(): VoiceRecorder {
  const pieces: Blob[] = [];
  let recorder: MediaRecorder | undefined;
  let context: AudioContext | undefined;
  let meter: AnalyserNode | undefined;
  return {
    async start() {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      context = new AudioContext();
      meter = context.createAnalyser();
      context.createMediaStreamSource(stream).connect(meter);
      recorder = new MediaRecorder(stream);
      recorder.ondataavailable = ({ data }) => pieces.push(data);
      recorder.start();
    },
    async getAmplitude() {
      const wave = new Float32Array(meter?.fftSize ?? 0);
      meter?.getFloatTimeDomainData(wave);
      const loudest = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
      return Math.max(0, RANGE + 20 * Math.log10(loudest));
    },
    async stop() {
      if (!recorder) return '';
      const { stream } = recorder;
      const end = new Promise((resolve) => recorder?.addEventListener('stop', resolve));
      recorder.stop();
      await end;
      for (const track of stream.getTracks()) track.stop();
      await context?.close();
      return bytesToBase64(new Uint8Array(await new Blob(pieces).arrayBuffer()));
    },
  };
}
