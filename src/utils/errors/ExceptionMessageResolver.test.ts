import { i18n, reInitI18n, type TextGroup } from '#/i18n';
import { ExceptionMessageResolver } from './ExceptionMessageResolver';

const STATUS = 'invalid_card_epayment_service_status_error';
const CHEQUE_USER = 'invalid_cheque_user_shahab_code_error';

beforeAll(() =>
  reInitI18n({
    'exceptions.shared': 'general',
    'exceptions.onlyGeneral': 'general only',
    'feature.exceptions.shared': 'of the feature',
    'feature.exceptions.limit.most': 'too much',
    'exceptions.limit': 'not that much',
    [`paymentScreen.exceptions.${STATUS}`]: 'The card is {0}',
    'cardEPaymentStatusTypes.WARM': 'warm',
    'exceptions.otp_generation_not_allowed_error': 'Wait {0}',
    [`exceptions.${CHEQUE_USER}`]: 'Shahab code of the {0}',
  }),
);
afterAll(() => reInitI18n());

/** The text groups of this test don't exist in the app, hence the cast. */
const explain = (failure: unknown, group?: string) =>
  ExceptionMessageResolver.getMessage(failure, group as TextGroup);

const error = (details: object) => ({ response: { data: { error: details } } });

test.each<[string, unknown, string | undefined, string | undefined]>([
  ['general', error({ key: 'shared' }), undefined, 'general'],
  ['of the feature', error({ key: 'shared' }), 'feature.exceptions', 'of the feature'],
  ['missing in the feature', error({ key: 'onlyGeneral' }), 'feature.exceptions', 'general only'],
  ['missing feature', error({ key: 'shared' }), 'no.such.section', 'general'],
  ['its reason', error({ key: 'limit', reason: 'most' }), 'feature.exceptions', 'too much'],
  ['an unknown reason', error({ key: 'limit', reason: 'odd' }), 'feature.exceptions', 'not that much'],
  [
    'the paying deposit',
    error({ key: 'deposit_number_error', reason: 'source' }),
    undefined,
    'The deposit that you chose is no longer available. Choose another one.',
  ],
  [
    'the paying card',
    error({ key: 'invalid_source_card_status_error' }),
    'feature.exceptions',
    "The card that you chose can't pay at the moment. Choose another one.",
  ],
  ['unknown key', error({ key: 'unheard' }), 'feature.exceptions', undefined],
  ['a key that names a section', error({ key: 'exceptions' }), 'feature', undefined],
  ['card status', error({ key: STATUS, reason: 'WARM' }), 'feature.exceptions', 'The card is warm'],
  ['unnamed card status', error({ key: STATUS, reason: 'ODD' }), undefined, 'The card is '],
  ['too soon', error({ key: 'otp_generation_not_allowed_error' }), undefined, 'Please try again later'],
  [
    "one of a cheque's people",
    error({ key: CHEQUE_USER, params: { chequeUser: 'SIGNER' } }),
    undefined,
    'Shahab code of the signer',
  ],
  ["a cheque's people in general", error({ key: CHEQUE_USER }), undefined, 'Invalid cheque user Shahab code'],
  ['local failure', new Error('offline'), 'feature.exceptions', undefined],
  ['nothing', undefined, undefined, undefined],
])('%s', (_, failure, prefix, text) => {
  expect(explain(failure, prefix)).toBe(text);
});

test('the time until the next one-time password is shown before any other text', () => {
  jest.useFakeTimers({ now: 1_000_000 });
  const wait = error({ key: 'shared', params: { nextValidStepTime: 1_090_000 } });
  const { minute, and, seconds } = i18n.general;
  expect(explain(wait, 'feature.exceptions')).toBe(`Wait 1 ${minute} ${and} 30 ${seconds}`);
  jest.useRealTimers();
});
