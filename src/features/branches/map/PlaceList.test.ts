import { ConnectedApp } from '../../../../demo-bank/connectApp';
import { Services } from '#/network/Services';
import { storage } from '#/platform/storage';
import { PlaceList } from './PlaceList';
import type { Place } from './places';

interface Call {
  readonly url: string;
  readonly status: number;
}

let app: ConnectedApp;
beforeEach(async () => {
  app = await ConnectedApp.open();
  await app.visit();
  await storage.removeMany(['list', 'hash']);
});
afterEach(() => app.close());

/** Creates a new `PlaceList`, as after a start of the app. */
const open = (ask = Services.getMapAtmList) =>
  new PlaceList<Place>({ listKey: 'list', hashKey: 'hash', ask, keep: () => ({}) });

const readStatuses = async () =>
  (await app.control<Call[]>('log')).filter(({ url }) => url.includes('map/atm')).map(({ status }) => status);

test("an unchanged list is read from the device, also when the bank can't be reached", async () => {
  const first = await open().load();
  expect(first.length).toBeGreaterThan(1000);
  expect(await open().load()).toEqual(first);
  expect(await readStatuses()).toEqual([200, 304]);
  await app.control('fault', { path: 'map/atm', kind: 'refuse', key: 'general_error' });
  expect(await open().load()).toEqual(first);
});

test('a list that was lost on the device is loaded again', async () => {
  await open().load();
  await storage.remove('list');
  expect((await open().load()).length).toBeGreaterThan(1000);
  expect(await readStatuses()).toEqual([200, 200]);
});

test('if the device has no list, the bank’s error is thrown', async () => {
  await app.control('fault', { path: 'map/atm', kind: 'refuse', key: 'general_error' });
  await expect(open().load()).rejects.toThrow('general_error');
});

test.each([
  ['35.7', '120.5', 1],
  ['35.7', undefined, 0],
  ['95', '51', 0],
  [35.7, 51.4, 0],
])(
  'a place at latitude %j and longitude %j is only listed if both are valid',
  async (latitude, longitude, count) => {
    const content = [{ latitude, longitude }];
    const ask = async () => ({ status: 200, headers: {}, data: { content } });
    expect(await open(ask as typeof Services.getMapAtmList).load()).toHaveLength(count);
  },
);
