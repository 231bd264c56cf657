import type { TextInputChangeEvent, TextInputProps, TextInputSubmitEditingEvent } from 'react-native';
import { caretAfterChange, erasesAhead } from '#/platform/caret';
import { noteDrawing, noteKey, noteSubmission } from '#/platform/typing';
import { forgetMistake } from '../overlays/notices';
import { ARRIVAL, ERASED, type Press, TypedText, type TypingRules } from './TypedText';

/** A field as far as its neighbours have to know it. */
interface Neighbour {
  readonly keys: FieldKeys;
}

export interface KeyRules extends TypingRules, Pick<TextInputProps, 'onSubmitEditing'> {
  /** Gets every accepted change; `digits` is given for card numbers only. */
  onChangeText?: (text: string, digits?: string) => void;
  /** The field in which the same number goes on: while it is empty, it takes what is typed here beyond the end. */
  goesOnIn?: () => Neighbour | null | undefined;
  /** The field whose number goes on here: a key that erases goes back to it when nothing stands here. */
  comesFrom?: () => Neighbour | null | undefined;
}

interface Field {
  readonly props: KeyRules;
  focus(): void;
  refuse(reason: string): void;
  /** Calls back as soon as it is drawn, with its owner. */
  drawTyped(text: string, settle: () => void): void;
  placeCaret(caret: number): void;
}

/** What comes so soon after a key was changed by it, in milliseconds. */
const SAME_KEY = 20;

/** Among all fields. */
const now: {
  /** The app has led to it, but until the phone has followed, the keys still come to the one before. */
  awaited?: { readonly field: FieldKeys; readonly since: number };
  /** Its owner has heard of a change, but isn't drawn with it. */
  told?: FieldKeys;
  /** Keys that erase have found nothing there, and what they mean is still to be done. */
  erasing?: FieldKeys;
} = {};

/** Takes the keys of a field to its owner, and those that belong to the field beside it there. */
export class FieldKeys {
  lastValue = '';

  private readonly text = new TypedText();
  private press?: Press;
  /** When a key that erases was pressed last. */
  private erasedAt = -Infinity;
  /** The app has led here, and the phone has yet to follow. */
  private isLedTo = false;
  /** Not yet drawn: so many times. */
  private drawings = 0;
  private submission?: () => void;
  /** Pressed behind the key that ends the text, which may lead to another field. */
  private late: ((field: FieldKeys) => void)[] = [];
  /** So many times a key that erases was pressed, and may have found nothing. */
  private erasures = 0;

  constructor(private readonly field: Field) {}

  private get rules(): KeyRules {
    return this.field.props;
  }

  private get former(): FieldKeys | undefined {
    return this.rules.comesFrom?.()?.keys;
  }

  /** What the field shows while its owner has yet to hear of it. */
  get untold(): string | undefined {
    return this.text.untold;
  }

  /** The app leads to the field. */
  lead(): void {
    this.isLedTo = true;
    now.awaited = { field: this, since: performance.now() };
  }

  /** The phone has followed, or the customer has gone elsewhere. */
  arrive(): void {
    const isOnTheWay = this.isLedTo && now.awaited?.field !== this;
    this.isLedTo = false;
    // The app may have led on before the phone was here.
    if (!isOnTheWay) now.awaited = undefined;
  }

  /** The phone is going to have it. */
  noteDrawn(text: string): void {
    this.text.noteDrawn(text);
  }

  leave(): void {
    noteDrawing(this, false);
    if (now.told === this) now.told = undefined;
    if (now.awaited?.field === this) now.awaited = undefined;
    if (now.erasing === this) now.erasing = undefined;
  }

  /** Comes right before the text itself. */
  readonly notePress = (event: TextInputChangeEvent): void => {
    const at = event.timeStamp;
    const isErasing = at - this.erasedAt < SAME_KEY;
    this.erasedAt = -Infinity;
    this.press = { caret: caretAfterChange(event), isAhead: erasesAhead(event), at, isErasing };
  };

  enter(text: string): void {
    this.answer(this.text.enter(text, this.rules));
  }

  readonly change = (inField: string): void => {
    noteKey();
    const { press } = this;
    this.press = undefined;
    // It has found something after all; iPhones tell of that key twice.
    if (press?.isErasing) this.erasures = 0;
    now.erasing?.eraseBefore();
    if (this.submission || this.findGoal(press?.at) !== this) {
      const keys = this.text.pass(inField, this.rules, press);
      this.goOn();
      this.direct((field) => field.take(keys), press?.at);
      return this.answer();
    }
    this.answer(this.text.type(inField, this.rules, press));
  };

  private answer(refusal?: string): void {
    if (refusal) this.field.refuse(refusal);
    if (this.drawings === 0) this.draw();
    if (!now.told) this.tell();
  }

  /** Also when the owner's value stays the same, so that the caret finds its place. */
  private draw(): void {
    this.drawings += 1;
    noteDrawing(this, true);
    this.field.drawTyped(this.text.raw, this.settle);
  }

  /**
   * Owners hear of one change at a time, also those of several fields. They may reckon from what they show, and several
   * keys can come before they are drawn.
   */
  private tell(): void {
    const { news } = this.text;
    if (!news) return this.goOn();
    this.text.news = undefined;
    now.told = this;
    this.lastValue = news.text;
    this.rules.onChangeText?.(news.text, news.digits);
    // Afterwards, so that a notice which still holds stays in its place.
    forgetMistake();
  }

  private readonly settle = (): void => {
    this.drawings -= 1;
    if (this.drawings > 0) return;
    if (now.told === this) now.told = undefined;
    if (this.text.news) return this.answer();
    noteDrawing(this, false);
    const caret = this.text.settle(this.rules);
    if (caret !== undefined) this.field.placeCaret(caret);
    this.goOn();
    this.eraseBefore();
    this.submitLast();
  };

  private goOn(): void {
    const { rest } = this.text;
    this.text.rest = '';
    if (rest) this.rules.goesOnIn?.()?.keys.carryOn(rest);
  }

  private carryOn(rest: string): void {
    if (!this.text.carryOn(rest, this.rules)) return;
    // Its owner may lead on to the next one.
    this.field.focus();
    this.draw();
    this.answer();
  }

  /** Keys that the phone has given to another field. */
  private take(keys: string): void {
    if (keys === '') return;
    if (keys.startsWith(ERASED) && this.text.length(this.rules) === 0) {
      const { former } = this;
      if (!former || former.text.length(former.rules) === 0) return this.take(keys.slice(1));
      former.field.focus();
      return former.take(keys);
    }
    this.text.append(keys.charAt(0), this.rules);
    this.draw();
    this.answer();
    this.take(keys.slice(1));
  }

  readonly hear: TextInputProps['onKeyPress'] = (event) => {
    if (event.nativeEvent.key !== 'Backspace') return;
    this.erasedAt = event.timeStamp;
    if (!this.text.isBare(event.timeStamp)) return;
    // Browsers would press it once more in the field that has the focus by then.
    event.preventDefault();
    if (now.erasing !== this) now.erasing?.eraseBefore();
    now.erasing = this;
    this.erasures += 1;
    if (this.drawings === 0) this.draw();
  };

  private eraseBefore(): void {
    const { erasures } = this;
    this.erasures = 0;
    if (erasures === 0) return;
    now.erasing = undefined;
    this.take(ERASED.repeat(erasures));
  }

  readonly submit: TextInputProps['onSubmitEditing'] = (event) => {
    noteSubmission();
    this.direct((field) => field.end(event), event.timeStamp);
  };

  private end(event: TextInputSubmitEditingEvent): void {
    this.submission = () => this.rules.onSubmitEditing?.(event);
    if (this.drawings === 0) this.submitLast();
  }

  /** With the last keys, which may have come together with the one that ends the text. */
  private submitLast(): void {
    const { submission, late } = this;
    this.submission = undefined;
    submission?.();
    this.late = [];
    late.forEach((act) => this.direct(act, performance.now()));
  }

  /** A key belongs to the field to which the app has led, also before the phone has followed. */
  private findGoal(pressedAt = Infinity): FieldKeys {
    const { field, since } = now.awaited ?? { field: this, since: 0 };
    return pressedAt - since < ARRIVAL ? field : this;
  }

  private direct(act: (field: FieldKeys) => void, pressedAt?: number): void {
    const field = this.findGoal(pressedAt);
    if (field.submission) field.late.push(act);
    else act(field);
  }
}
