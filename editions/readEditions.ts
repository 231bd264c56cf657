import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { mergeJSON, type TextTree } from '../src/i18n/mergeJSON';
import type { BuildConfig } from '../src/platform/buildConfigTypes';
import { mixPalettes, type BankColours } from './colours';

export interface Edition {
  readonly name: string;
  /** Path of the browser page that serves this edition. */
  readonly page: string;
  /** The edition whose colours and pictures this one uses. */
  readonly face: string;
  /**
   * The folder with the bank's own pictures, relative to the project's root. Pictures that aren't in it are the same
   * for all banks.
   */
  readonly drawn: string;
  readonly colours: BankColours;
  readonly phone: { readonly name: string; readonly scheme: string };
  readonly build: BuildConfig;
}

interface EditionFile {
  readonly extends?: string;
  readonly page?: string;
  readonly colours?: BankColours;
  readonly phone?: Partial<Edition['phone']>;
  readonly build?: BuildConfig;
}

/** Reads an edition's texts and merges them over those of the edition that it extends. */
function readTexts(folder: string, base = '{}'): string | undefined {
  const file = join(folder, 'texts.json');
  if (!existsSync(file)) return base === '{}' ? undefined : base;
  return JSON.stringify(
    mergeJSON(JSON.parse(base) as TextTree, JSON.parse(readFileSync(file, 'utf8')) as TextTree),
  );
}

/**
 * Reads an edition from its folder in `editions`. One that `extends` another edition states only what differs. Its own
 * wording of the app's texts stands in `texts.json`, by language.
 */
export function readEdition(name: string, root: string): Edition {
  if (!/^[a-z0-9-]+$/.test(name)) throw new Error(`"${name}" is no name of an edition.`);
  const folder = join(root, 'editions', name);
  const file = JSON.parse(readFileSync(join(folder, 'edition.json'), 'utf8')) as EditionFile;
  const base = file.extends ? readEdition(file.extends, root) : undefined;
  const phone = { ...base?.phone, ...file.phone };
  const colours = file.colours ?? base?.colours;
  if (!file.page || !phone.name || !phone.scheme || !colours) {
    throw new Error(`editions/${name}/edition.json lacks its page, colours or phone values.`);
  }
  const hasFace = file.colours || file.build?.BANK_ID || existsSync(join(folder, 'pictures'));
  const face = hasFace ? name : (base?.face ?? name);
  return {
    name,
    page: file.page,
    face,
    drawn: join('editions', face, 'drawn'),
    colours,
    phone: { name: phone.name, scheme: phone.scheme },
    build: {
      ...base?.build,
      ...file.build,
      EDITION: name,
      COLOURS: JSON.stringify(mixPalettes(colours)),
      STRING_OVERLAY: readTexts(folder, base?.build.STRING_OVERLAY),
    },
  };
}

export function readEditions(root: string): Edition[] {
  return readdirSync(join(root, 'editions'), { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map((entry) => readEdition(entry.name, root));
}
