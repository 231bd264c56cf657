const LEAST_LOUDNESS = 70;
const LEAST_SPEECH = 10;
const LONGEST_SILENCE = 20;
/** Each loud moment takes this many moments off the silence counted so far. */
const FORGIVEN = 5;

/** Detects from the loudness of each moment whether the customer has finished speaking. */
export class SpeechWatch {
  private speech = 0;
  private silence = 0;

  hear(loudness: number): 'spoken' | 'silent' | undefined {
    if (loudness >= LEAST_LOUDNESS) {
      this.silence = this.silence < 0 ? 0 : this.silence - FORGIVEN;
      this.speech += 1;
      return undefined;
    }
    this.silence += 1;
    if (this.silence <= LONGEST_SILENCE) return undefined;
    return this.speech > LEAST_SPEECH ? 'spoken' : 'silent';
  }
}
