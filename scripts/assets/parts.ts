import type { BankLook } from './banks';
import { draw, type Weight } from './drawings';
import { type Letter } from './lettering';
import { star } from './tiles';

export interface Look {
  readonly dark: boolean;
  readonly ink: string;
  readonly ground: string;
  readonly paper: string;
  readonly tint: string;
  readonly shade: string;
  /**
   * Colours of the tiles, by the digit that stands for them in a drawing: 0 stands out most, and higher digits fade
   * into the background.
   */
  readonly tiles: Readonly<Record<string, string>>;
}

export const AMBER = '#F39710';
export const PRIMARY = '#008B9A';

export const looks: { readonly light: Look; readonly dark: Look } = {
  light: {
    dark: false,
    ink: '#1C1C1E',
    ground: '#F5F5F5',
    paper: '#FDFDFD',
    tint: '#E1F2F5',
    shade: '#186876',
    tiles: {
      0: '#186876',
      1: '#12737D',
      2: PRIMARY,
      3: '#339CA7',
      4: '#7FC4CE',
      5: '#B4DDE4',
      6: '#D0E9EE',
      7: '#E1F2F5',
      8: '#EAF3F5',
      '*': AMBER,
    },
  },
  dark: {
    dark: true,
    ink: '#EEEEEE',
    ground: '#333333',
    paper: '#222222',
    tint: '#26383B',
    shade: '#51CBE0',
    tiles: {
      0: '#0E97A8',
      1: '#0C8796',
      2: '#0B7683',
      3: '#12656F',
      4: '#1B545C',
      5: '#23474D',
      6: '#294044',
      7: '#2D3B3E',
      8: '#30383A',
      '*': AMBER,
    },
  },
};

/** Colours for pictures that lie on light as well as on dark backgrounds. */
export const eitherLook: Look = {
  ...looks.light,
  paper: PRIMARY,
  shade: '#FFFFFF',
  tiles: {
    ...Object.fromEntries(
      [1, 0.9, 0.8, 0.7, 0.5, 0.36, 0.25, 0.17, 0.1].map((opacity, i) => [i, `${PRIMARY} ${opacity}`]),
    ),
    '*': AMBER,
  },
};

export const tile = (x: number, y: number, radius: number, fill: string, turn = 0): string =>
  `<path d="${star(x, y, radius, turn)}" fill="${fill}"/>`;

export const icon = (
  glyph: string,
  x: number,
  y: number,
  size: number,
  fill: string,
  weight: Weight = 'light',
): string => {
  const scale = size / 256;
  return `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${scale})" d="${draw(glyph, weight)}" fill="${fill}"/>`;
};

/** An icon whose outline lies over its own filled form, which is almost transparent. */
export const layeredIcon = (glyph: string, x: number, y: number, size: number, look: Look): string =>
  `<g opacity="${look.dark ? 0.3 : 0.12}">${icon(`${glyph}:fill`, x, y, size, look.shade)}</g>` +
  icon(glyph, x, y, size, look.shade);

export const mix = (colour: string, other: string, share: number): string => {
  const part = (from: string, i: number): number => parseInt(from.slice(1 + 2 * i, 3 + 2 * i), 16);
  return `#${[0, 1, 2]
    .map((i) => Math.round(part(colour, i) * (1 - share) + part(other, i) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
};

const isPale = (colour: string): boolean => {
  const [red, green, blue] = [1, 3, 5].map((i) => parseInt(colour.slice(i, i + 2), 16)) as [
    number,
    number,
    number,
  ];
  return 0.299 * red + 0.587 * green + 0.114 * blue > 165;
};

/** A rounded square in a colour, behind monograms and the icons of services. */
export function plate(
  x: number,
  y: number,
  size: number,
  colour: string,
  look: Look,
  inside: string,
): string {
  const id = `p${colour.slice(1)}${Math.round(x)}`;
  const edge = look.dark
    ? `<rect x="${x + 0.5}" y="${y + 0.5}" width="${size - 1}" height="${size - 1}" rx="${size * 0.3 - 0.5}" fill="none" stroke="white" stroke-opacity=".12"/>`
    : '';
  return `<defs><linearGradient id="${id}" x1="0.3" y1="0" x2="0.7" y2="1"><stop stop-color="${mix(colour, '#ffffff', 0.12)}"/><stop offset="1" stop-color="${mix(colour, '#000000', 0.16)}"/></linearGradient></defs>
    <rect x="${x}" y="${y}" width="${size}" height="${size}" rx="${size * 0.3}" fill="url(#${id})"/>${edge}${inside}`;
}

export const onPlate = (colour: string): string => (isPale(colour) ? '#1C1C1E' : '#FFFFFF');

/** Centres letters in a box by their visible shape, not by their base line. */
function centred(letter: Letter, text: string, x: number, y: number, fit: number, fill: string): string {
  const probe = letter(text, 100);
  const { left, top, right, bottom } = probe.box;
  const scale = Math.min((fit * 1.2) / (right - left), fit / (bottom - top), fit / 74);
  const move = `translate(${x - (scale * (left + right)) / 2} ${y - (scale * (top + bottom)) / 2}) scale(${scale})`;
  return `<path transform="${move}" d="${probe.outline}" fill="${fill}"/>`;
}

export const monogram = (
  letter: Letter,
  look: Look,
  text: string,
  colour: string,
  x: number,
  y: number,
  size: number,
): string =>
  plate(
    x,
    y,
    size,
    colour,
    look,
    centred(letter, text, x + size / 2, y + size / 2, size * 0.56, onPlate(colour)),
  );

/** The bank's own emblem, or its letters in the bank's colour. */
export const bankSign = (
  letter: Letter,
  look: Look,
  { emblem, monogram: persian, latin }: BankLook,
  colour: string,
  x: number,
  y: number,
  size: number,
  isLatin = false,
): string =>
  emblem
    ? `<image x="${x}" y="${y}" width="${size}" height="${size}" href="${emblem}"/>`
    : monogram(letter, look, isLatin ? latin[1] : persian, colour, x, y, size);

/** Draws a name that ends at `right`, scaled down if there isn't enough room. */
export function nameBefore(
  letter: Letter,
  text: string,
  right: number,
  y: number,
  size: number,
  room: number,
  fill: string,
): string {
  const full = letter(text, size);
  const scale = Math.min(1, room / full.width);
  return `<path transform="translate(${right - full.width * scale} ${y}) scale(${scale})" d="${full.outline}" fill="${fill}"/>`;
}

/** The bank's letter alone, in white, for systems that put it on a background in their own shape. */
export const appLetter = (letter: Letter, text: string, size: number): string =>
  centred(letter, text, 512, 512, size, '#FFFFFF');

export const appIcon = (letter: Letter, text: string): string =>
  `<defs><linearGradient id="a" x1=".3" y1="0" x2=".7" y2="1"><stop stop-color="#0099B3"/><stop offset="1" stop-color="#186876"/></linearGradient></defs><rect width="1024" height="1024" fill="url(#a)"/>${appLetter(letter, text, 560)}`;
