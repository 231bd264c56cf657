import { directionOf } from './PushRecord';

test.each([
  ['Income: 5,000,000 Rial', 'incomes'],
  ['Expense: 5,000,000 Rial\nTo: Income Partners Ltd', 'expenses'],
  ['Income: 5,000,000 Rial\nFor: Expense report', 'incomes'],
  ['Your card is ready', undefined],
])('the direction of the money in the message %j', (body, direction) => {
  expect(directionOf(body)).toBe(direction);
});
