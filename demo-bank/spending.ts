/*
 * Assigns ledger lines to spending categories and lists the categories for selection. Both
 * `categorize` and `listCategories` number the groups through `groupsOf`, so an id from the list
 * means the same group as an id found for a line. Those ids come from the order of the groups in
 * the table: putting a new group before others changes the ids of the ones after it.
 */
import type { Line } from './ledger';
import { text, type Text } from './texts';

/**
 * The keys of `groups` are the names that postings write after the slash. The category's own group
 * isn't among them, because `groupsOf` adds it.
 */
interface Category {
  readonly id: number;
  readonly title: Text;
  readonly groups: Readonly<Record<string, Text>>;
}

const category = (id: number, title: Text, groups: Category['groups'] = {}): Category => ({
  id,
  title,
  groups,
});

/** What money is spent on or comes from. A posting names a category, or a group of it: "nutrition/bakery". */
const CATEGORIES: Readonly<Record<string, Category | undefined>> = {
  agriculture: category(1, text('کشاورزی', 'Agriculture')),
  veterinary: category(2, text('دامپزشکی', 'Pets')),
  structural: category(3, text('ساختمان', 'Construction')),
  transportation: category(4, text('حمل‌ونقل', 'Transport'), {
    taxi: text('تاکسی', 'Taxi'),
    petrol: text('سوخت', 'Petrol'),
  }),
  medical: category(5, text('پزشکی و سلامت', 'Health'), { pharmacy: text('داروخانه', 'Pharmacy') }),
  artistic: category(6, text('هنر', 'Art')),
  sports: category(7, text('ورزش', 'Sports'), { gym: text('باشگاه', 'Gym') }),
  tourist: category(8, text('سفر', 'Travel')),
  religious: category(9, text('نیکوکاری', 'Charity')),
  governmental: category(10, text('خدمات دولتی', 'Public services')),
  training: category(11, text('آموزش و فرهنگ', 'Education'), { books: text('کتاب', 'Books') }),
  official: category(12, text('لوازم اداری', 'Office')),
  computerize: category(13, text('رایانه', 'Computers')),
  cleaning: category(14, text('نظافت', 'Cleaning')),
  repairing: category(15, text('تعمیرات', 'Repairs')),
  cloth: category(16, text('پوشاک', 'Clothes')),
  financial: category(17, text('امور مالی', 'Finance'), {
    transfer: text('انتقال وجه', 'Transfer'),
    loan: text('تسهیلات', 'Loan'),
  }),
  jewelry: category(18, text('طلا و جواهر', 'Jewellery')),
  domestic: category(19, text('خانه و لوازم خانگی', 'Home'), {
    rent: text('اجاره', 'Rent'),
    goods: text('لوازم خانه', 'Household goods'),
  }),
  nutrition: category(20, text('خوراک و سوپرمارکت', 'Food'), {
    supermarket: text('سوپرمارکت', 'Supermarket'),
    greengrocer: text('میوه و تره‌بار', 'Greengrocer'),
    bakery: text('نانوایی', 'Bakery'),
    pastry: text('قنادی', 'Pastry shop'),
    restaurant: text('رستوران', 'Restaurant'),
  }),
  car: category(21, text('خودرو', 'Car')),
  other: category(22, text('سایر', 'Other')),
  expense: category(23, text('برداشت نقدی و کارمزد', 'Cash and fees'), {
    cash: text('برداشت نقدی', 'Cash'),
    commission: text('کارمزد', 'Commission'),
  }),
  income: category(24, text('درآمد', 'Income'), {
    salary: text('حقوق', 'Salary'),
    interest: text('سود سپرده', 'Interest'),
  }),
};

/** The first group has the name of the category itself, and takes postings that name no group. */
const groupsOf = ({ id, title, groups }: Category) =>
  [['', title] as const, ...Object.entries(groups)].map(([name, groupTitle], index) => ({
    id: String(id * 100 + index),
    name,
    title: groupTitle,
  }));

/**
 * The table's type allows undefined so that lookups by any name have to be checked; `flatMap`
 * drops such entries for the compiler's sake.
 */
export const listCategories = () =>
  Object.values(CATEGORIES).flatMap((found) =>
    found ? [{ id: String(found.id), title: found.title, groups: groupsOf(found) }] : [],
  );

/** Finds the category of a line. One posting is an expense for the payer and an income for the payee. */
export function categorize({ amount, posting }: Line) {
  // "nutrition/bakery" gives category 20 and, as bakery is the third named group, group id 2003.
  // Plain "nutrition" leaves the group name empty and gives 2000.
  const [name = '', groupName = ''] = posting.category.split('/');
  // Only "expense" is turned round for the payee. Other categories stay the same whether money
  // comes or goes.
  const found = CATEGORIES[amount > 0 && name === 'expense' ? 'income' : name];
  if (!found) throw new Error(`"${posting.text.en}" is for "${posting.category}", which is no category.`);
  const groups = groupsOf(found);
  // An unknown group falls back to the category's own. A received "expense/commission" becomes
  // income, which has no group "commission", so its group id is 2400.
  const group = groups.find((one) => one.name === groupName) ?? groups[0];
  // `groupsOf` puts the category's own group first, so the list is never empty; the check narrows
  // the type.
  if (!group) throw new Error(`"${name}" has no groups.`);
  return { id: String(found.id), title: found.title, group };
}
