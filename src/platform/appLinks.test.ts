import { AppState, type AppStateStatus, Linking } from 'react-native';
import { awaitFirstLink, takeFirstLink } from './appLinks';

test('if a message started the app, the link that opens it counts as its first link, and later links don’t', async () => {
  const opened = jest.spyOn(Linking, 'addEventListener');
  const moved = jest.spyOn(AppState, 'addEventListener');
  const remove = jest.fn();
  opened.mockReturnValue({ remove } as unknown as ReturnType<typeof Linking.addEventListener>);
  AppState.currentState = 'background';
  awaitFirstLink();
  opened.mock.calls[0]?.[1]({ url: 'zarvin://activate?token=1' });
  expect(remove).not.toHaveBeenCalled();
  for (const [, tell] of moved.mock.calls) (tell as (state: AppStateStatus) => void)('active');
  await Promise.resolve();
  expect(remove).toHaveBeenCalled();
  expect(await takeFirstLink()).toBe('zarvin://activate?token=1');
  expect(await takeFirstLink()).toBeUndefined();
});
