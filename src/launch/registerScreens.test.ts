import { ScreensName } from '#/app/ScreensName';
import { Navigation } from '#/platform/navigation';
import { registerScreens } from './registerScreens';

const namesIn = (group: object): string[] =>
  Object.values(group).flatMap((entry) => (typeof entry === 'string' ? [entry] : namesIn(entry)));

// The bank's menus may contain any of these names, which the compiler can't check.
test('every name in `ScreensName` has a registered screen', () => {
  const register = jest.spyOn(Navigation, 'register').mockImplementation(() => undefined);
  registerScreens();
  expect(register.mock.calls.map(([name]) => name).sort()).toEqual(namesIn(ScreensName).sort());
});
