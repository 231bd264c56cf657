import { readEdition, readEditions } from './readEditions';

const root = `${__dirname}/..`;

test('an edition takes over what it does not state, and keeps its own name', () => {
  const edition = readEdition('zarvin-v1', root);
  expect(edition.page).toBe('/v1/');
  expect(edition.build).toMatchObject({
    EDITION: 'zarvin-v1',
    APP_THEME: 'BASIC',
    DEFAULT_LANGUAGE: 'en_us',
    BANK_ID: 'zarvin',
    COUNTRY_CODE: '98',
  });
});

test('every edition has a page of its own, and a name cannot lead out of the folder', () => {
  const pages = readEditions(root).map(({ page }) => page);
  expect(new Set(pages).size).toBe(pages.length);
  expect(() => readEdition('../src', root)).toThrow('no name of an edition');
});
