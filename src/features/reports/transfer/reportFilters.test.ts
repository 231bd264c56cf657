import { reportFilters } from './reportFilters';
import { REPORT_URLS } from './reportDescriptors';

const formOf = (report: keyof typeof REPORT_URLS) => reportFilters[REPORT_URLS[report]]!;

test('a search includes its first and last day completely, in the phone’s time zone', () => {
  const request = formOf('rtgs').toRequest({
    fromDate: '2024-03-20',
    toDate: '2024-03-21',
    bank: '{"id":"012","name":"Mellat Bank"}',
  });
  expect(request).toEqual({
    bank: { name: 'Mellat Bank', code: '012' },
    fromDate: new Date(2024, 2, 20),
    toDate: new Date(2024, 2, 21, 23, 59, 59, 59),
  });
  expect(JSON.stringify(formOf('rtgs').toRequest({}))).toBe('{"bank":{}}');
});

test.each([
  ['rtgs', { fromDate: '2024-03-20' }, 'Please choose time period'],
  ['rtgs', { fromDate: '2024-03-21', toDate: '2024-03-20' }, 'Selected register date range is not correct'],
  ['rtgs', { fromDate: '2024-03-20', toDate: '2024-03-20' }, undefined],
  ['continuous', { minAmount: '2000000', maxAmount: '1000000' }, 'Selected amount range is not correct'],
  ['continuous', { minAmount: '2000000' }, undefined],
  ['ach', { ibanNumber: '12'.repeat(11) }, 'Invalid Iban number'],
  [
    'ach',
    {
      fromTransactionAmount: '9',
      toTransactionAmount: '1',
      fromIssueDate: '2024-03-21',
      toIssueDate: '2024-03-20',
    },
    'Selected issue date range is not correct',
  ],
] as const)('%s by %j: %s', (report, filter, mistake) => expect(formOf(report).check(filter)).toBe(mistake));

test('the request for orders to other banks has the IBAN with its country code, and a list of states', () => {
  expect(formOf('ach').toRequest({ ibanNumber: '12', status: 'SETTLED' })).toMatchObject({
    ibanNumber: 'IR12',
    status: ['SETTLED'],
  });
});
