import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Edition, readEditions } from '../../editions/readEditions';

const ROOT = join(__dirname, '..', '..');
const TYPES = { svg: 'svg+xml', png: 'png' } as const;

export const frame = (width: number, height: number, inside: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${inside}</svg>`;

function findOwn({ name }: Edition, path: string) {
  const file = join(ROOT, 'editions', name, 'pictures', path);
  const ending = (['svg', 'png'] as const).find((one) => existsSync(`${file}.${one}`));
  return ending && { ending, content: readFileSync(`${file}.${ending}`) };
}

const addressOf = ({ ending, content }: NonNullable<ReturnType<typeof findOwn>>): string =>
  `data:image/${TYPES[ending]};base64,${content.toString('base64')}`;

/** The bank's own picture, which replaces the drawn one, if there is any. */
export function readOwn(edition: Edition, path: string, width: number, height: number): string | undefined {
  const own = findOwn(edition, path);
  if (own?.ending !== 'png') return own?.content.toString();
  return frame(width, height, `<image width="${width}" height="${height}" href="${addressOf(own)}"/>`);
}

/** The emblems of banks that have their own, by the bank's key. The apps of other banks also show them in lists. */
export const readEmblems = (): ReadonlyMap<string | undefined, string> =>
  new Map(
    readEditions(ROOT).flatMap((edition) => {
      const own = findOwn(edition, 'emblem');
      return own ? [[edition.build.BANK_ID, addressOf(own)] as const] : [];
    }),
  );
