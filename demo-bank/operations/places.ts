import { operation } from '../operation';
import { type Place, PROVINCES } from '../places';
import { illegalRequest } from '../refusal';
import type { Language } from '../texts';

const describe = ({ code, name }: Place, language: Language) => ({ code, title: name[language] });

export const placeOperations = [
  operation({
    method: 'GET',
    path: 'customers/getCustomerDetail',
    access: 'customer',
    answer: ({ customer, language }) => ({
      addresses: customer.addresses.map(({ id, address, postalCode }) => ({
        title: address[language],
        value: id,
        postalAddress: address[language],
        postalCode,
      })),
    }),
  }),

  operation({
    method: 'POST',
    path: 'customers/getProvinces',
    access: 'session',
    fields: { offset: 'number', length: 'number' },
    answer: ({ input: { offset, length }, language }) => ({
      provinces: PROVINCES.slice(offset, offset + length).map((province) => describe(province, language)),
    }),
  }),

  operation({
    method: 'POST',
    path: 'customers/getCities',
    access: 'session',
    fields: { provinceCode: 'text', offset: 'number', length: 'number' },
    answer({ input: { provinceCode, offset, length }, language }) {
      const province = PROVINCES.find(({ code }) => code === provinceCode);
      if (!province) throw illegalRequest(`There is no province "${provinceCode}".`);
      return {
        cities: province.cities.slice(offset, offset + length).map((city) => describe(city, language)),
      };
    },
  }),
];
