import type { Customer } from '../customers';
import { MENUS } from '../menus';
import { operation } from '../operation';
import { illegalRequest } from '../refusal';

const CATEGORY = 'favorite_menu';

const layouts = new WeakMap<Customer, readonly unknown[]>();

/** The favourite menu entries of the customer `demo` when the bank opens. */
const FIRST = { LoanManagement: 'darkPurple', CalculateIban: 'yellow' } as const;

const firstLayout = ({ username }: Customer): readonly unknown[] =>
  username === 'demo'
    ? Object.entries(FIRST).map(([name, color]) => ({
        ...MENUS.HomeMenus.find((item) => item.name === name),
        color,
      }))
    : [];

const checkCategory = (category: string): void => {
  if (category !== CATEGORY) throw illegalRequest(`There are no favourites of "${category}".`);
};

export const favouriteMenuOperations = [
  operation({
    method: 'POST',
    path: 'favorite/list',
    access: 'customer',
    fields: { category: 'text' },
    answer({ customer, input }) {
      checkCategory(input.category);
      return { favoriteList: layouts.get(customer) ?? firstLayout(customer) };
    },
  }),

  operation({
    method: 'POST',
    path: 'favorite/save',
    access: 'customer',
    fields: { category: 'text', version: 'number', layout: 'list' },
    answer({ customer, input }) {
      checkCategory(input.category);
      layouts.set(customer, input.layout);
    },
  }),
];
