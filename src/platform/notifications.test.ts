import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponseAsync,
  getLastNotificationResponseAsync,
  type NotificationResponse,
} from 'expo-notifications';
import { onNotificationTap, takeLaunchNotification } from './notifications';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponseAsync: jest.fn(),
  clearLastNotificationResponseAsync: jest.fn(),
}));
const mockRead: string[] = [];
jest.mock('./nativeModule', () => ({
  findNativeModule: () => ({
    isForged(name: unknown) {
      if (typeof name !== 'string') throw new TypeError('The 1st argument cannot be cast to type String.');
      return name === 'forged';
    },
    noteRead: (name: string) => void mockRead.push(name),
  }),
}));

const listener = jest.fn();
onNotificationTap(listener);
const [tell] = jest.mocked(addNotificationResponseReceivedListener).mock.calls[0]!;

/** The library also keeps the last one, for who asks. */
function tap(identifier: string | null, date = 7): void {
  const request = { identifier, content: { title: identifier, body: null, data: {} }, trigger: null };
  const response = { notification: { date, request } } as unknown as NotificationResponse;
  jest.mocked(getLastNotificationResponseAsync).mockResolvedValue(response);
  jest
    .mocked(clearLastNotificationResponseAsync)
    .mockImplementation(
      async () => void jest.mocked(getLastNotificationResponseAsync).mockResolvedValue(null),
    );
  tell(response);
}

beforeEach(() => {
  listener.mockReset();
  mockRead.length = 0;
});

test('a message that another app has made up is none, whatever it has for a name', async () => {
  listener.mockReturnValue(true);
  for (const name of ['forged', null, 'own']) tap(name);
  expect(listener.mock.calls).toMatchObject([[{ title: 'own' }]]);
  expect(await takeLaunchNotification()).toBeNull();
});

test('a message that nobody can show yet counts as read once somebody has asked for it', async () => {
  listener.mockReturnValue(false);
  for (const name of ['first', 'second']) tap(name);
  expect(mockRead).toEqual([]);
  expect(await takeLaunchNotification()).toMatchObject({ title: 'second', time: 7 });
  expect(await takeLaunchNotification()).toBeNull();
  expect(mockRead).toEqual(['second']);
});

test('a message that has taken the place of one that was read is another one', () => {
  listener.mockReturnValue(true);
  for (const date of [8, 8, 9]) tap('balance', date);
  expect(listener.mock.calls).toMatchObject([[{ time: 8 }], [{ time: 9 }]]);
});
