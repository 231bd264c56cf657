import { OFFICES } from '../branches';
import { operation } from '../operation';

export const branchOperations = [
  operation({
    method: 'POST',
    path: 'branch/list',
    access: 'session',
    fields: {
      length: 'number',
      offset: 'number',
      searchText: 'text?',
      showVisitableBranches: 'flag?',
      isForInauguration: 'flag?',
      currency: 'text?',
      depositType: 'text?',
    },
    answer({ input: { length, offset, searchText = '' }, language }) {
      const found = OFFICES.filter(
        ({ code, name }) => code.includes(searchText) || name[language].includes(searchText),
      );
      const branches = found.slice(offset, offset + length).map(({ code, name, city, address }) => ({
        code,
        name: name[language],
        cityName: city[language],
        address: address[language],
      }));
      return { branches, totalRecordCount: found.length };
    },
  }),
];
