import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { loadLettering, type Letter } from './lettering';
import { GIFT_PICTURE, giftPictures } from './giftPictures';
import { appIcon, appLetter, looks, monogram, PRIMARY, type Look } from './parts';
import { pictures, type Picture } from './pictures';
import { SIGNATURE, signatures } from './signatures';
import { writeSource } from './writeSource';

const ROOT = join(__dirname, '..', '..');
const PHONES = join(ROOT, 'src', 'Images');
const PAGE = join(ROOT, 'public', 'pictures');
const DENSITIES = [1, 2, 3];

const write = (file: string, content: string | Buffer): void => {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
};

/** Phones get pixels at three densities, the browser the drawing itself. */
async function make(picture: Picture, display: 'light' | 'dark', svg: string): Promise<void> {
  if (!picture.isInCode) write(join(PAGE, display, `${picture.path}.svg`), svg);
  for (const density of DENSITIES) {
    const pixels = sharp(Buffer.from(svg), { density: 72 * density }).resize(
      Math.round(picture.width * density),
      Math.round(picture.height * density),
      { fit: 'fill' },
    );
    const ending = picture.type ?? 'png';
    const file = `${picture.path}${density === 1 ? '' : `@${density}x`}.${ending}`;
    write(
      join(PHONES, display, file),
      ending === 'jpg'
        ? await pixels.jpeg({ quality: 82, mozjpeg: true }).toBuffer()
        : await pixels
            .png({
              palette: true,
              quality: 85,
              effort: 8,
              dither: picture.width > 150 ? 0.7 : 0.3,
              compressionLevel: 9,
            })
            .toBuffer(),
    );
  }
}

function drawSvg(picture: Picture, look: Look, letter: Letter): string {
  const { width, height } = picture;
  const inside = picture.draw(look, letter).replace(/\s*\n\s*/g, '');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${inside}</svg>`;
}

async function main(): Promise<void> {
  const letter = await loadLettering();
  const drawn = (['light', 'dark'] as const).flatMap((display) =>
    pictures
      .filter(({ only }) => !only || only === display)
      .map((picture) => ({ picture, display, svg: drawSvg(picture, looks[display], letter) })),
  );
  rmSync(PHONES, { recursive: true, force: true });
  rmSync(PAGE, { recursive: true, force: true });
  for (const { picture, display, svg } of drawn) await make(picture, display, svg);

  const files = drawn.map(
    ({ picture: { path, type = 'png' }, display }) =>
      `case '${display}/${path}': return require('../Images/${display}/${path}.${type}');`,
  );
  const print = createHash('sha256').update(drawn.map(({ svg }) => svg).join(''));
  const note = '/** Made by scripts/assets/makePictures.ts. */';
  await writeSource(
    join(ROOT, 'src', 'theme', 'pictureFiles.ts'),
    `import { type ImageSourcePropType } from 'react-native';

${note}
export function loadPicture(path: string): ImageSourcePropType | undefined {
  switch (path) {
${files.join('\n')}
    default:
      return undefined;
  }
}
`,
  );
  const sizes = pictures
    .filter(
      ({ path, width, height }) => !path.startsWith('bankLogos/with') && !(width === 100 && height === 100),
    )
    .map(({ path, width, height }) => `  '${path}': [${width}, ${height}],`);
  const inCode = drawn
    .filter(({ picture }) => picture.isInCode)
    .map(({ picture: { path }, display }) => {
      const pixels = readFileSync(join(PHONES, display, `${path}@3x.png`), 'base64');
      return `  '${path}': 'data:image/png;base64,${pixels}',`;
    });
  await writeSource(
    join(ROOT, 'src', 'theme', 'pagePictures.ts'),
    `${note}
export const picturesVersion = '${print.digest('hex').slice(0, 8)}';

/** Width and height of all but the bank logos and the many of 100 by 100 points. */
export const pictureSizes: Readonly<Record<string, readonly [number, number]>> = {
${sizes.join('\n')}
};

/** Small ones that come with the code. */
export const picturesInCode: Readonly<Record<string, string>> = {
${inCode.join('\n')}
};
`,
  );
  await makeAppIcons(letter);
  await makeGiftPictures();
  await makeSignatures();
}

/** What the demo bank offers to put on gift cards. */
async function makeGiftPictures(): Promise<void> {
  const { width, height } = GIFT_PICTURE;
  for (const [name, draw] of Object.entries(giftPictures)) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${draw()}</svg>`;
    const pixels = sharp(Buffer.from(svg), { density: 144 });
    write(
      join(ROOT, 'demo-bank', 'giftPictures', `${name}.png`),
      await pixels
        .png({ palette: true, quality: 80, effort: 8, dither: 0.6, compressionLevel: 9 })
        .toBuffer(),
    );
  }
}

/** On white, as the bank has scanned them. */
async function makeSignatures(): Promise<void> {
  const { width, height } = SIGNATURE;
  for (const [name, draw] of Object.entries(signatures)) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="100%" height="100%" fill="#fff"/>${draw()}</svg>`;
    const pixels = sharp(Buffer.from(svg), { density: 144 });
    write(
      join(ROOT, 'demo-bank', 'signatures', `${name}.png`),
      await pixels.png({ palette: true, colours: 16, effort: 8, compressionLevel: 9 }).toBuffer(),
    );
  }
}

/** What the phone shows before the app has started. */
async function makeAppIcons(letter: Letter): Promise<void> {
  const folder = join(ROOT, 'editions', 'zarvin');
  const square = (inside: string): string =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024" width="1024" height="1024">${inside}</svg>`;
  const png = async (name: string, svg: string): Promise<void> =>
    write(
      join(folder, name),
      await sharp(Buffer.from(svg)).png({ palette: true, quality: 90, effort: 8 }).toBuffer(),
    );
  await png('icon.png', square(appIcon(letter)));
  await png('icon-foreground.png', square(appLetter(letter, 400)));
  // Android takes only its shape.
  await png('notification.png', square(appLetter(letter, 860)));
  await png('splash.png', square(monogram(letter, looks.light, 'ز', PRIMARY, 312, 312, 400)));
  write(
    join(ROOT, 'public', 'favicon.svg'),
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">${monogram(letter, looks.light, 'ز', PRIMARY, 0, 0, 40)}</svg>`,
  );
}

void main();
