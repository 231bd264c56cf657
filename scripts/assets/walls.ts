import { AMBER, layeredIcon, tile, type Look } from './parts';
import { tiling } from './tiles';

/** White tiles for walls in the brand's colour, from almost invisible to just visible. */
const VEIL = Object.fromEntries(
  [0.01, 0.018, 0.028, 0.04, 0.055, 0.07, 0.085, 0.11].map((opacity, i) => [i, `white ${opacity}`]),
);

const WALL = ['..888..', '.8778.', '.76567.', '764467', '8653268', '764357', '.7*357.', '.8678.', '..888..'];

/** A wall of tiles around a plate, on which an icon shows the picture's subject. */
export const scene =
  (width: number, height: number, glyph: string) =>
  (look: Look): string => {
    const scale = Math.min(width / 390, height / 200);
    return `<defs><mask id="m" maskUnits="userSpaceOnUse" x="-230" y="-165" width="460" height="330"><rect x="-230" y="-165" width="460" height="330" fill="white"/>${tile(0, 0, 65, 'black')}</mask></defs>
      <g transform="translate(${width / 2} ${height / 2}) scale(${+scale.toFixed(3)})"><g mask="url(#m)">${tiling({ rows: WALL, colours: look.tiles, from: [-195, -130] })}</g>
      ${tile(0, 0, 61, look.paper)}${layeredIcon(glyph, 0, 0, 62, look)}</g>`;
  };

const LOGIN_WALL = [
  '...7788',
  '8888677',
  '.886767',
  '8766445',
  '8874354',
  '8734226',
  '87*4124',
  '8442102',
  '6631003',
  '7550013',
  '7541303',
  '7633123',
  '8765245',
  '.744446',
  '.865557',
  '8886777',
  '..87668',
  '....8877',
];

/** Tiles of the login page's header: pale behind the date and the buttons, and strong below them. */
const DOOR_WALL = ['.6777677', '67777677', '.7777777', '77676777', '.543*456', '65434567'];

/**
 * Tiles behind the login page V2, as if a lamp stood low on the side where lines of text start. Tiles far from it are
 * hardly visible.
 */
const EVENING_WALL = [
  '.77',
  '7777',
  '67777',
  '56767',
  '4465777',
  '44566',
  '5434677',
  '2243677',
  '3122557',
  '0014467',
  '10*2457',
  '0034577',
  '1224477',
  '233457',
  '4443767',
  '444677',
  '564777',
  '66677',
  '7777',
];

const NIGHT = {
  ground: '#172327',
  tiles: {
    0: '#1FA3B2',
    1: '#008B9A',
    2: '#12737D',
    3: '#186876',
    4: '#19535D',
    5: '#1A434B',
    6: '#1A363C',
    7: '#1A2C31',
    '*': AMBER,
  },
} as const;

const HUB_WALL = [
  '2245556',
  '1235464',
  '0234556',
  '2343464',
  '0133545',
  '1123453',
  '0112244',
  '2221233',
  '0102133',
  '0122111',
  '0000000',
  '....1010',
  '.000011',
  '....0100',
];

const CARD_WALL = ['21000', '1000', '31200', '3421', '55211', '7420', '75510', '66220'];

/** Fades a pattern out at its top and bottom, where names and fields stand. */
const faded = (width: number, height: number, stops: readonly number[], inside: string): string =>
  `<defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1">${stops
    .map((at, i) => `<stop offset="${at}" stop-color="${i === 0 || i === 3 ? 'black' : 'white'}"/>`)
    .join(
      '',
    )}</linearGradient><mask id="k"><rect width="${width}" height="${height}" fill="url(#f)"/></mask></defs>
   <g mask="url(#k)">${inside}</g>`;

export const loginWall = (height: number) => (look: Look) =>
  faded(
    390,
    height,
    [0.18, 0.3, 0.575, 0.68].map((at) => (at * 600) / height),
    tiling({ rows: LOGIN_WALL, colours: look.tiles, from: [0, 10], joints: look.ground }),
  );

const shade = (id: string, from: number, to: number, stops: string): string =>
  `<defs><linearGradient id="${id}" x1="0" y1="${from}" x2="0" y2="${to}" gradientUnits="userSpaceOnUse">${stops}</linearGradient></defs>`;

export const doorWall = ({ tiles, ground }: Look): string =>
  tiling({ rows: DOOR_WALL, colours: tiles, from: [-30, 0], pitch: 60, joints: ground }) +
  shade(
    'g',
    0,
    90,
    `<stop offset=".5" stop-color="${ground}" stop-opacity=".55"/><stop offset="1" stop-color="${ground}" stop-opacity="0"/>`,
  ) +
  `<rect width="390" height="90" fill="url(#g)"/>`;

/** A wall that fills the screen: quiet at the top, behind the title, and dark at the bottom, behind the buttons. */
export function eveningWall(look: Look): string {
  const { ground, tiles } = look.dark ? NIGHT : look;
  const wall = tiling({ rows: EVENING_WALL, colours: tiles, from: [0, 192], joints: ground });
  const night = look.dark
    ? shade('n', 660, 810, '<stop stop-opacity="0"/><stop offset="1"/>')
    : shade(
        'n',
        520,
        844,
        '<stop stop-color="#186876" stop-opacity="0"/><stop offset=".38" stop-color="#12535E"/><stop offset=".75" stop-color="#0A2A30"/><stop offset="1"/>',
      );
  return (
    `<rect width="390" height="844" fill="${ground}"/>` +
    faded(390, 844, [0.38, 0.5, 0.64, look.dark ? 0.81 : 1], wall) +
    `${night}<rect width="390" height="844" fill="url(#n)"/>`
  );
}

const paleWall = (rows: readonly string[], y: number) => (look: Look) =>
  tiling({ rows, colours: look.tiles, from: [0, y], joints: look.paper });

export const hubWall = (): string => tiling({ rows: HUB_WALL, colours: VEIL, from: [0, 10] });

export const cardWall = (): string => tiling({ rows: CARD_WALL, colours: VEIL, pitch: 72 });

export const profileWall = (look: Look): string =>
  `<rect width="390" height="130" fill="${look.paper}"/>` +
  paleWall(
    ['7777777', '7777777', '7777777', '7577577', '7*34577', '6437367', '7737447', '7777777'],
    -46,
  )(look);

const STAR_IN_THE_MIDDLE = [
  '7777777',
  '7777777',
  '7776777',
  '777677',
  '776*577',
  '775577',
  '7776777',
  '777777',
];
/** Tiles without a star, which would show through the buttons. They also leave room for the texts at the start. */
export const BEHIND_BUTTONS = [
  '7777777',
  '7777777',
  '7777767',
  '777776',
  '7777655',
  '777755',
  '7777767',
  '777777',
];

export const headerWall =
  (height: number, rows = STAR_IN_THE_MIDDLE) =>
  (look: Look) =>
    `<rect width="390" height="${height}" fill="${look.tiles[7]}"/>` +
    paleWall(rows, -46)(look) +
    `<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop offset=".7" stop-color="${look.ground}" stop-opacity="0"/><stop offset="1" stop-color="${look.ground}"/></linearGradient></defs><rect width="390" height="${height}" fill="url(#g)"/>`;

export const brandWall = (width: number, height: number) => (): string =>
  `<rect width="${width}" height="${height}" fill="#12737D"/>${hubWall()}`;

/** A hardly visible pattern for screens full of text. */
export const quietWall =
  (height: number) =>
  (look: Look): string =>
    `<rect width="390" height="${height}" fill="${look.ground}"/>` +
    tiling({
      rows: ['8888888', '8888888', '8888888', '888888', '.888888', '.88888', '..88888', '...888', '....888'],
      colours: look.tiles,
      from: [0, 10],
    });
