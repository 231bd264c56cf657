import { AppConstants } from '#/app/AppConstants';
import type { Amount } from '#/models/Amount';
import type { StateInquiryDetails } from '#/models/CustomerState';
import type { Fields } from '../fields';
import { pick } from '../operation';
import { binds, get, post } from './request';

export interface Commission {
  readonly amount?: Amount;
  readonly currency?: string;
}
/** Commissions by their purpose. "TOTAL" is the sum of all. */
export type Commissions = Readonly<Record<string, Commission | undefined>>;

type CommissionParams = Fields<'customerState?' | 'authenticate?' | 'defineCustomerInaugurateDeposit'> & {
  readonly activateSms: Fields<'activateSmsStatus?'>;
  readonly issueCard: Fields<'issueCardStatus?' | 'postalCode?' | 'issueCardAddress?'>;
};

/** An entry of a list from which new customers choose, such as places or jobs. */
export type Coded = { readonly code: string; readonly name: string };

const IDENTITY = [
  'religionCode',
  'issueLocationCode',
  'birthLocationCode',
  'jobCode',
  'educationCode',
  'birthCertificateDomainCode',
] as const;

type NewCustomer = Fields<
  | 'rawData'
  | 'signature'
  | 'customerState?'
  | `${(typeof IDENTITY)[number]}?`
  | 'depositBranchCode'
  | 'currency?'
  | 'inaugurationAmount'
  | 'pan?'
  | 'pin?'
  | 'cvv2?'
  | 'expireDate?'
  | 'activateSmsStatus'
  | 'issueCardStatus'
  | 'postalCode?'
  | 'issueCardAddress?'
  | 'certificateSigningRequest?'
  | 'traceId?'
> & {
  readonly depositType: number | undefined;
  readonly interestSettlementDay?: number | null;
};

/**
 * For people who want to become customers of the bank. They prove who they are by a digital signature over their mobile
 * number.
 */
export const onboardingServices = {
  stateInquiryDetails: post<StateInquiryDetails>('customers/thirdParty/stateInquiryDetail').from(
    (params: Fields<'rawData?' | 'signature?'>) => ({ authentication: pick(params, 'rawData', 'signature') }),
  ),
  getDefineCustomerCommissions: post<Commissions>('customers/thirdParty/getCommissions').from(
    ({ activateSms, issueCard, authenticate, ...params }: CommissionParams) => ({
      customerState: params.customerState,
      authentication: authenticate,
      defineCustomerInaugurateDeposit: params.defineCustomerInaugurateDeposit,
      activateSms: { activateSmsStatus: activateSms.activateSmsStatus === true },
      registerCard: pick(issueCard, 'issueCardStatus', 'postalCode', 'issueCardAddress'),
    }),
  ),
  getDefineCustomerPaymentPreview: get('customers/thirdParty/getDefineCustomerPaymentPreview').empty(),
  defineCustomerV2: binds('customers/thirdParty/defineCustomer').from((params: NewCustomer) => ({
    authentication: pick(params, 'rawData', 'signature'),
    createCustomer:
      params.customerState === AppConstants.DEFINE_CUSTOMER_STATE.CREATE_CUSTOMER
        ? pick(params, ...IDENTITY)
        : undefined,
    inaugurateDeposit: pick(
      params,
      'depositType',
      'depositBranchCode',
      'currency',
      'interestSettlementDay',
      'inaugurationAmount',
    ),
    cardInfo: params.pan ? pick(params, 'pan', 'pin', 'cvv2', 'expireDate') : undefined,
    activateSmsStatus: params.activateSmsStatus,
    issueCard: pick(params, 'issueCardStatus', 'postalCode', 'issueCardAddress'),
    certificateSigningRequest: params.certificateSigningRequest,
    traceId: params.traceId,
  })),
  /** If the answer has `isLoggedIn`, the present session already belongs to the new customer. */
  signUpCustomerOrResetPassword: binds('customers/thirdParty/signUpCustomer')
    .answers<{ cif?: string; nationalCode?: string; isLoggedIn?: boolean }>()
    .fields(
      'rawData',
      'signature',
      'username',
      'password',
      'affectedChannels',
      'certificateSigningRequest?',
      'traceId?',
    ),
  getIssueLocations: post<{ locations: readonly Coded[]; totalRecordCount?: number }>(
    'customers/thirdParty/issueLocations',
  ).fields('name?', 'offset?', 'length?'),
  getReligions: post<{ religions: readonly { id: string; name: string }[] }>(
    'customers/thirdParty/religions',
  ).fields('name?'),
  getJobs: post<{ jobs: readonly Coded[] }>('customers/thirdParty/getJobs').fields('name?', 'code?'),
};
