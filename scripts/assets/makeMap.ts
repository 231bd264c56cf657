import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { CITIES } from '../../demo-bank/branches';
import { drawGlyph, type MapGlyph, writeGlyphs } from './mapGlyphs';
import { loadLettering, type Letter, type Lettering } from './lettering';

/**
 * The folder of the demo bank's map. This script draws the texts for it: names of cities, and digits for numbers of
 * branches.
 */
const FOLDER = join(__dirname, '..', '..', 'demo-bank', 'map');
const WIDTH = 600;
const MARGIN = 3;
const LARGE_CITIES = 6;
const PIXELS = [1, 2] as const;

/** Colours of the letters, of the halo that sets them off from the land, and of the grid. */
const INKS = {
  light: { halo: '#fff', name: '#35454A', foreignName: '#6B7B80', net: '#E6E9E4' },
  dark: { halo: '#262B2D', name: '#DCE6E8', foreignName: '#97A8AD', net: '#33393B' },
} as const;
type Ink = (typeof INKS)[keyof typeof INKS];

interface Label {
  readonly name: string;
  readonly svg: string;
  readonly width: number;
  readonly height: number;
}

const at = ({ outline, box }: Lettering, x: number, y: number): string =>
  `<path d="${outline}" transform="translate(${(x - box.left).toFixed(2)} ${y})"/>`;

/** Draws the name of a city in Persian and, smaller, in English. */
function drawLabel(
  letter: Letter,
  { fa, en }: { readonly fa: string; readonly en: string },
  size: number,
  ink: Ink,
): Label {
  const names = [letter(fa, size), letter(en, size * 0.7, false)] as const;
  const widths = names.map(({ box }) => box.right - box.left);
  const width = Math.ceil(Math.max(...widths)) + 2 * MARGIN;
  const height = Math.ceil(size * 2.4) + 2 * MARGIN;
  const lines = names.map((name, line) =>
    at(name, (width - (widths[line] ?? 0)) / 2, MARGIN + size * (line ? 2 : 1)),
  );
  const halo = `<g fill="${ink.halo}" stroke="${ink.halo}" stroke-width="3" stroke-linejoin="round" opacity="0.85">${lines.join('')}</g>`;
  const svg = `${halo}<g fill="${ink.name}">${lines[0]}</g><g fill="${ink.foreignName}">${lines[1]}</g>`;
  return { name: en, svg, width, height };
}

/** A grid for high zoom levels. There are no streets on this map, so without a grid nobody would see that it moves. */
const drawNet = ({ net }: Ink): Label => ({
  name: 'net',
  svg: `<path d="M0 1H64M1 0V64" stroke="${net}" stroke-width="2"/>`,
  width: 64,
  height: 64,
});

/** Places the labels in rows, one after the other. */
function place(labels: readonly Label[]) {
  let [x, y, rowHeight] = [0, 0, 0];
  return labels.map((label) => {
    if (x + label.width > WIDTH) [x, y, rowHeight] = [0, y + rowHeight, 0];
    const spot = { ...label, x, y };
    x += label.width;
    rowHeight = Math.max(rowHeight, label.height);
    return spot;
  });
}

async function makeSprite(letter: Letter, display: keyof typeof INKS): Promise<void> {
  const ink = INKS[display];
  const names = CITIES.map(({ name }, rank) => drawLabel(letter, name, rank < LARGE_CITIES ? 15 : 12, ink));
  const labels = place([...names, drawNet(ink)]);
  const height = Math.max(...labels.map((label) => label.y + label.height));
  const inside = labels.map(({ x, y, svg }) => `<g transform="translate(${x} ${y})">${svg}</g>`).join('');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}">${inside}</svg>`;
  for (const pixelRatio of PIXELS) {
    const file = join(FOLDER, `sprite-${display}${pixelRatio === 1 ? '' : `@${pixelRatio}x`}`);
    const picture = sharp(Buffer.from(svg), { density: 72 * pixelRatio });
    writeFileSync(`${file}.png`, await picture.png({ compressionLevel: 9 }).toBuffer());
    const index = labels.map((label) => [
      label.name,
      {
        x: label.x * pixelRatio,
        y: label.y * pixelRatio,
        width: label.width * pixelRatio,
        height: label.height * pixelRatio,
        pixelRatio,
      },
    ]);
    writeFileSync(`${file}.json`, JSON.stringify(Object.fromEntries(index)));
  }
}

async function makeDigits(letter: Letter): Promise<void> {
  for (const digits of ['0123456789', '۰۱۲۳۴۵۶۷۸۹']) {
    const glyphs: MapGlyph[] = [];
    for (const digit of digits) glyphs.push(await drawGlyph(letter, digit));
    const start = Math.floor(digits.charCodeAt(0) / 256) * 256;
    const range = `${start}-${start + 255}`;
    writeFileSync(join(FOLDER, `${range}.pbf`), writeGlyphs(range, glyphs));
  }
}

async function main(): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  const letter = await loadLettering();
  await makeSprite(letter, 'light');
  await makeSprite(letter, 'dark');
  await makeDigits(letter);
}

void main();
