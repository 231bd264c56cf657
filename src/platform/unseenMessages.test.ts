import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { onUnseenMessage } from './unseenMessages';

jest.mock('expo-notifications', () => ({}));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

test('no message is reported as done while another one is still being handled', async () => {
  AppState.currentState = 'background';
  const reading = new Map<unknown, { readonly end: () => void; readonly fail: (reason: Error) => void }>();
  onUnseenMessage(({ data }) => new Promise((end, fail) => reading.set(data.name, { end, fail })));
  const run = jest.mocked(defineTask).mock.calls[0]![1] as (event: object) => Promise<unknown>;
  const done: string[] = [];
  const receive = (name: string) =>
    void run({ data: { data: { name }, notification: null } })
      .catch(() => undefined)
      .then(() => done.push(name));
  const rest = () => new Promise((resolve) => setTimeout(resolve));

  receive('first');
  receive('second');
  reading.get('first')?.end();
  await rest();
  receive('third');
  reading.get('second')?.fail(new Error('Nobody can read it.'));
  await rest();
  expect(done).toEqual([]);
  reading.get('third')?.end();
  await rest();
  expect(done.sort()).toEqual(['first', 'second', 'third']);
});
