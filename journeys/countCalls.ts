import type { Customer } from './support';

/** How often the app has called this operation of the bank. */
export const countCalls = async ({ control }: Customer, path: string): Promise<number> =>
  (await control<{ readonly url: string }[]>('log')).filter(({ url }) => url.endsWith(path)).length;
