/**
 * The names of the twelve months. The bank can change single names, which turns the array into an object. Read them
 * with `Object.values`, which works for both.
 */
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
