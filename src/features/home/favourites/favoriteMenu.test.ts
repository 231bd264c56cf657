import { System } from '#/app/System';
import { arrange, changeTitle, resolveValidFavoriteList, toFavorite } from './favoriteMenu';

const service = (name: string) => ({ name, title: name });
const favorite = (name: string, rest = {}) => ({ name, title: name, color: 'blue', ...rest });
const MENU = [service('loans'), service('iban'), service('map')];

test('a service is shown once, and comes back to its place', () => {
  const names = (favorites: string[]) =>
    arrange(
      MENU,
      favorites.map((name) => favorite(name)),
    ).rest.map(({ name }) => name);
  expect(names(['iban'])).toEqual(['loans', 'map']);
  expect(names([])).toEqual(['loans', 'iban', 'map']);
});

test('what the menu has lost is dropped, but widgets may still come', () => {
  const widget = favorite('insurance', { urlId: 'https://widget.example', clientId: 'insurance' });
  const favorites = [favorite('map'), favorite('cheques'), widget];
  expect(resolveValidFavoriteList(MENU, favorites)).toEqual([favorite('map'), widget]);
  expect(arrange(MENU, favorites).shown).toEqual([favorite('map')]);
});

test('only the text of the current language changes, and a plain title is never emptied', () => {
  System.getInstance().themeConfig.localeSetting.currentLocale = 'en_us';
  expect(changeTitle({ fa_ir: 'شبا', en_us: 'IBAN' }, '')).toEqual({ fa_ir: 'شبا', en_us: '' });
  expect(changeTitle('I', '')).toBe('I');
});

test('an entry has no more than its service', () => {
  const item = {
    ...service('insurance'),
    icon: 'widget',
    flowId: '',
    urlId: 'u',
    clientId: 'c',
    viewType: 'EXTERNAL',
  };
  expect(toFavorite(item, 'Mine', 'red')).toEqual({
    name: 'insurance',
    icon: 'widget',
    title: 'Mine',
    color: 'red',
    urlId: 'u',
    clientId: 'c',
  });
});
