import { i18n } from '#/i18n';
import { explainKartablError } from './explainKartablError';
import { describeService } from './serviceFacts';

const read = (details: object) =>
  describeService({ ...details }, 'IRR').map(({ title, facts }) => [
    title,
    ...facts.map(({ label, value }) => `${label}: ${value}`),
  ]);

test('for any service, each field with a label is shown in the order of the labels, and each person in a group of his own', () => {
  expect(
    read({
      receivers: [
        { nationalId: '0065412891', name: 'Zahra Karimi', personalityType: 'ACTUAL' },
        { name: 'Parto Khavar', personalityType: 'LEGAL' },
      ],
      termType: 'WEEKLY',
      secret: 'of the bank alone',
      description: '',
      ignoreError: false,
      amount: 2_450_000,
      billPaymentIds: ['7748317400122', '2310448200136'],
      dueDate: Date.UTC(2026, 2, 21, 12),
    }),
  ).toEqual([
    [
      undefined,
      'Amount: 2,450,000 Rial',
      'Period between each money transfer: Week',
      'Continue on error: No',
      'Bills: 7748317400122\n2310448200136',
      'Cheque date: 21 March 2026',
    ],
    ['Receivers 1', 'Name: Zahra Karimi', 'National ID: 0065412891', 'Person type: Actual'],
    ['Receivers 2', 'Name: Parto Khavar', 'Person type: Legal'],
  ]);
});

const policies = i18n.transfer.exceptions.policy_violated_error;
const causes = i18n.transferReport.transferProblemType;

test.each([
  [
    { key: 'policy_violated_error', reason: 'maxAmountPolicy', params: { maxAmount: 500_000 } },
    `${policies.maxAmountPolicy}. \nMaximum Amount: 500,000 Rial`,
  ],
  [{ key: 'rtgs_policy_violated_error', reason: 'minAmountPolicy' }, policies.minAmountPolicy],
  [{ key: 'policy_violated_error', reason: 'unheardOfPolicy' }, policies.defaultPolicyErrorMessage],
  [{ key: 'insufficient_funds_error' }, causes.INSUFFICIENT_FUNDS],
  [{ key: 'deposit_number_error', reason: 'source' }, causes.ILLEGAL_SOURCE_DEPOSIT_STATE],
])(
  'the error %j about a request is explained to the customer, with the limit if the bank names one',
  (error, text) => {
    expect(explainKartablError(error)).toBe(text);
  },
);
