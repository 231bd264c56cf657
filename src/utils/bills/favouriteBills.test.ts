import { ConnectedApp } from '../../../demo-bank/connectApp';
import { storage } from '#/platform/storage';
import { readFavouriteBills, removeFavouriteBill, saveFavouriteBill } from './favouriteBills';

const water = { billId: '1110237104115', type: 'WATER', title: 'Home' };
const gas = { billId: '9021140533210', type: 'GAS', title: '' };

test('a device keeps each favourite bill once, under its last title', async () => {
  await saveFavouriteBill(water);
  await saveFavouriteBill(gas);
  await saveFavouriteBill({ ...water, title: 'Office' });
  expect(await readFavouriteBills()).toEqual([gas, { ...water, title: 'Office' }]);

  await removeFavouriteBill(gas);
  expect(JSON.parse((await storage.get('favoriteBillItems')) ?? '')).toEqual([{ ...water, title: 'Office' }]);
});

test('after login favourite bills are kept at the bank, and those on the device stay as they are', async () => {
  const app = await ConnectedApp.open();
  await saveFavouriteBill(water);
  await app.logIn('demo');
  const before = await readFavouriteBills();
  await saveFavouriteBill({ ...gas, title: 'Parents' });
  expect(await readFavouriteBills()).toEqual([
    ...before,
    expect.objectContaining({ ...gas, title: 'Parents' }),
  ]);
  const [kept] = (await readFavouriteBills()).filter(({ billId }) => billId === gas.billId);
  // The second removal is a repetition, as after a lost answer.
  for (let tries = 0; tries < 2; tries++) await removeFavouriteBill(kept ?? gas);
  expect(await readFavouriteBills()).toEqual(before);
  app.logOut();
  expect((await readFavouriteBills()).some(({ billId }) => billId === water.billId)).toBe(true);
  await app.close();
});
