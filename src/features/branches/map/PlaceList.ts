import { AppConstants, Services } from '#/kit/utils';
import type { ServerResponse } from '#/network/ServerResponse';
import { ServiceCallError } from '#/network/ServiceCallError';
import type { Markers } from '#/network/services/everydayServices';
import { storage } from '#/platform/storage';
import { type BranchPlace, latLngIsValid, type Place, resolveObject } from './places';

type Listed = NonNullable<Markers['content']>[number];

interface Source {
  readonly listKey: string;
  /** Of the fingerprint by which the bank knows which list the device has. */
  readonly hashKey: string;
  readonly ask: (query: { readonly hash?: string }) => Promise<ServerResponse<Markers>>;
  /** What the device keeps of a place besides where it is. */
  readonly keep: (listed: Listed) => object;
}

const NO_CONTENT = 204;

const readNumber = (value: unknown): number => (typeof value === 'string' && value ? Number(value) : NaN);

function toPlace(listed: Listed, keep: Source['keep']): Place[] {
  const latlng = { latitude: readNumber(listed.latitude), longitude: readNumber(listed.longitude) };
  return Number.isNaN(latlng.latitude + latlng.longitude) ? [] : [{ ...keep(listed), latlng }];
}

/**
 * Places of one kind. The device keeps them: an unchanged list isn't sent again, and it is there without a
 * connection.
 */
export class PlaceList<P extends Place> {
  /** Thousands of places are read from the device once. */
  private kept?: readonly P[];

  constructor(private readonly source: Source) {}

  /** None when the bank has none. */
  load = async (): Promise<readonly P[]> => {
    const { ask, keep, hashKey } = this.source;
    const kept = (this.kept ??= await this.readKept());
    try {
      const hash = kept.length > 0 ? await storage.get(hashKey) : null;
      const { status, data } = await ask(hash ? { hash } : {});
      if (status === NO_CONTENT) return [];
      const places = (data.content ?? []).flatMap((listed) => toPlace(listed, keep));
      this.kept = this.prepare(places);
      // Without it the list is asked for again.
      void this.write(places, data.hash).catch(() => undefined);
      return this.kept;
    } catch (error) {
      if (error instanceof ServiceCallError && error.response.status === NO_CONTENT) return [];
      if (kept.length > 0) return kept;
      throw error;
    }
  };

  private prepare = (places: readonly object[]): readonly P[] =>
    places.map((place) => resolveObject(place as P)).filter(({ latlng }) => latLngIsValid(latlng));

  private async readKept(): Promise<readonly P[]> {
    try {
      const places: unknown = JSON.parse((await storage.get(this.source.listKey)) || '[]');
      return Array.isArray(places) ? this.prepare(places as object[]) : [];
    } catch {
      return [];
    }
  }

  /** The fingerprint comes last: it must never stand for a list that the device doesn't have. */
  private async write(places: readonly Place[], hash = ''): Promise<void> {
    await storage.set(this.source.listKey, JSON.stringify(places));
    await storage.set(this.source.hashKey, hash);
  }
}

const { MAP_BRANCH_List, MAP_BRANCH_HASH_CODE, MAP_ATM_List, MAP_ATM_HASH_CODE } =
  AppConstants.ASYNC_STORAGE_KEYS;

export const branchPlaces = new PlaceList<BranchPlace>({
  listKey: MAP_BRANCH_List,
  hashKey: MAP_BRANCH_HASH_CODE,
  ask: Services.getMapBranchList,
  keep: (branch) => branch,
});

export const atmPlaces = new PlaceList<Place>({
  listKey: MAP_ATM_List,
  hashKey: MAP_ATM_HASH_CODE,
  ask: Services.getMapAtmList,
  keep: () => ({}),
});
