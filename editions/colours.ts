import type { CustomerPalette, CustomerPalettes } from '../src/theme/CustomerColors';

/** The colours that an edition sets for its bank. All others are shades of `primary`. */
export interface BankColours {
  readonly primary: string;
  readonly light?: Partial<CustomerPalette>;
  readonly dark?: Partial<CustomerPalette>;
}

/** The turquoise in which all pages and pictures are designed. */
const DRAWN_IN = '#008B9A';

const light: CustomerPalette = {
  primary: DRAWN_IN,
  primaryShade: '#186876',
  primaryTint: '#E1F2F5',
  loginButton: '#009CAD',
  modalCustomHeader: { background: '#12737D', inputBackground: '#339ca7' },
  menuIconColor: '#009CAD',
  bottomTabsActiveColor: DRAWN_IN,
  switchAndRadioButtonColor: DRAWN_IN,
  depositAndCardsBackgroundColor: '#12737D',
  loginFlatButtonTextColor: '#214B6A',
  otpAddButtonColor: DRAWN_IN,
  profileAvatar: '#339ca7',
  homeTemplateV3: {
    depositBg: ['#186876', '#0099B3', '#186876'],
    majorMenu: ['#00ac8e', '#b878d1', '#3198f9', '#f39710'],
    simpleMenu: '#12737D',
  },
};

const dark: CustomerPalette = { ...light, primaryShade: '#51CBE0', primaryTint: '#26383B' };

type Triple = readonly [number, number, number];

const toLight = (colour: string): Triple =>
  [1, 3, 5]
    .map((at) => parseInt(colour.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4)) as unknown as Triple;

const toCode = (light: Triple): string =>
  `#${light
    .map((part) => Math.min(Math.max(part, 0), 1))
    .map((part) => (part <= 0.0031308 ? part * 12.92 : 1.055 * part ** (1 / 2.4) - 0.055))
    .map((part) =>
      Math.round(part * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')
    .toUpperCase()}`;

const times = (rows: readonly Triple[], [x, y, z]: Triple): Triple =>
  rows.map(([a, b, c]) => a * x + b * y + c * z) as unknown as Triple;

/** Converts a colour to Oklab: how bright it looks, and how far it is from grey in two directions. */
const toLook = (colour: string): Triple =>
  times(
    [
      [0.2104542553, 0.793617785, -0.0040720468],
      [1.9779984951, -2.428592205, 0.4505937099],
      [0.0259040371, 0.7827717662, -0.808675766],
    ],
    times(
      [
        [0.4122214708, 0.5363325363, 0.0514459929],
        [0.2119034982, 0.6806995451, 0.1073969566],
        [0.0883024619, 0.2817188376, 0.6299787005],
      ],
      toLight(colour),
    ).map(Math.cbrt) as unknown as Triple,
  );

const fromLook = (look: Triple): string =>
  toCode(
    times(
      [
        [4.0767416621, -3.3077115913, 0.2309699292],
        [-1.2684380046, 2.6097574011, -0.3413193965],
        [-0.0041960863, -0.7034186147, 1.707614701],
      ],
      times(
        [
          [1, 0.3963377774, 0.2158037573],
          [1, -0.1055613458, -0.0638541728],
          [1, -0.0894841775, -1.291485548],
        ],
        look,
      ).map((part) => part ** 3) as unknown as Triple,
    ),
  );

/** Shades at least this bright stay equally pale in every bank's colour. */
const PALE = 0.75;

const TURQUOISE = toLook(DRAWN_IN);

/**
 * Turns a shade of the turquoise `DRAWN_IN` into the same shade of the bank's colour. `bright` is how bright the bank's
 * colour itself should look. If that is darker than the turquoise, strong shades get darker too; pale tints stay as
 * bright as the greys beside them.
 */
function inColourOf(primary: string, bright: number, colour: string): string {
  if (primary.toUpperCase() === DRAWN_IN) return colour;
  const [drawnBright, x, y] = TURQUOISE;
  const [, ownX, ownY] = toLook(primary);
  const [before, a, b] = toLook(colour);
  const strength = Math.hypot(a, b) / Math.hypot(x, y);
  const isItsShade = strength > 0.04 && (a * x + b * y) / Math.hypot(a, b) / Math.hypot(x, y) > 0.95;
  if (!isItsShade) return colour;
  let after = before;
  if (before <= drawnBright) after = (before * bright) / drawnBright;
  else if (before < PALE) after = PALE - ((PALE - before) * (PALE - bright)) / (PALE - drawnBright);
  // How the turquoise `DRAWN_IN` must be turned and stretched to become the bank's colour.
  const turn = [(ownX * x + ownY * y) / (x * x + y * y), (ownY * x - ownX * y) / (x * x + y * y)] as const;
  return fromLook([
    before + (after - before) * Math.min(strength, 1),
    a * turn[0] - b * turn[1],
    a * turn[1] + b * turn[0],
  ]);
}

/** The bank's colour is never brighter than the turquoise `DRAWN_IN`, or white text on it would be hard to read. */
const brightnessOf = (primary: string): number => Math.min(toLook(primary)[0], TURQUOISE[0]);

const recolourAs = (text: string, primary: string, bright: number): string =>
  text.replace(/#[\dA-F]{6}\b/gi, (colour) => inColourOf(primary, bright, colour));

/** A drawing, or any other text with colours in it, in the colour of another bank. */
export const recolour = (text: string, primary: string): string =>
  recolourAs(text, primary, brightnessOf(primary));

export function mixPalettes({ primary, ...own }: BankColours): CustomerPalettes {
  const mix = (palette: CustomerPalette, bright: number) =>
    JSON.parse(recolourAs(JSON.stringify(palette), primary, bright)) as CustomerPalette;
  return {
    light: { ...mix(light, brightnessOf(primary)), ...own.light },
    // A dark colour would be hard to see on dark pages, so all banks' colours are as bright as the turquoise `DRAWN_IN`
    // there.
    dark: { ...mix(dark, TURQUOISE[0]), ...own.dark },
  };
}
