import { AMBER, mix } from './parts';
import { star, tiling } from './tiles';

/**
 * The width of the demo bank's pictures for gift cards. Each of them shows one pleasant thing in front of a tiled wall.
 */
const WIDTH = 270;
const HEIGHT = 180;
const PITCH = 49;
/** The centre of the thing that the picture shows. */
const X = 135;
const Y = 98;

export const GIFT_PICTURE = { width: WIDTH, height: HEIGHT } as const;

/** A tiled wall, bright in the middle and dark at the edges, with one amber tile. */
function wall(colour: string): string {
  const shades = [0.3, 0.2, 0.1, 0, -0.14, -0.26, -0.36].map((light) =>
    light > 0 ? mix(colour, '#ffffff', light) : mix(colour, '#000000', -light),
  );
  const rows = Array.from({ length: 9 }, (_, j) =>
    Array.from({ length: 7 }, (__, i) => {
      if (i === 5 && j === 2) return '*';
      const distance = Math.hypot((i + (j % 2) / 2) * PITCH - 14 - X, (j * PITCH) / 2 + 3 - Y);
      const flicker = ((i * 7 + j * 5) % 3) - 1;
      return String(Math.min(6, Math.max(0, Math.round(distance / 26 + flicker * 0.6))));
    }).join(''),
  );
  const colours = { ...Object.fromEntries(shades.map((shade, i) => [i, shade])), '*': AMBER };
  const joints = mix(colour, '#000000', 0.46);
  const tiles = tiling({ rows, colours, from: [-14, 3], pitch: PITCH, joints }).replace(
    'stroke-width="2.5"',
    'stroke-width="1.6"',
  );
  return `<rect width="${WIDTH}" height="${HEIGHT}" fill="${joints}"/>${tiles}<circle cx="${X}" cy="${Y}" r="112" fill="url(#glow)"/>`;
}

const gradient = (id: string, from: string, to: string): string =>
  `<linearGradient id="${id}" x1=".2" y1="0" x2=".7" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

const ball = (id: string, light: string, middle: string, deep: string): string =>
  `<radialGradient id="${id}" cx=".36" cy=".28" r=".85"><stop stop-color="${light}"/><stop offset=".45" stop-color="${middle}"/><stop offset="1" stop-color="${deep}"/></radialGradient>`;

const tileAt = (x: number, y: number, radius: number, fill: string): string =>
  `<path d="${star(x, y, radius)}" fill="${fill}"/>`;

const range = (count: number): readonly number[] => Array.from({ length: count }, (_, index) => index);

/** A pomegranate that is cut open, with its seeds in a star. */
function pomegranate(): string {
  const seed = (angle: number, reach: number, index: number) =>
    `<g transform="translate(${X} ${Y + 3}) rotate(${angle}) translate(0 ${-reach})"><path d="M0 7C4.4 4 6 0 5 -4C4 -7.4 -4 -7.4 -5 -4C-6 0 -4.4 4 0 7Z" fill="${index % 2 ? '#E0325F' : '#C41646'}"/><path d="M-2 -3.6C-3 -2 -3 0 -2.4 1.6" stroke="#fff" stroke-opacity=".6" stroke-width="1.2" fill="none" stroke-linecap="round"/></g>`;
  return `<defs>${ball('fruit', '#FF7C93', '#E23A5F', '#A5163F')}${gradient('crown', '#FF8FA0', '#D62F57')}</defs>
    <path d="M${X - 13} 44L${X - 23} 15L${X - 8} 25L${X} 11L${X + 8} 25L${X + 23} 15L${X + 13} 44Z" fill="url(#crown)" stroke="url(#crown)" stroke-width="3" stroke-linejoin="round"/>
    <circle cx="${X}" cy="${Y + 3}" r="63" fill="url(#fruit)"/>
    <path d="${star(X, Y + 3, 48)}" fill="#FFF1E6" stroke="#FFD5C4" stroke-width="2" stroke-linejoin="round"/>
    ${seed(0, 0, 0)}${range(8)
      .map((i) => seed(i * 45 + 22.5, 16, i))
      .join('')}${range(8)
      .map((i) => seed(i * 45, 31, i + 1))
      .join('')}`;
}

/** Green sprouts in a glazed bowl, tied with a red ribbon. */
function sprouts(): string {
  const blades = range(31).map((i) => {
    const x = X - 42 + i * 2.8;
    const lean = (i - 15) * 1.15 + ((i * 7) % 5) - 2;
    const top = 34 + Math.abs(i - 15) * 0.9 + ((i * 11) % 13);
    return `<path d="M${x - 2.4} 112Q${x + lean * 0.3} 74 ${x + lean} ${top}Q${x + lean * 0.5 + 3} 78 ${x + 2.4} 112Z" fill="${['#7BD66A', '#4FB84A', '#9BE27F'][i % 3]!}"/>`;
  });
  return `<defs>${gradient('bowl', '#35C3D2', '#0C6C7A')}</defs>${blades.join('')}
    <path d="M${X - 56} 108H${X + 56}C${X + 54} 142 ${X + 30} 158 ${X} 158C${X - 30} 158 ${X - 54} 142 ${X - 56} 108Z" fill="url(#bowl)"/>
    ${range(5)
      .map((i) => tileAt(X - 40 + i * 20, 126, 8, '#FFFFFF'))
      .join('')}
    <rect x="${X - 46}" y="92" width="92" height="11" rx="3" fill="#E23A4F"/>
    <path d="M${X} 97C${X - 26} 78 ${X - 34} 96 ${X} 98C${X + 34} 96 ${X + 26} 78 ${X} 97M${X - 2} 98L${X - 12} 120L${X - 3} 116L${X} 100L${X + 4} 117L${X + 13} 119L${X + 2} 98" fill="#F4566A"/>
    <circle cx="${X}" cy="97.500" r="4.500" fill="#C01F38"/>`;
}

function cake(): string {
  const candle = (x: number, colour: string) =>
    `<rect x="${x - 3}" y="44" width="6" height="26" rx="2" fill="${colour}"/><path d="M${x} 22C${x + 8} 32 ${x + 6} 41 ${x} 42C${x - 6} 41 ${x - 8} 32 ${x} 22Z" fill="#FFC94D"/><path d="M${x} 31C${x + 3.5} 36 ${x + 2.5} 40 ${x} 40.500C${x - 2.5} 40 ${x - 3.5} 36 ${x} 31Z" fill="#FFF3C9"/>`;
  const icing = (left: number, width: number, y: number, drops: number) =>
    `<path d="M${left} ${y + 10}V${y + 4}Q${left} ${y - 6} ${left + 10} ${y - 6}H${left + width - 10}Q${left + width} ${y - 6} ${left + width} ${y + 4}V${y + 10}${range(
      drops,
    )
      .map((i) => {
        const step = width / drops;
        const depth = i % 2 ? 7 : 14;
        return `q${-step / 2} ${depth} ${-step} 0`;
      })
      .join('')}Z" fill="#FFF6FA"/>`;
  return `<defs>${gradient('sponge', '#FF9DBB', '#E0578A')}${gradient('base', '#FFB3CA', '#EC6C99')}</defs>
    ${candle(X - 26, '#6FD3E0')}${candle(X, '#FFFFFF')}${candle(X + 26, '#6FD3E0')}
    <rect x="${X - 44}" y="70" width="88" height="40" rx="10" fill="url(#sponge)"/>${icing(X - 44, 88, 74, 6)}
    <rect x="${X - 64}" y="106" width="128" height="46" rx="10" fill="url(#base)"/>${icing(X - 64, 128, 112, 8)}
    ${range(5)
      .map((i) => tileAt(X - 46 + i * 23, 139, 6.5, '#FFFFFF'))
      .join('')}
    <rect x="${X - 76}" y="152" width="152" height="7" rx="3.500" fill="#FFFFFF"/>`;
}

function tulips(): string {
  const tulip = (
    x: number,
    y: number,
    turn: number,
    size: number,
    [light, deep]: readonly [string, string],
  ) =>
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M0 22C-22 22 -26 -2 -21 -24C-13 -20 -9 -15 -7 -10C-6 -20 -3 -27 0 -31C3 -27 6 -20 7 -10C9 -15 13 -20 21 -24C26 -2 22 22 0 22Z" fill="${deep}"/><path d="M0 22C-13 14 -13 -14 0 -31C13 -14 13 14 0 22Z" fill="${light}"/></g>`;
  const stem = (d: string) =>
    `<path d="${d}" fill="none" stroke="#3FA66B" stroke-width="5" stroke-linecap="round"/>`;
  return `${stem(`M${X} 162C${X} 130 ${X} 110 ${X} 78`)}${stem(`M${X} 162C${X - 8} 134 ${X - 26} 120 ${X - 38} 96`)}${stem(`M${X} 162C${X + 8} 134 ${X + 26} 120 ${X + 38} 96`)}
    <path d="M${X - 2} 164C${X - 46} 156 ${X - 60} 128 ${X - 62} 112C${X - 34} 118 ${X - 10} 138 ${X - 2} 164Z" fill="#58C080"/><path d="M${X + 2} 164C${X + 46} 156 ${X + 60} 128 ${X + 62} 112C${X + 34} 118 ${X + 10} 138 ${X + 2} 164Z" fill="#46B072"/>
    ${tulip(X - 42, 78, -20, 1, ['#FFC2D1', '#F5839F'])}${tulip(X + 42, 78, 20, 1, ['#FFC2D1', '#F5839F'])}${tulip(X, 56, 0, 1.18, ['#FF8FA8', '#E84A72'])}`;
}

function heart(): string {
  const shape = 'M0 54C-74 6 -64 -52 -30 -52C-14 -52 -4 -42 0 -32C4 -42 14 -52 30 -52C64 -52 74 6 0 54Z';
  return `<defs>${ball('love', '#FFB199', '#F2604F', '#B3242C')}</defs><g transform="translate(${X} ${Y})"><path d="${shape}" transform="scale(1.14)" fill="url(#love)"/></g>
    <path d="${star(X, Y - 4, 30)}" fill="#FFF1E6"/><g transform="translate(${X} ${Y - 3}) scale(.26)"><path d="${shape}" fill="#E0433F"/></g>
    <path d="M${X - 50} ${Y - 20}C${X - 50} ${Y - 38} ${X - 42} ${Y - 46} ${X - 30} ${Y - 47}" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="5" stroke-linecap="round"/>`;
}

function moon(): string {
  return `<defs>${gradient('moon', '#FFF3CF', '#F2C25B')}</defs>
    <path d="M${X + 28} ${Y + 50}A62 62 0 1 1 ${X + 16} ${Y - 62}A50 50 0 1 0 ${X + 28} ${Y + 50}Z" fill="url(#moon)"/>
    ${tileAt(X + 24, Y - 6, 25, '#FFFFFF')}${tileAt(X + 24, Y - 6, 13, '#8CA6E8')}
    ${tileAt(X - 86, 44, 7, '#FFFFFF')}${tileAt(X + 84, 136, 8, '#FFFFFF')}${tileAt(X - 72, 142, 5, '#FFFFFF')}`;
}

function balloon(): string {
  const gores = ['#F4566A', '#FFF1E6', '#F4566A', '#FFF1E6', '#F4566A'];
  const edge = (share: number) => X + share * 52;
  const stripe = (from: number, to: number, fill: string) =>
    `<path d="M${X} 14C${X + from * 70} 14 ${edge(from * 1.34)} 84 ${X + from * 15} 122H${X + to * 15}C${edge(to * 1.34)} 84 ${X + to * 70} 14 ${X} 14Z" fill="${fill}"/>`;
  return `${gores.map((fill, i) => stripe(-1 + i * 0.4, -0.6 + i * 0.4, fill)).join('')}
    <path d="M${X - 13} 122L${X - 9} 140M${X + 13} 122L${X + 9} 140" stroke="#FFF1E6" stroke-width="2"/>
    <rect x="${X - 13}" y="139" width="26" height="20" rx="5" fill="#C98A4B"/><path d="M${X - 13} 146H${X + 13}M${X - 13} 152H${X + 13}" stroke="#9B6430" stroke-width="1.5"/>
    ${[
      [38, 118, 1],
      [226, 138, 0.8],
    ]
      .map(
        ([x = 0, y = 0, size = 1]) =>
          `<g transform="translate(${x} ${y}) scale(${size})" fill="#FFFFFF" opacity=".9"><circle r="13"/><circle cx="16" cy="4" r="10"/><circle cx="-16" cy="5" r="9"/><rect x="-24" y="3" width="49" height="11" rx="5.500"/></g>`,
      )
      .join('')}`;
}

function present(): string {
  return `<defs>${gradient('box', '#FFFFFF', '#D3EDF1')}${gradient('lid', '#FFFFFF', '#E4F4F6')}${gradient('ribbon', '#F4566A', '#C7213F')}</defs>
    <rect x="${X - 50}" y="84" width="100" height="74" rx="8" fill="url(#box)"/>
    ${[-32, 32].flatMap((x) => [104, 136].map((y) => tileAt(X + x, y, 9, '#7FC4CE'))).join('')}
    <rect x="${X - 58}" y="64" width="116" height="26" rx="7" fill="url(#lid)"/><rect x="${X - 58}" y="86" width="116" height="4" rx="2" fill="#0E3A42" fill-opacity=".12"/>
    <rect x="${X - 9}" y="64" width="18" height="94" fill="url(#ribbon)"/>
    <path d="M${X} 62C${X - 20} 20 ${X - 62} 24 ${X - 50} 46C${X - 42} 60 ${X - 18} 62 ${X} 62ZM${X} 62C${X + 20} 20 ${X + 62} 24 ${X + 50} 46C${X + 42} 60 ${X + 18} 62 ${X} 62Z" fill="url(#ribbon)"/>
    <path d="M${X - 6} 58C${X - 18} 38 ${X - 40} 34 ${X - 40} 44C${X - 40} 54 ${X - 20} 58 ${X - 6} 58ZM${X + 6} 58C${X + 18} 38 ${X + 40} 34 ${X + 40} 44C${X + 40} 54 ${X + 20} 58 ${X + 6} 58Z" fill="#8E1330"/>
    <rect x="${X - 11}" y="50" width="22" height="18" rx="6" fill="#F4566A"/>`;
}

const GLOW =
  '<defs><radialGradient id="glow"><stop stop-color="#FFE9CF" stop-opacity=".5"/><stop offset="1" stop-color="#FFE9CF" stop-opacity="0"/></radialGradient></defs>';

const draw = (colour: string, thing: () => string): string => GLOW + wall(colour) + thing();

/** The inside of an SVG picture, by the name of its file. */
export const giftPictures: Readonly<Record<string, () => string>> = {
  yalda: () => draw('#A8224B', pomegranate),
  nowruz: () => draw('#1E7F5C', sprouts),
  birthday: () => draw('#6B4BA3', cake),
  mother: () => draw('#1B7F8C', tulips),
  love: () => draw('#9C4A5E', heart),
  eid: () => draw('#2C3F86', moon),
  success: () => draw('#2479B5', balloon),
  thanks: () => draw('#12737D', present),
};
