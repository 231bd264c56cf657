import { arrange, mergeHidden, toFavorite } from './favoriteMenu';

const service = (name: string) => ({ name, title: name });
const favorite = (name: string, rest = {}) => ({ name, title: name, color: 'blue', ...rest });
const MENU = [service('loans'), service('iban'), service('map')];

const names = (list: readonly { readonly name: string }[]) => list.map(({ name }) => name).join(' ');
const favorites = (list: string) => list.split(' ').map((name) => favorite(name));

test.each([
  ['iban', 'iban', 'loans map'],
  ['widget map', 'map', 'loans iban'],
  ['', '', 'loans iban map'],
])('the favourites "%s" are shown as "%s", and the other services "%s" below them', (held, shown, rest) => {
  const arranged = arrange(MENU, favorites(held));
  expect([names(arranged.shown), names(arranged.rest)]).toEqual([shown, rest]);
});

test.each([
  ['map widget iban', 'iban map', 'iban widget map', 'another order'],
  ['map widget iban', 'iban', 'iban widget', 'one less'],
  [
    'widget map iban loans',
    'map iban loans card',
    'widget map iban loans card',
    'one more than there is room for',
  ],
])(
  'hidden favourites of "%s" keep their place: arranging the visible ones as "%s" gives "%s" (%s)',
  (held, after, expected) => {
    const before = favorites(held).filter(({ name }) => name !== 'widget');
    expect(names(mergeHidden(favorites(held), before, favorites(after)))).toBe(expected);
  },
);

test('a favourite copies only the fields that its service has', () => {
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
