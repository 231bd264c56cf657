import { ViewUtils } from './ViewUtils';

const IBAN = '030560849010400001263570';

test.each([
  ['کارت ۶۰۳۷-۹۹۱۶-۵۰۱۴-۶۸۲۹', { type: 'CARD', value: '6037991650146829' }],
  [`IR${IBAN}`, { type: 'IBAN', value: IBAN }],
  ['{"type":"card","value":"6037991650146829"}', { type: 'card', value: '6037991650146829' }],
  [`{"type":"iban","value":"IR${IBAN}"}`, { type: 'IBAN', value: IBAN }],
  // Read as a number, these digits would be rounded to another card.
  ['{"type":"card","value":9900011650146821}', { type: 'CARD', value: '9900011650146821' }],
  ['null', undefined],
  ['https://example.com', undefined],
])('the account or card in the scanned code "%s"', (data, destination) => {
  expect(ViewUtils.decideToShowTransferDestination({ data })).toEqual(destination);
});
