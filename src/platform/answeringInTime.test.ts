import { answeringInTime } from './answeringInTime';

test('operations of a secure store that doesn’t answer fail after a while, but the one that asks for face or finger waits for the customer', async () => {
  jest.useFakeTimers();
  const forEver = () => new Promise<string>(() => undefined);
  const store = answeringInTime({ remove: forEver, get: forEver, has: async (name: string) => name }, 'get');
  expect(await store.has('a')).toBe('a');
  const outcome = jest.fn();
  store.remove().catch(() => outcome('removal'));
  store.get().catch(() => outcome('question'));
  await jest.advanceTimersByTimeAsync(4_900);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(outcome.mock.calls).toEqual([['removal']]);
  jest.useRealTimers();
});
