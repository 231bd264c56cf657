import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import type { Coordinates } from '#/platform/map/MapView';

/** Where the bank has a cash machine. */
export interface Place {
  readonly latlng: Coordinates;
}

export interface BranchPlace extends Place {
  /** In the language of the build; `foreignName` is in the other one. */
  readonly name?: string;
  readonly foreignName?: string;
  readonly code?: string;
  readonly address?: string;
  readonly phoneNumber?: string;
  readonly faxNumber?: string;
}

/** The field with the name in the language on screen. */
export const getNameKey = (): 'name' | 'foreignName' =>
  System.getInstance().themeConfig.localeSetting.currentLocale === buildConfig.DEFAULT_LANGUAGE
    ? 'name'
    : 'foreignName';

export const getBranchName = (branch: BranchPlace): string => branch[getNameKey()] || branch.name || '';

const isWithin = (value: unknown, most: number): boolean =>
  typeof value === 'number' && Math.abs(value) <= most;

export const latLngIsValid = (latlng?: Partial<Coordinates> | null): latlng is Coordinates =>
  isWithin(latlng?.latitude, 90) && isWithin(latlng?.longitude, 180);

/** The bank's names of fields come with blanks around them. */
export const resolveObject = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key.trim(), value])) as T;
