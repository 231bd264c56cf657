import { System } from '#/app/System';
import type { Operator } from '#/network/services/paymentServices';
import { recognise } from './operators';

const network = (operator: string, ...prefixes: string[]): Operator => ({
  operator,
  title: operator,
  prefixes,
  charges: [],
});
const OPERATORS = [network('mci', '0912', '0990'), network('irancell', '0935', '0990')];

function describeNumber(number: string): string {
  const found = recognise(number, OPERATORS);
  return found.is === 'known' ? `${found.operator.operator} ${found.missing}` : found.is;
}

test.each([
  ['', 'open'],
  ['0', 'open'],
  ['009', 'open'],
  ['+98', 'open'],
  ['+989', 'open'],
  ['091', 'open'],
  ['0912', 'mci 7'],
  ['0990', 'mci 7'],
  ['09121234567', 'mci 0'],
  ['091212345678', 'mci -1'],
  ['+989351112233', 'irancell 0'],
  ['+9809351112233', 'irancell 0'],
  ['00989351112233', 'irancell 0'],
  ['00980935111223', 'irancell 1'],
  ['0911', 'unknown'],
  ['8', 'unknown'],
  ['+44', 'unknown'],
])('the typed number "%s" is recognised as "%s"', (number, expected) => {
  System.getInstance().mivoServerConfigs.countryCode = '0098';
  expect(describeNumber(number)).toBe(expected);
});
