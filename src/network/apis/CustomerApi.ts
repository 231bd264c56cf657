import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import { destinationOwner } from '../destinationOwner';
import type { Fields } from '../fields';
import { onboardingServices } from '../services/onboardingServices';

const { customer } = ApiMapping;

interface Owner {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly fullName?: string;
  readonly bankName?: string;
  readonly paymentStatus?: { readonly status?: string; readonly accountStatus?: string };
}

export const CustomerApi = {
  getCustomerDetail: api<{ addresses?: unknown[] }>(customer.getCustomerDetail).empty(),
  getProvinces: api<{ provinces: unknown[] }>(customer.getProvinces).record<Fields<'offset' | 'length'>>(),
  getCities: api<{ cities: unknown[] }>(customer.getCities).record<
    Fields<'provinceCode' | 'length' | 'offset'>
  >(),
  getBirthCertificateDomains: api<{ certificateDomainList: unknown[] }>(
    customer.getBirthCertificateDomains,
  ).record<Fields<'length' | 'offset'>>(),
  getEducationGrades: api(customer.getEducationGrades).record(),
  defineCustomerV2: onboardingServices.defineCustomerV2,
  customerInformation: api<Owner>(customer.customerInformation).from(
    (request: Fields<'pan?' | 'depositNumber?' | 'ibanNumber?' | 'payId?'>) =>
      destinationOwner(request, 'pan', 'depositNumber', 'ibanNumber', 'payId'),
  ),
  getPermissions: api<string[]>(customer.getPermissions).record<Fields<'version'>>(),
};
