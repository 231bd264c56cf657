/**
 * How a property changes during an animation: pairs of a moment, from 0 to 1, and the value at that moment. In order of
 * time.
 */
export type Track = readonly (readonly [moment: number, value: number])[];

interface LayerBase {
  readonly color: string;
  /** The layer's centre, measured from the start edge and the top edge. */
  readonly x: number;
  readonly y: number;
  readonly opacity?: Track;
  readonly scale?: Track;
  /** In degrees. */
  readonly rotate?: Track;
  /** Horizontal movement; positive values move towards the end edge. */
  readonly moveX?: Track;
  readonly moveY?: Track;
}

interface StarLayer extends LayerBase {
  readonly star: number;
}
interface BarLayer extends LayerBase {
  readonly bar: { readonly width: number; readonly height: number };
}
interface GlyphLayer extends LayerBase {
  readonly glyph: string;
  readonly size: number;
}

export type Layer = StarLayer | BarLayer | GlyphLayer;

/** A vector animation of stars, bars and icons. */
export interface Scene {
  readonly width: number;
  readonly height: number;
  /** Length of the animation, in milliseconds. */
  readonly duration: number;
  readonly layers: readonly Layer[];
}
