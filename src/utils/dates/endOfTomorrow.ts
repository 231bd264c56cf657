/** For lists without a chosen end: with a slow clock the newest records would be of the future. */
export function endOfTomorrow(): Date {
  const date = new Date();
  date.setDate(date.getDate() + 1);
  date.setHours(23, 59, 59, 999);
  return date;
}
