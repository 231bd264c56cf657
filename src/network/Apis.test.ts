import { User } from '#/models/User';
import { LoginApi } from './apis/LoginApi';
import { Apis } from './Apis';
import { Networking } from './Networking';

const screen = { name: 'the calling screen' };
const load = () => undefined;
const retry = [screen, load, 7] as const;
const answer = { data: {}, status: 200, headers: {} };
const headers = { Cookie: 'session=1' };

let get: jest.SpyInstance;
let post: jest.SpyInstance;

beforeEach(() => {
  get = jest.spyOn(Networking, 'get').mockResolvedValue(answer);
  post = jest.spyOn(Networking, 'post').mockResolvedValue(answer);
  Object.assign(User.getInstance(), { authKey: 'session=1', cif: '77' });
});

afterEach(() => jest.restoreAllMocks());

test('a record travels in the session of the customer, with what sends it again', async () => {
  const record = { depositNumber: '1' };
  await Apis.deposit.save(record, ...retry);
  await Apis.deposit.liteList(...retry);
  expect(post.mock.calls).toEqual([['deposit/favorite/save', record, headers, ...retry]]);
  expect(get.mock.calls).toEqual([['deposit/list/lite', {}, headers, ...retry]]);
});

type Operation = (record: object) => Promise<unknown>;

const operationsIn = (group: object, path = ''): [string, Operation][] =>
  Object.entries(group).flatMap(([name, member]: [string, object]) =>
    typeof member === 'function'
      ? [[path + name, member as Operation]]
      : operationsIn(member, `${path}${name}.`),
  );

/** They make their request of what they are given, or pass it on to one of the others. */
const BUILDING = /syncImages|batchBillPayment|cardFirstPin(Preview)?$/;

test('no operation asks for what another one asks for', async () => {
  const operations = operationsIn(Apis).filter(([name]) => !BUILDING.test(name));
  const asking = new Map<string, string>();
  for (const [name, operation] of operations) {
    jest.clearAllMocks();
    await operation({});
    const [path] = [...get.mock.calls, ...post.mock.calls][0] as [string];
    expect([name, asking.get(path)]).toEqual([name, undefined]);
    asking.set(path, name);
  }
  expect(asking.size).toBeGreaterThan(100);
});

const body = () => JSON.parse(JSON.stringify(post.mock.calls[0][1]));

test("a card's first PIN goes to the service asked for, and the record can be sent again", async () => {
  const request = { serviceType: 'UNBLOCK_CARD', pan: '1', pin: '2' } as const;
  await Apis.card.cardFirstPinPreview(request, ...retry);
  await Apis.card.cardFirstPin(request, ...retry);
  expect(get).toHaveBeenCalledWith('card/unblockCard/preview', {}, headers, ...retry);
  expect(post).toHaveBeenCalledWith('card/unblockCard/do', { pan: '1', pin: '2' }, headers, ...retry);
  expect(request.serviceType).toBe('UNBLOCK_CARD');
});

test('a new customer brings only what his step and his card need', async () => {
  await Apis.customer.defineCustomerV2({ customerState: 'SIGN_UP', jobCode: 1, pin: '2', traceId: 't' });
  expect(body()).toEqual({ authentication: {}, inaugurateDeposit: {}, issueCard: {}, traceId: 't' });
  post.mockClear();
  await Apis.customer.defineCustomerV2({ customerState: 'CREATE_CUSTOMER', jobCode: 1, pan: '6219' });
  expect(body()).toMatchObject({ createCustomer: { jobCode: 1 }, cardInfo: { pan: '6219' } });
});

test('documents are asked for from the last thirty days unless the filter says otherwise', async () => {
  await Apis.kartabl.getSignableKartablList({ title: 't', toDate: 5 });
  const { fromDate, ...rest } = body();
  expect(rest).toEqual({ title: 't', toDate: 5 });
  expect((Date.now() - Date.parse(fromDate)) / 86_400_000).toBeCloseTo(30, 0);
});

test('SMS packages belong to the customer who is logged in', async () => {
  await Apis.notification.activatePacket({ packetId: 1, contactCode: 'another' } as never);
  expect(body()).toEqual({ packetId: 1, contactType: 'CUSTOMER', contactCode: '77' });
});

test('gift-card pictures follow the bank: deleted ones go, new ones come last', async () => {
  const picture = (imageId: string, file = 'old') => ({ imageId, file });
  post.mockResolvedValue({
    ...answer,
    data: { deletedImageIds: ['1', '9'], newImageFiles: [picture('1', 'new')] },
  });
  const held = [picture('1'), picture('2')];
  expect(await Apis.giftCard.syncImages(held)).toEqual([picture('2'), picture('1', 'new')]);
  expect(held).toHaveLength(2);
});

test('a login of this layer carries the session before it and is never sent again', async () => {
  await LoginApi.login({ username: 'user', password: 'secret' });
  expect(post.mock.calls).toEqual([
    ['login/signin', { username: 'user', password: 'secret', type: 'usernamePassword' }, headers],
  ]);
});
