import { ScreensName } from './ScreensName';

const namesIn = (group: object): string[] =>
  Object.values(group).flatMap((entry) => (typeof entry === 'string' ? [entry] : namesIn(entry)));

test('no two screens have the same name', () => {
  const names = namesIn(ScreensName);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});
