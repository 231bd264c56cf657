import { act, renderHook } from '@testing-library/react-native';
import { System } from '#/app/System';
import { logInAs } from '#/testing/logInAs';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { useDraft } from './useDraft';

const open = (subject = 'note 1') => renderHook(() => useDraft(subject, ''));

function typeAndExpire(text: string): void {
  const { result, unmount } = open();
  act(() => result.current[1](text));
  void sessionRecovery.renew(sessionRecovery.getSender(), async () => undefined);
  unmount();
}

beforeEach(() => {
  logInAs('A');
  System.getInstance().screenScope = undefined;
});
afterEach(() => SessionManager.clearData());

test('a draft on a sheet that a new login has closed comes back once, on the sheet about the same subject', () => {
  typeAndExpire('for the rent');
  logInAs('A', { cookie: 'A=2' });
  sessionRecovery.finish();
  expect(open('note 2').result.current[0]).toBe('');
  expect(open().result.current[0]).toBe('for the rent');
  expect(open().result.current[0]).toBe('');
});

test('a draft is never shown to the next customer', () => {
  typeAndExpire('for the rent');
  SessionManager.clearData();
  logInAs('B');
  expect(open().result.current[0]).toBe('');
});
