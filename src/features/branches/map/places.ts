import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import type { Coordinates } from '#/platform/map/MapView';

/** A place on the map. For cash machines, the bank sends only these fields. */
export interface Place {
  readonly latlng: Coordinates;
}

export interface BranchPlace extends Place {
  /** The name in the default language of this build. `foreignName` is the name in the app's other language. */
  readonly name?: string;
  readonly foreignName?: string;
  readonly code?: string;
  readonly address?: string;
  readonly phoneNumber?: string;
  readonly faxNumber?: string;
}

/** The field that contains the name in the current language. */
export const getNameKey = (): 'name' | 'foreignName' =>
  System.getInstance().themeConfig.localeSetting.currentLocale === buildConfig.DEFAULT_LANGUAGE
    ? 'name'
    : 'foreignName';

export const getBranchName = (branch: BranchPlace): string => branch[getNameKey()] || branch.name || '';

const isWithin = (value: unknown, most: number): boolean =>
  typeof value === 'number' && Math.abs(value) <= most;

export const latLngIsValid = (latlng?: Partial<Coordinates> | null): latlng is Coordinates =>
  isWithin(latlng?.latitude, 90) && isWithin(latlng?.longitude, 180);

/** Removes the spaces that the bank sends around field names. */
export const resolveObject = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key.trim(), value])) as T;
