import { addNotificationResponseReceivedListener, type NotificationResponse } from 'expo-notifications';
import { onNotificationTap } from './notifications';

jest.mock('expo-notifications', () => ({ addNotificationResponseReceivedListener: jest.fn() }));
jest.mock('./nativeModule', () => ({
  findNativeModule: () => ({
    isForged(name: unknown) {
      if (typeof name !== 'string') throw new TypeError('The 1st argument cannot be cast to type String.');
      return name === 'forged';
    },
  }),
}));

test('a message that another app has made up is none, whatever it has for a name', () => {
  const opened = jest.fn();
  onNotificationTap(opened);
  const tap = jest.mocked(addNotificationResponseReceivedListener).mock.calls[0]![0];
  for (const identifier of ['forged', null, 'own']) {
    const request = { identifier, content: { title: identifier, body: null, data: {} }, trigger: null };
    tap({ notification: { request } } as unknown as NotificationResponse);
  }
  expect(opened.mock.calls).toMatchObject([[{ title: 'own' }]]);
});
