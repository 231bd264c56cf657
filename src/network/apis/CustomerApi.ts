import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { customerServices } from '../services/customerServices';
import { type Coded, onboardingServices } from '../services/onboardingServices';

const { customer } = ApiMapping;

/** An address that the bank knows of the customer. */
export interface KnownAddress {
  readonly title: string;
  readonly postalCode: string;
}

/** A province or a city, as the bank lists them. */
export interface Place {
  readonly code: string;
  readonly title: string;
}

export const CustomerApi = {
  getCustomerDetail: api<{ addresses?: readonly KnownAddress[] }>(customer.getCustomerDetail).empty(),
  getProvinces: api<{ provinces: readonly Place[] }>(customer.getProvinces).record<
    Fields<'offset' | 'length'>
  >(),
  getCities: api<{ cities: readonly Place[] }>(customer.getCities).record<
    Fields<'provinceCode' | 'length' | 'offset'>
  >(),
  getBirthCertificateDomains: api<{ certificateDomainList: readonly Coded[] }>(
    customer.getBirthCertificateDomains,
  ).record<Fields<'length' | 'offset'>>(),
  getEducationGrades: api<{ grades: readonly { gradeCode: string; gradeTitle: string }[] }>(
    customer.getEducationGrades,
  ).record(),
  defineCustomerV2: onboardingServices.defineCustomerV2,
  customerInformation: customerServices.getCustomerInfo,
  getPermissions: ({ version }: Fields<'version'>) => customerServices.getPermissions(version),
};
