import { type ImageSourcePropType } from 'react-native';
import { isDark } from './displaySetting';
import { pictureAt } from './pictureAt';

type Load = () => ImageSourcePropType;

let display: 'light' | 'dark' | undefined;

/**
 * A picture with a light and a dark version. All pictures use the display setting (light or dark) from the time when
 * the first one was loaded, since a change of that setting restarts the app.
 */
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

/** Builds an object of pictures, or groups of them. Each picture is loaded when it is first read. */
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
