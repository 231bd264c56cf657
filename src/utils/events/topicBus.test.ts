import { listenToTopics, publish, type TopicMessage } from './topicBus';

test('messages reach all present listeners, topic by topic, even if one of them throws an error', () => {
  jest.useFakeTimers();
  const heard: unknown[] = [];
  const listen = (name: string) => (message: TopicMessage) =>
    heard.push([name, message.topic, message.data, message.error]);
  publish(['cards'], 'too early');
  const stops = [
    listenToTopics(['cards'], () => {
      throw new Error('broken');
    }),
    listenToTopics(['cards', 'deposits'], listen('both')),
    listenToTopics(['deposits'], listen('one')),
  ];
  publish(['deposits', 'cards'], 1, 'offline');
  stops.forEach((stop) => stop.remove());
  publish(['cards'], 'too late');
  expect(heard).toEqual([
    ['both', 'deposits', 1, 'offline'],
    ['one', 'deposits', 1, 'offline'],
    ['both', 'cards', 1, 'offline'],
  ]);
  expect(() => jest.runAllTimers()).toThrow('broken');
  jest.useRealTimers();
});
