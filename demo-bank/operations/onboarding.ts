import { CARD_COMMISSION } from '../cards';
import { collect } from '../collect';
import type { DepositProduct } from '../depositProducts';
import { toMajor } from '../ledger';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { type Place, PROVINCES } from '../places';
import { FIRST_DEPOSITS } from '../Reception';
import { illegalRequest, Refusal } from '../refusal';
import { identifySigner } from '../signatures';
import { type Language, text } from '../texts';
import { checkNewPassword, checkNewUsername } from './account';
import { describeCustomer } from './login';
import { admitPayer } from './payers';
import { APP, isTaken, loginOf } from './signUp';

type Input = Readonly<Record<string, unknown>>;

const AUTHENTICATION = 85_000;
const CONTACT = 60_000;

interface Wish {
  readonly type: unknown;
  readonly amount: unknown;
  readonly wantsSms: unknown;
  readonly wantsCard: unknown;
}

/**
 * What a first deposit costs, including its first balance. Interest-free savings cost no fee for the identity check.
 */
function price({ type, amount, wantsSms, wantsCard }: Wish) {
  const product = FIRST_DEPOSITS.find(({ code }) => Number(code) === type);
  const fees = {
    INITIAL_BALANCE_OF_DEPOSIT: Number(amount ?? 0),
    AUTHENTICATION_COMMISSION: product && product.rate === undefined ? 0 : AUTHENTICATION,
    CONTACT_ACTIVATION_COMMISSION: wantsSms === true ? CONTACT : 0,
    INAUGURATION_DEPOSIT_COMMISSION: 0,
    REGISTER_CARD_COMMISSION: wantsCard === true ? CARD_COMMISSION : 0,
  };
  return { ...fees, TOTAL: Object.values(fees).reduce((sum, fee) => sum + fee, 0) };
}

const leastOf = ({ rate, minimum }: DepositProduct): number => (rate === undefined ? 0 : minimum);

const withCurrency = (amounts: Readonly<Record<string, number>>) =>
  Object.fromEntries(Object.entries(amounts).map(([name, amount]) => [name, { amount, currency: 'IRR' }]));

/** The registered address, which is the same for everybody in this demo. */
const HOME = text('تهران، خیابان شریعتی، کوچه یاس، پلاک ۱۴', '14 Yas Alley, Shariati Street, Tehran');

const CITIES = PROVINCES.flatMap(({ cities }) => cities);

const RELIGIONS: readonly Place[] = [
  { code: '1', name: text('اسلام - شیعه', 'Islam, Shia') },
  { code: '2', name: text('اسلام - سنی', 'Islam, Sunni') },
  { code: '3', name: text('مسیحی', 'Christianity') },
  { code: '4', name: text('کلیمی', 'Judaism') },
  { code: '5', name: text('زرتشتی', 'Zoroastrianism') },
];
const JOBS: readonly Place[] = [
  { code: '11', name: text('آموزگار', 'Teacher') },
  { code: '12', name: text('پزشک', 'Physician') },
  { code: '13', name: text('مهندس', 'Engineer') },
  { code: '14', name: text('کارمند', 'Clerk') },
  { code: '15', name: text('کشاورز', 'Farmer') },
  { code: '16', name: text('دانشجو', 'Student') },
  { code: '17', name: text('شغل آزاد', 'Self-employed') },
];
const GRADES: readonly Place[] = [
  { code: '1', name: text('دیپلم', 'School diploma') },
  { code: '2', name: text('کارشناسی', 'Bachelor') },
  { code: '3', name: text('کارشناسی ارشد', 'Master') },
  { code: '4', name: text('دکتری', 'Doctorate') },
];

const found = (places: readonly Place[], wanted: string, language: Language) =>
  places.filter(({ name }) => name[language].toLowerCase().includes(wanted.toLowerCase()));

const PAGE = { offset: 'number', length: 'number' } as const;

function readWish(input: Call<'session', Input>['input']) {
  const { inaugurateDeposit, issueCard, activateSmsStatus, createCustomer } = input as Record<string, Input>;
  const { depositType, depositBranchCode, inaugurationAmount } = inaugurateDeposit ?? {};
  const product = FIRST_DEPOSITS.find(({ code }) => Number(code) === depositType);
  if (!product || !depositBranchCode) throw illegalRequest('The first deposit lacks its type or branch.');
  const amount = Number(inaugurationAmount ?? 0);
  if (amount < leastOf(product)) throw new Refusal('illegal_minimum_amount_exception');
  const { issueCardStatus, issueCardAddress, postalCode } = issueCard ?? {};
  const cardAddress = issueCardStatus
    ? { address: String(issueCardAddress ?? ''), postalCode: String(postalCode ?? '') }
    : undefined;
  if (cardAddress && !/^\d{10}$/.test(cardAddress.postalCode))
    throw illegalRequest('The card has no address.');
  const prices = price({
    type: depositType,
    amount,
    wantsSms: activateSmsStatus,
    wantsCard: issueCardStatus,
  });
  return { product, branchCode: String(depositBranchCode), cardAddress, prices, createCustomer };
}

/**
 * Operations for becoming a customer with a first deposit, and for new logins of people who prove by a certificate who
 * they are.
 */
export const onboardingOperations = [
  operation({
    method: 'POST',
    path: 'customers/thirdParty/stateInquiryDetail',
    access: 'session',
    fields: { authentication: 'record' },
    answer({ world, input, language }) {
      const nationalCode = identifySigner(input.authentication);
      const { state: requestState, error } = world.reception.find(nationalCode) ?? {};
      if (requestState === 'IN_PROGRESS') throw new Refusal('define_customer_process_in_progress_error');
      const customer = world.customers.find((one) => one.nationalCode === nationalCode);
      if (!customer) return { state: 'CREATE_CUSTOMER', requestState, error };
      const { deposits, username, password } = customer;
      if (deposits.length === 0) {
        const address = HOME[language];
        return { state: 'INAUGURATE_DEPOSIT', requestState, error, address, postalCode: '1948613725' };
      }
      return password
        ? { state: 'RESET_PASSWORD', username, commissionRequired: true }
        : { state: 'SIGN_UP', requestState, commissionRequired: false };
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/issueLocations',
    access: 'session',
    fields: { ...PAGE, name: 'text?' },
    answer({ input: { name = '', offset, length }, language }) {
      const places = found(CITIES, name, language);
      return {
        locations: places
          .slice(offset, offset + length)
          .map((place) => ({ code: place.code, name: place.name[language] })),
        totalRecordCount: places.length,
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/religions',
    access: 'session',
    fields: { name: 'text?' },
    answer({ input: { name = '' }, language }) {
      const religions = found(RELIGIONS, name, language);
      return {
        religions: religions.map((one) => ({ id: one.code, name: one.name[language] })),
        totalRecordCount: religions.length,
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/getJobs',
    access: 'session',
    fields: { name: 'text?', code: 'text?' },
    answer({ input: { name = '' }, language }) {
      const jobs = found(JOBS, name, language);
      return {
        jobs: jobs.map((one) => ({ code: one.code, name: one.name[language] })),
        totalRecordCount: jobs.length,
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/getBirthCertificateDomains',
    access: 'session',
    fields: PAGE,
    answer: ({ input: { offset, length }, language }) => ({
      certificateDomainList: PROVINCES.slice(offset, offset + length).map(({ code, name }) => ({
        code,
        name: name[language],
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'customers/getEducationGrades',
    access: 'session',
    fields: PAGE,
    answer: ({ input: { offset, length }, language }) => ({
      grades: GRADES.slice(offset, offset + length).map(({ code, name }) => ({
        gradeCode: code,
        gradeTitle: name[language],
      })),
      totalRecordCount: GRADES.length,
    }),
  }),

  operation({
    method: 'GET',
    path: 'deposit/authorizedDepositTypesList',
    access: 'session',
    answer: ({ language }) => ({
      depositTypes: FIRST_DEPOSITS.map((product) => ({
        type: Number(product.code),
        name: product.name[language],
        profitableDeposit: product.rate !== undefined,
        minimumApplicableAmount: leastOf(product),
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/getCommissions',
    access: 'session',
    fields: {
      customerState: 'text?',
      authentication: 'record?',
      defineCustomerInaugurateDeposit: 'record',
      activateSms: 'record',
      registerCard: 'record',
    },
    answer({ input }) {
      const { depositType: type, inaugurationAmount: amount } = input.defineCustomerInaugurateDeposit;
      return withCurrency(
        price({
          type,
          amount: amount || 0,
          wantsSms: input.activateSms.activateSmsStatus,
          wantsCard: input.registerCard.issueCardStatus,
        }),
      );
    },
  }),

  operation({
    method: 'GET',
    path: 'customers/thirdParty/getDefineCustomerPaymentPreview',
    access: 'session',
    answer: () => ({ paymentServiceId: '1900', paymentServiceName: 'FIRST_DEPOSIT' }),
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/defineCustomer',
    access: 'session',
    fields: {
      authentication: 'record',
      createCustomer: 'record?',
      inaugurateDeposit: 'record',
      activateSmsStatus: 'flag',
      issueCard: 'record',
      traceId: 'text?',
      cardInfo: 'record?',
    },
    answer(call) {
      const { world, input } = call;
      const nationalCode = identifySigner(input.authentication);
      if (world.reception.find(nationalCode)?.state === 'IN_PROGRESS') {
        throw new Refusal('define_customer_process_in_progress_error');
      }
      const customer = world.customers.find((one) => one.nationalCode === nationalCode);
      if (customer && customer.deposits.length > 0) throw new Refusal('invalid_customer_state_error');
      const { product, branchCode, cardAddress, prices, createCustomer } = readWish(input);
      if (!customer && !createCustomer?.birthLocationCode) throw illegalRequest('Who is he?');
      if (prices.TOTAL > 0) {
        const { pan, pin, cvv2, expireDate } = (input.cardInfo ?? {}) as Record<string, string | undefined>;
        const proof = { pan: pan ?? '', pin, cvv2, expirationDate: expireDate ?? undefined };
        const source = admitPayer({ ...call, input: proof }, 'DEFINE_CUSTOMER', prices.TOTAL);
        const words = text('افتتاح سپرده', 'Opening of a deposit');
        const account = OUTSIDE.firstDeposits;
        collect(world, undefined, source, { account, sum: prices.TOTAL, text: words });
        const fees = prices.AUTHENTICATION_COMMISSION + prices.CONTACT_ACTIVATION_COMMISSION;
        world.ledger.post({
          time: world.now(),
          category: 'expense',
          text: words,
          entries: [
            { account, amount: -fees },
            { account: OUTSIDE.commissions, amount: fees },
          ],
        });
      }
      world.reception.apply({
        nationalCode,
        mobileNumber: String(input.authentication.rawData),
        product,
        branchCode,
        paid: prices.INITIAL_BALANCE_OF_DEPOSIT + prices.REGISTER_CARD_COMMISSION,
        cardAddress,
      });
    },
  }),

  operation({
    method: 'POST',
    path: 'customers/thirdParty/signUpCustomer',
    access: 'session',
    fields: {
      rawData: 'text',
      signature: 'text',
      username: 'text',
      password: 'text',
      affectedChannels: 'list',
      traceId: 'text?',
    },
    answer({ world, session, input, language }) {
      const { username, password, affectedChannels } = input;
      const nationalCode = identifySigner(input);
      const customer = world.customers.find((one) => one.nationalCode === nationalCode);
      if (!customer || customer.deposits.length === 0) throw new Refusal('invalid_customer_state_error');
      const isReset = Boolean(customer.password);
      const names = affectedChannels.map((channel) => String((channel as Input).name));
      const channels = names.length > 0 ? names : [APP];
      for (const channel of channels) {
        const own = loginOf(customer, channel)?.username;
        if (own !== username && isTaken(world, channel, username))
          throw new Refusal('duplicate_entity_error');
      }
      if (!isReset) checkNewUsername(username);
      for (const channel of channels) checkNewPassword(password, channel);
      if (isReset) {
        const payer = customer.deposits.find(
          ({ currency, canBeSource, isJoint, number, blocked }) =>
            currency === 'IRR' &&
            canBeSource &&
            !isJoint &&
            toMajor(world.ledger.balance(number) - blocked, currency) >= AUTHENTICATION,
        );
        if (!payer) throw new Refusal('insufficient_funds_error');
        const source = { from: 'DEPOSIT', number: payer.number } as const;
        const words = text('کارمزد احراز هویت', 'Authentication fee');
        collect(world, customer, source, { account: OUTSIDE.commissions, sum: AUTHENTICATION, text: words });
      }
      for (const channel of channels) {
        if (channel === APP) Object.assign(customer, { username, password, passwordDays: 90 });
        else customer.otherLogins.set(channel, { username, password });
      }
      // A customer who has just chosen his first password is logged in without typing it again.
      const isLoggedIn = !isReset && channels.includes(APP);
      if (isLoggedIn) Object.assign(session, { stage: 'customer', customer });
      return { ...describeCustomer(customer, language), isLoggedIn };
    },
  }),
];
