import sharp from 'sharp';
import type { Letter } from './lettering';

/**
 * The font size in the glyph files that map styles name. Each pixel in such a file holds its distance from the letter's
 * outline, so that one drawing serves all sizes.
 */
const SIZE = 24;
const BORDER = 3;
/** Distances from a letter's outline are measured up to this many pixels; larger ones count the same. */
const RADIUS = 8;
const EDGE = 0.25;
/** Each pixel is divided into this many parts across, so that distances are exact. */
const FINENESS = 8;
/** The format measures the top of a letter from a line this far above the base line. */
const ASCENT = 25;

export interface MapGlyph {
  readonly id: number;
  readonly width: number;
  readonly height: number;
  readonly left: number;
  readonly top: number;
  readonly advance: number;
  readonly distances: Buffer;
}

export async function drawGlyph(letter: Letter, text: string): Promise<MapGlyph> {
  const { outline, width: advance, box } = letter(text, SIZE);
  const [left, top] = [Math.floor(box.left), Math.floor(box.top)];
  const width = Math.ceil(box.right) - left;
  const height = Math.ceil(box.bottom) - top;
  const columns = width + 2 * BORDER;
  const rows = height + 2 * BORDER;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${columns * FINENESS}" height="${rows * FINENESS}" viewBox="${left - BORDER} ${top - BORDER} ${columns} ${rows}"><path d="${outline}"/></svg>`;
  const { data, info } = await sharp(Buffer.from(svg)).extractChannel('alpha').raw().toBuffer({
    resolveWithObject: true,
  });
  const isInside = (x: number, y: number): boolean => (data[y * info.width + x] ?? 0) > 127;

  /** The distance to the nearest point on the other side of the outline; negative inside a letter. */
  function distanceFrom(column: number, row: number): number {
    const [x, y] = [column, row].map((pixel) => Math.floor((pixel + 0.5) * FINENESS)) as [number, number];
    const isHere = isInside(x, y);
    const reach = RADIUS * FINENESS;
    let nearest = reach;
    for (let otherY = Math.max(0, y - reach); otherY < Math.min(info.height, y + reach); otherY++) {
      for (let otherX = Math.max(0, x - reach); otherX < Math.min(info.width, x + reach); otherX++) {
        if (isInside(otherX, otherY) !== isHere) {
          nearest = Math.min(nearest, Math.hypot(otherX - x, otherY - y));
        }
      }
    }
    return (isHere ? -nearest : nearest) / FINENESS;
  }

  const distances = Buffer.alloc(columns * rows);
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const level = 1 - EDGE - distanceFrom(column, row) / RADIUS;
      distances[row * columns + column] = Math.round(255 * Math.min(1, Math.max(0, level)));
    }
  }
  const id = text.charCodeAt(0);
  return { id, width, height, left, top: -top - ASCENT, advance: Math.round(advance), distances };
}

function writeNumber(value: number): number[] {
  return value < 128 ? [value] : [(value % 128) + 128, ...writeNumber(Math.floor(value / 128))];
}

const number = (field: number, value: number): Buffer => Buffer.from([field * 8, ...writeNumber(value)]);
/** Writes a number that may be negative. The lowest bit holds the sign. */
const signed = (field: number, value: number): Buffer =>
  number(field, value < 0 ? -2 * value - 1 : 2 * value);
const bytes = (field: number, content: Buffer): Buffer =>
  Buffer.concat([Buffer.from([field * 8 + 2, ...writeNumber(content.length)]), content]);

const writeGlyph = ({ id, distances, width, height, left, top, advance }: MapGlyph): Buffer =>
  Buffer.concat([
    number(1, id),
    bytes(2, distances),
    number(3, width),
    number(4, height),
    signed(5, left),
    signed(6, top),
    number(7, advance),
  ]);

/** Writes the file with all letters that a font has in a range of 256 characters. */
export const writeGlyphs = (range: string, glyphs: readonly MapGlyph[]): Buffer =>
  bytes(
    1,
    Buffer.concat([
      bytes(1, Buffer.from('Vazir')),
      bytes(2, Buffer.from(range)),
      ...glyphs.map((glyph) => bytes(3, writeGlyph(glyph))),
    ]),
  );
