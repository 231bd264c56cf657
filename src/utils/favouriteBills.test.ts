import { storage } from '#/platform/storage';
import { readFavouriteBills, removeFavouriteBill, saveFavouriteBill } from './favouriteBills';

test('a device keeps each favourite bill once, under its last title', async () => {
  const water = { billId: '8110237104115', type: 'WATER', title: 'Home' };
  const gas = { billId: '9021140533210', type: 'GAS', title: '' };
  await saveFavouriteBill(water);
  await saveFavouriteBill(gas);
  await saveFavouriteBill({ ...water, title: 'Office' });
  expect(await readFavouriteBills()).toEqual([gas, { ...water, title: 'Office' }]);

  await removeFavouriteBill(gas.billId);
  expect(JSON.parse((await storage.get('favoriteBillItems')) ?? '')).toEqual([{ ...water, title: 'Office' }]);
});
