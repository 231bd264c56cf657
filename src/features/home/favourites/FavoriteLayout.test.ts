import { Services } from '#/network/Services';
import { FavoriteLayout } from './FavoriteLayout';
import type { Favorites } from './favoriteMenu';

const favorites = (names: string): Favorites =>
  names
    .split(' ')
    .filter(Boolean)
    .map((name) => ({ name, title: name, color: 'blue' }));
const names = (list: Favorites | undefined) => list?.map(({ name }) => name).join(' ');

const read = jest.spyOn(Services, 'getFavorite');
const save = jest.spyOn(Services, 'saveAndDeleteFavorite');

/** Mocks the bank. Each argument says whether the bank accepts the next save. */
function bank(...takes: boolean[]): void {
  read.mockResolvedValue({ data: { favoriteList: favorites('a b c') } } as never);
  save
    .mockReset()
    .mockImplementation(() =>
      (takes.shift() ?? true) ? Promise.resolve({} as never) : Promise.reject(new Error('refused')),
    );
}

const saved = () => save.mock.calls.map(([{ layout }]) => names(layout as Favorites));

async function change(layout: FavoriteLayout, ...orders: string[]): Promise<string[]> {
  const changes = orders.map((order) => layout.change(layout.entries ?? [], favorites(order)));
  return (await Promise.allSettled(changes)).map(({ status }) => status);
}

test('loading the favourites saves nothing, and a response without a list doesn’t remove them', async () => {
  bank();
  const layout = new FavoriteLayout();
  await layout.load();
  expect(names(layout.entries)).toBe('a b c');
  read.mockResolvedValue({ data: {} } as never);
  await expect(layout.load()).rejects.toThrow();
  expect(names(layout.entries)).toBe('a b c');
  expect(saved()).toEqual([]);
});

test.each<[string, boolean[], string, string[]]>([
  ['the last of several quick changes is saved', [], 'b', ['b a c', 'b']],
  ['a change that the bank refuses is undone', [true, false], 'b a c', ['b a c', 'b']],
  ['a change that follows a refused one is still saved', [false, true], 'b', ['b a c', 'b']],
])('%s', async (_, takes, kept, sent) => {
  bank(...takes);
  const layout = new FavoriteLayout();
  await layout.load();
  await change(layout, 'b a c', 'b c', 'b');
  expect(names(layout.entries)).toBe(kept);
  expect(saved()).toEqual(sent);
});
