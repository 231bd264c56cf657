/** Twelve names by position. A changed name turns a list into a record, so only `Object.values` lists both. */
interface MonthNames {
  readonly [position: number]: string;
}

export const calendarMonths: { readonly jalali: MonthNames; readonly gregorian: MonthNames } = {
  jalali: [
    'Farvardin',
    'Ordibehesht',
    'Khordad',
    'Tir',
    'Mordad',
    'Shahrivar',
    'Mehr',
    'Aban',
    'Azar',
    'Dey',
    'Bahman',
    'Esfand',
  ],
  gregorian: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
};
