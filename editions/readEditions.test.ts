import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readEdition, readEditions } from './readEditions';

const root = `${__dirname}/..`;

test('an edition inherits all values that it doesn’t set, but not the name', () => {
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

test('an edition’s texts replace those of the edition that it extends', () => {
  const other = mkdtempSync(join(tmpdir(), 'editions-'));
  const phone = { name: 'Bank', scheme: 'bank' };
  const colours = { primary: '#000000' };
  const write = (name: string, edition: object, texts: object) => {
    mkdirSync(join(other, 'editions', name), { recursive: true });
    writeFileSync(join(other, 'editions', name, 'edition.json'), JSON.stringify(edition));
    writeFileSync(join(other, 'editions', name, 'texts.json'), JSON.stringify(texts));
  };
  write('first', { page: '/', phone, colours }, { en: { login: { signIn: 'Enter', signUp: 'Join' } } });
  write('second', { extends: 'first', page: '/2/' }, { en: { login: { signIn: 'Come in' } } });
  const { STRING_OVERLAY } = readEdition('second', other).build;
  rmSync(other, { recursive: true });
  expect(JSON.parse(STRING_OVERLAY ?? '')).toEqual({ en: { login: { signIn: 'Come in', signUp: 'Join' } } });
});
