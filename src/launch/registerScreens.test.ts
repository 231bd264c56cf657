import { ScreensName } from '#/app/ScreensName';
import { Navigation } from '#/platform/navigation';
import { registerScreens } from './registerScreens';

const namesIn = (group: object): string[] =>
  Object.values(group).flatMap((entry) => (typeof entry === 'string' ? [entry] : namesIn(entry)));

// The bank's menus may name any of them, which no compiler sees.
test('every name leads to a screen', () => {
  const register = jest.spyOn(Navigation, 'register').mockImplementation(() => undefined);
  registerScreens();
  expect(register.mock.calls.map(([name]) => name).sort()).toEqual(namesIn(ScreensName).sort());
});
