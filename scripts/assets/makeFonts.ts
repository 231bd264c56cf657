import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { draw, type Weight } from './drawings';
import { generalGlyphs, menuGlyphs } from './glyphs';
import { writeSource } from './writeSource';

const ROOT = join(__dirname, '..', '..');
const PHONES = join(ROOT, 'src', 'theme', 'fonts');
const PAGE = join(ROOT, 'public', 'fonts');
const VAZIR = join(ROOT, 'node_modules', 'vazir-font');

const EM = 1024;
const DESCENT = 128;

const range = (from: number, to: number): string =>
  Array.from({ length: to - from + 1 }, (_, i) => String.fromCodePoint(from + i)).join('');

/** Characters that people, banks and Persian texts use. Rarer ones are shown in a font of the device. */
const WRITTEN = [
  range(0x20, 0x7e),
  '\u00a0«»©°±·×÷',
  '،؍؛؟٪٫٬ءآأؤإئابةتثجحخدذرزسشصضطظعغـفقكلمنهوىيپچژکگۀیە',
  range(0x64b, 0x655),
  '\u0670',
  range(0x660, 0x669),
  range(0x6f0, 0x6f9),
  '\u200c\u200d\u200e\u200f–—‘’“”•…‹›−≤≥﷼',
].join('');

/** An icon font whose glyphs fill the em, so that a character of 25 points is an icon of 25 points. */
function iconFont(family: string, glyphs: Readonly<Record<string, string>>, strokes: Weight): Buffer {
  const outlines = Object.entries(glyphs).map(([code, glyph]) => {
    const outline = svgpath(draw(glyph, strokes))
      .unarc()
      .scale(EM / 256, -EM / 256)
      .translate(0, EM - DESCENT)
      .abs()
      .round(0);
    return `<glyph glyph-name="u${code}" unicode="&#x${code};" horiz-adv-x="${EM}" d="${outline.toString()}"/>`;
  });
  const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${family}" horiz-adv-x="${EM}">
    <font-face font-family="${family}" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="-${DESCENT}"/>
    <missing-glyph horiz-adv-x="0"/>${outlines.join('')}</font></defs></svg>`;
  return Buffer.from(
    svg2ttf(font, {
      ts: 0,
      version: 'Version 1.0',
      copyright: 'Copyright (c) 2023 Phosphor Icons, MIT License',
    }).buffer,
  );
}

const written = (code: string): string => String.fromCodePoint(parseInt(code, 16));

async function main(): Promise<void> {
  for (const folder of [PHONES, PAGE]) {
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder, { recursive: true });
  }

  const page: Record<string, string> = {};
  /** A changed font gets a new file name, since browsers keep the old file for good. */
  const addToPage = async (name: string, face: Buffer, text: string): Promise<void> => {
    const small = await subsetFont(face, text, {
      targetFormat: 'woff2',
      preserveNameIds: [0, 1, 2, 4, 6, 13],
    });
    const print = createHash('sha256').update(small).digest('hex').slice(0, 8);
    page[name] = `/fonts/${name}.${print}.woff2`;
    writeFileSync(join(ROOT, 'public', page[name]), small);
    console.log(name.padEnd(24), `${small.length} bytes in the browser`);
  };

  for (const [family, glyphs, strokes] of [
    ['Mivo-Icons', generalGlyphs, 'regular'],
    ['Mivo-Icons-Light', generalGlyphs, 'light'],
    ['Mivo-Menu-Icons', menuGlyphs, 'regular'],
    ['Mivo-Menu-Icons-Light', menuGlyphs, 'light'],
  ] as const) {
    const face = iconFont(family, glyphs, strokes);
    writeFileSync(join(PHONES, `${family}.ttf`), face);
    await addToPage(family, face, Object.keys(glyphs).map(written).join(''));
  }
  const vazir = (name: string): Buffer => readFileSync(join(VAZIR, 'dist', `${name}.ttf`));
  await addToPage('Vazir-Regular', vazir('Vazir-Regular'), WRITTEN);
  await addToPage('Vazir-Bold', vazir('Vazir-Bold'), WRITTEN);
  // The page uses these two fonts only for their digits.
  await addToPage('Vazir-Regular-FD', vazir('Farsi-Digits/Vazir-Regular-FD'), range(0x30, 0x39));
  await addToPage('Vazir-Bold-FD', vazir('Farsi-Digits/Vazir-Bold-FD'), range(0x30, 0x39));

  const licences = [join(VAZIR, 'OFL.txt'), join(ROOT, 'node_modules', '@phosphor-icons', 'core', 'LICENSE')];
  writeFileSync(join(PAGE, 'LICENSES.txt'), licences.map((file) => readFileSync(file, 'utf8')).join('\n\n'));
  const list = Object.entries(page).map(([name, path]) => `  '${name}': '${path}',`);
  await writeSource(
    join(ROOT, 'src', 'theme', 'pageFonts.ts'),
    `/** Made by scripts/assets/makeFonts.ts. The font files that browsers load, by the name of the font. */\nexport const pageFonts = {\n${list.join('\n')}\n} as const;\n`,
  );
}

void main();
