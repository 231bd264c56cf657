import { Services } from '#/network/Services';
import { ConnectedApp } from '../../../../demo-bank/connectApp';
import { ACTIONABLES, ALL, type KartablFilter, toRequest } from './kartablFilter';

let app: ConnectedApp;

beforeAll(async () => {
  app = await ConnectedApp.open();
  await app.logIn('demo');
});
afterAll(() => app.close());

const day = (age: number): string => new Date(Date.now() - age * 86_400_000).toISOString().slice(0, 10);

test.each<[string, KartablFilter, readonly string[]]>([
  [ACTIONABLES, {}, ['840202', '840200', '840199']],
  [ALL, { serviceName: 'NORMAL_TRANSFER' }, ['840202', '840199']],
  [ALL, { description: 'flat', sourceDepositNumber: '131-800-9026115-2' }, ['840200', '840198']],
  [ALL, { sourceDepositNumber: '120-800-4530217-1' }, []],
  [ALL, { fromCreationDate: day(22), toCreationDate: day(4) }, ['840198', '840197']],
  ['EXPIRED', {}, ['840197']],
])(
  'the tag %s with the filter %j finds the matching requests, the newest first',
  async (tag, filter, ids) => {
    const { data } = await Services.getKartabls({
      ...toRequest(tag, filter),
      offset: 0,
    });
    expect(data.kartablList?.map(({ kartablId }) => kartablId)).toEqual(ids);
    expect(data.totalRecords).toBe(ids.length);
  },
);
