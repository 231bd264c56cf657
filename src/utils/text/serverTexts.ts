const CHANNEL_ENDING = '_CHANNEL_MANAGER';
const LETTERS_AND_DIGITS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';

function resolvePermissionName(name: string): string {
  if (name.endsWith(CHANNEL_ENDING)) return name.slice(0, -CHANNEL_ENDING.length);
  const end = name.indexOf('_');
  return end < 0 ? name : `${name.slice(0, end)}_AG`;
}

/** Converts the server's permission names to those that the app's rules use. */
export const resolvePermissionNames = (names: readonly string[]): string[] =>
  names.map(resolvePermissionName);

/** An ID by which the bank finds a request in its logs. It is unique enough for that, and no secret. */
export function trackIdGenerator(length: number): string {
  const letters = Array.from(
    { length: length - 3 },
    () => LETTERS_AND_DIGITS[Math.floor(Math.random() * LETTERS_AND_DIGITS.length)],
  );
  return `${letters.join('')}${Date.now() % 1000}`;
}
