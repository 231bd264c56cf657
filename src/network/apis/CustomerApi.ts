import { AppConstants } from '#/app/AppConstants';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { destinationOwner } from '../destinationOwner';
import { type Loose, pick } from '../operation';

const { customer } = ApiMapping;

const IDENTITY = [
  'religionCode',
  'issueLocationCode',
  'birthLocationCode',
  'jobCode',
  'educationCode',
  'birthCertificateDomainCode',
] as const;
const DEPOSIT = [
  'depositType',
  'depositBranchCode',
  'currency',
  'interestSettlementDay',
  'inaugurationAmount',
] as const;
const CARD = ['pan', 'pin', 'cvv2', 'expireDate'] as const;
const CARD_ISSUE = ['issueCardStatus', 'postalCode', 'issueCardAddress'] as const;

type NewCustomer = Loose<
  | (typeof IDENTITY | typeof DEPOSIT | typeof CARD | typeof CARD_ISSUE)[number]
  | 'rawData'
  | 'signature'
  | 'customerState'
  | 'activateSmsStatus'
  | 'certificateSigningRequest'
  | 'traceId'
>;

interface Owner {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly fullName?: string;
  readonly bankName?: string;
  readonly paymentStatus?: { readonly status?: string; readonly accountStatus?: string };
}

export const CustomerApi = {
  getCustomerDetail: api<{ addresses?: unknown[] }>(customer.getCustomerDetail).empty(),
  getProvinces: api<{ provinces: unknown[] }>(customer.getProvinces).record<Loose<'offset' | 'length'>>(),
  getCities: api<{ cities: unknown[] }>(customer.getCities).record<
    Loose<'provinceCode' | 'length' | 'offset'>
  >(),
  getBirthCertificateDomains: api<{ certificateDomainList: unknown[] }>(
    customer.getBirthCertificateDomains,
  ).record<Loose<'length' | 'offset'>>(),
  getEducationGrades: api(customer.getEducationGrades).record(),
  defineCustomerV2: command('binds', customer.defineCustomerV2).from((request: NewCustomer) => ({
    authentication: pick(request, 'rawData', 'signature'),
    createCustomer:
      request.customerState === AppConstants.DEFINE_CUSTOMER_STATE.CREATE_CUSTOMER
        ? pick(request, ...IDENTITY)
        : undefined,
    inaugurateDeposit: pick(request, ...DEPOSIT),
    activateSmsStatus: request.activateSmsStatus,
    issueCard: pick(request, ...CARD_ISSUE),
    certificateSigningRequest: request.certificateSigningRequest,
    traceId: request.traceId,
    cardInfo: request.pan ? pick(request, ...CARD) : undefined,
  })),
  customerInformation: api<Owner>(customer.customerInformation).from(
    (request: Loose<'pan' | 'depositNumber' | 'ibanNumber' | 'payId'>) =>
      destinationOwner(request, 'pan', 'depositNumber', 'ibanNumber', 'payId'),
  ),
  getPermissions: api<string[]>(customer.getPermissions).record<Loose<'version'>>(),
};
