import { type ImageSourcePropType } from 'react-native';
import { isDark } from './displaySetting';
import { pictureAt } from './pictureAt';

type Load = () => ImageSourcePropType;

let display: 'light' | 'dark' | undefined;

/** A picture that each display has of its own; the first one asked for settles the display for the whole run. */
export const both =
  (path: string): Load =>
  () =>
    pictureAt((display ??= isDark() ? 'dark' : 'light'), path);

export const light =
  (path: string): Load =>
  () =>
    pictureAt('light', path);

export const dark =
  (path: string): Load =>
  () =>
    pictureAt('dark', path);

type Table<Entries> = {
  readonly [Name in keyof Entries]: Entries[Name] extends Load ? ImageSourcePropType : Entries[Name];
};

/** Pictures by name, each loaded when it is first read, and groups of them. */
export function pictures<Entries extends Readonly<Record<string, Load | object>>>(
  entries: Entries,
): Table<Entries> {
  const table = {};
  for (const [name, entry] of Object.entries(entries)) {
    let picture: ImageSourcePropType | undefined;
    Object.defineProperty(table, name, {
      enumerable: true,
      get: () => (typeof entry === 'function' ? (picture ??= (entry as Load)()) : entry),
    });
  }
  return table as Table<Entries>;
}
