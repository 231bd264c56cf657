import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { DEFAULT_EDITION } from '../../editions/buildEnvironment';
import { recolour } from '../../editions/colours';
import { readEditions, type Edition } from '../../editions/readEditions';
import { banks, type BankLook } from './banks';
import { loadLettering, type Letter } from './lettering';
import { GIFT_PICTURE, giftPictures } from './giftPictures';
import { frame, readOwn } from './ownPictures';
import { appIcon, appLetter, bankSign, looks, PRIMARY } from './parts';
import { pictures, type Picture } from './pictures';
import { SIGNATURE, signatures } from './signatures';
import { writeSource } from './writeSource';

const ROOT = join(__dirname, '..', '..');
const PHONES = join(ROOT, 'src', 'Images');
const PAGE = join(ROOT, 'public', 'pictures');
const TABLE = join(ROOT, 'src', 'theme', 'pictureFiles.ts');
const DENSITIES = [1, 2, 3];
/** Editions without pictures of their own use those of this edition. */
const FIRST = DEFAULT_EDITION;

interface Drawing {
  readonly picture: Picture;
  /** Path below the folder of all pictures, without the file's ending. */
  readonly path: string;
  readonly svg: string;
}

const write = (file: string, content: string | Buffer): void => {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
};

const inDensity = (path: string, density: number): string => `${path}${density === 1 ? '' : `@${density}x`}`;

/** Writes a picture as pixels in three densities for phones, and as SVG for the browser. */
async function make({ picture, path, svg }: Drawing, phones: string, page: string): Promise<void> {
  if (!picture.isInCode) write(join(page, `${path}.svg`), svg);
  for (const density of DENSITIES) {
    const pixels = sharp(Buffer.from(svg), { density: 72 * density }).resize(
      Math.round(picture.width * density),
      Math.round(picture.height * density),
      { fit: 'fill' },
    );
    const ending = picture.type ?? 'png';
    write(
      join(phones, `${inDensity(path, density)}.${ending}`),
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

function findBank({ name, build }: Edition): BankLook {
  const bank = banks[build.BANK_ID ?? ''];
  if (!bank) throw new Error(`scripts/assets/banks.ts lacks "${build.BANK_ID}", the bank of ${name}.`);
  return bank;
}

const isOfOthers = ({ path }: Picture): boolean => /^(bankLogos|thirdParty)\//.test(path);

function drawAll(edition: Edition, letter: Letter): Drawing[] {
  const bank = findBank(edition);
  return (['light', 'dark'] as const).flatMap((display) =>
    pictures
      .filter(({ only }) => !only || only === display)
      .map((picture) => {
        const { width, height } = picture;
        const path = `${display}/${picture.path}`;
        const drawn = frame(
          width,
          height,
          picture.draw(looks[display], letter, bank).replace(/\s*\n\s*/g, ''),
        );
        const svg =
          readOwn(edition, path, width, height) ??
          (isOfOthers(picture) ? drawn : recolour(drawn, edition.colours.primary));
        return { picture, path, svg };
      }),
  );
}

/** Removes only the pictures that this script has made; files that were added by hand stay. */
function removeEarlierPictures(): void {
  for (const [, path = '', ending] of readFileSync(TABLE, 'utf8').matchAll(/Images\/(.+)\.(png|jpg)'/g)) {
    rmSync(join(PAGE, `${path}.svg`), { force: true });
    for (const density of DENSITIES) {
      rmSync(join(PHONES, `${inDensity(path, density)}.${ending}`), { force: true });
    }
  }
}

async function main(): Promise<void> {
  const letter = await loadLettering();
  const faces = readEditions(ROOT).filter(({ name, face }) => name === face);
  const drawings = new Map(faces.map((edition) => [edition.name, drawAll(edition, letter)]));
  const drawn = drawings.get(FIRST)!;
  removeEarlierPictures();
  for (const drawing of drawn) await make(drawing, PHONES, PAGE);
  const shared = new Set(drawn.map(({ path, svg }) => path + svg));
  for (const edition of faces) {
    const folder = join(ROOT, 'editions', edition.name, 'drawn');
    rmSync(folder, { recursive: true, force: true });
    const others = drawings.get(edition.name)!.filter(({ path, svg }) => !shared.has(path + svg));
    for (const drawing of others) await make(drawing, folder, folder);
    await makeAppIcons(edition, folder, letter);
    // A test compares this colour with the edition's, to find out whether the pictures must be drawn again.
    write(join(folder, 'primary.txt'), edition.colours.primary);
  }

  const files = drawn.map(
    ({ picture: { type = 'png' }, path }) => `case '${path}': return require('../Images/${path}.${type}');`,
  );
  const print = createHash('sha256');
  for (const { svg } of [...drawings.values()].flat()) print.update(svg);
  const note = '/** Made by scripts/assets/makePictures.ts. */';
  await writeSource(
    TABLE,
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
  const logos = Object.entries(banks).map(
    ([key, { file = key, fileWithText = file }]) =>
      `${key}: { sign: '${file}', signWithName: '${fileWithText}' },`,
  );
  await writeSource(
    join(ROOT, 'src', 'theme', 'bankLogoFiles.ts'),
    `${note}

/** What the files of each bank's logo are called. */
export const bankLogoFiles = {
${logos.join('\n')}
} as const;
`,
  );
  const sizes = pictures
    .filter(
      ({ path, width, height }) => !path.startsWith('bankLogos/with') && !(width === 100 && height === 100),
    )
    .map(({ path, width, height }) => `  '${path}': [${width}, ${height}],`);
  const inCode = drawn
    .filter(({ picture }) => picture.isInCode)
    .map(({ picture, path }) => {
      const pixels = readFileSync(join(PHONES, `${path}@3x.png`), 'base64');
      return `  '${picture.path}': 'data:image/png;base64,${pixels}',`;
    });
  await writeSource(
    join(ROOT, 'src', 'theme', 'pagePictures.ts'),
    `${note}
export const picturesVersion = '${print.digest('hex').slice(0, 8)}';

/** Width and height of each picture in points. Missing are bank logos, and pictures of 100 by 100 points. */
export const pictureSizes: Readonly<Record<string, readonly [number, number]>> = {
${sizes.join('\n')}
};

/** Small pictures that browsers get with the code, and don't load one by one. */
export const picturesInCode: Readonly<Record<string, string>> = {
${inCode.join('\n')}
};
`,
  );
  await makeGiftPictures();
  await makeSignatures();
}

/** Makes the pictures that the demo bank offers for gift cards. */
async function makeGiftPictures(): Promise<void> {
  const { width, height } = GIFT_PICTURE;
  for (const [name, draw] of Object.entries(giftPictures)) {
    const svg = frame(width, height, draw());
    const pixels = sharp(Buffer.from(svg), { density: 144 });
    write(
      join(ROOT, 'demo-bank', 'giftPictures', `${name}.png`),
      await pixels
        .png({ palette: true, quality: 80, effort: 8, dither: 0.6, compressionLevel: 9 })
        .toBuffer(),
    );
  }
}

/** Makes the customers' signatures, on white as if the bank had scanned them. */
async function makeSignatures(): Promise<void> {
  const { width, height } = SIGNATURE;
  for (const [name, draw] of Object.entries(signatures)) {
    const svg = frame(width, height, `<rect width="100%" height="100%" fill="#fff"/>${draw()}`);
    const pixels = sharp(Buffer.from(svg), { density: 144 });
    write(
      join(ROOT, 'demo-bank', 'signatures', `${name}.png`),
      await pixels.png({ palette: true, colours: 16, effort: 8, compressionLevel: 9 }).toBuffer(),
    );
  }
}

/** Makes the app's icons, the splash screen, and the icon for the browser's tab. */
async function makeAppIcons(edition: Edition, folder: string, letter: Letter): Promise<void> {
  const bank = findBank(edition);
  const text = bank.monogram;
  const icons = {
    icon: appIcon(letter, text),
    'icon-foreground': appLetter(letter, text, 400),
    // Android uses only the shape of this icon.
    notification: appLetter(letter, text, 840),
    splash: bankSign(letter, looks.light, bank, PRIMARY, 312, 312, 400),
  };
  for (const [name, inside] of Object.entries(icons)) {
    const svg =
      readOwn(edition, name, 1024, 1024) ?? frame(1024, 1024, recolour(inside, edition.colours.primary));
    write(
      join(folder, `${name}.png`),
      await sharp(Buffer.from(svg)).png({ palette: true, quality: 90, effort: 8 }).toBuffer(),
    );
  }
  write(
    join(edition.name === FIRST ? dirname(PAGE) : folder, 'favicon.svg'),
    readOwn(edition, 'favicon', 40, 40) ??
      frame(
        40,
        40,
        recolour(bankSign(letter, looks.light, bank, PRIMARY, 0, 0, 40), edition.colours.primary),
      ),
  );
}

void main();
