/** Values over the run of a scene: [moment from 0 to 1, value], in order of time. */
export type Track = readonly (readonly [moment: number, value: number])[];

interface LayerBase {
  readonly color: string;
  /** Centre of the layer, from the start and the top edge of the scene. */
  readonly x: number;
  readonly y: number;
  readonly opacity?: Track;
  readonly scale?: Track;
  /** In degrees. */
  readonly rotate?: Track;
  /** Positive towards the end edge. */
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

/** A vector animation: tiles, bars and glyphs that move along tracks. */
export interface Scene {
  readonly width: number;
  readonly height: number;
  /** One run, in milliseconds. */
  readonly duration: number;
  readonly layers: readonly Layer[];
}
