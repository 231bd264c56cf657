import { calculatePasswordStrengthLevel } from './passwordStrength';

test.each([
  ['', 0],
  ['aaa', 0],
  ['abc', 0.4],
  ['a b c', 1.7],
  ['12345678', 0.6],
  ['!@#', 3.1],
  ['A1!b2@C3dm', 10],
])('the password %j is rated %d', (password, level) => {
  expect(calculatePasswordStrengthLevel(password)).toBeCloseTo(level, 5);
});
