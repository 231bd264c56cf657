import { createHash } from 'node:crypto';
import { MACHINES, OFFICES, type Spot } from '../branches';
import { operation } from '../operation';
import { Refusal } from '../refusal';

/**
 * An app that already has the present list of branches or cash machines, as its hash shows, isn't sent the list again.
 */
function listPlaces(content: readonly object[], known?: string) {
  const hash = createHash('sha256').update(JSON.stringify(content)).digest('hex').slice(0, 16);
  if (known === hash) throw new Refusal('not_modified', { status: 304 });
  return { content, hash };
}

const toPlace = ([latitude, longitude]: Spot) => ({
  latitude: String(latitude),
  longitude: String(longitude),
});

export const branchOperations = [
  operation({
    method: 'GET',
    path: 'map/branch',
    access: 'session',
    fields: { hash: 'text?' },
    answer: ({ input, language }) =>
      listPlaces(
        OFFICES.map(({ code, name, address, phoneNumber, faxNumber, spot }) => ({
          code,
          // Some builds of the app show `name`, others `foreignName`, so both hold the name in the customer's language.
          name: name[language],
          foreignName: name[language],
          address: address[language],
          phoneNumber,
          faxNumber,
          ...toPlace(spot),
        })),
        input.hash,
      ),
  }),

  operation({
    method: 'GET',
    path: 'map/atm',
    access: 'session',
    fields: { hash: 'text?' },
    answer: ({ input }) => listPlaces(MACHINES.map(toPlace), input.hash),
  }),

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
      const wanted = searchText.toLowerCase();
      const found = OFFICES.filter(
        ({ code, name }) => code.includes(wanted) || name[language].toLowerCase().includes(wanted),
      );
      const branches = found.slice(offset, offset + length).map((office) => ({
        code: office.code,
        name: office.name[language],
        cityName: office.city[language],
        address: office.address[language],
        phoneNumber: office.phoneNumber,
        fax: office.faxNumber,
      }));
      return { branches, totalRecordCount: found.length };
    },
  }),
];
