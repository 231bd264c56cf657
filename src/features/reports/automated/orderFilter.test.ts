import { Bank } from '#/app/Bank';
import { toAchRequest, toContinuousRequest } from './orderFilter';

test('accounts are found however they were copied', () => {
  Object.assign(Bank.getInstance(), { depositPattern: '###-###-########-#' });
  for (const destinationDepositNumber of ['120-810-4530217-1', '12081045302171', '۱۲۰۸۱۰۴۵۳۰۲۱۷۱']) {
    expect(toContinuousRequest({ destinationDepositNumber })).toMatchObject({
      destinationDepositNumber: '120-810-4530217-1',
    });
  }
  expect(toAchRequest({ destinationIbanNumber: 'IR64 0120 0000 0000 1049 0219 338' })).toMatchObject({
    destinationIbanNumber: '6401200000000010490219338',
  });
});
