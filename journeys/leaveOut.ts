import type { Customer } from './support';

function strip(value: unknown, names: readonly string[]): unknown {
  if (Array.isArray(value)) return value.map((one) => strip(one, names));
  if (typeof value !== 'object' || value === null) return value;
  const kept = Object.entries(value).filter(([name]) => !names.includes(name));
  return Object.fromEntries(kept.map(([name, one]) => [name, strip(one, names)]));
}

/**
 * Removes fields from the bank's answers from now on, by the path of the operation. Real banks may leave them out too.
 */
export async function leaveOut(
  { page, control }: Customer,
  fields: Readonly<Record<string, readonly string[]>>,
): Promise<void> {
  // Encrypted answers couldn't be changed on their way to the app.
  await control('configuration', { e2eActivate: false });
  for (const [path, names] of Object.entries(fields)) {
    await page.route(new RegExp(`/bank/${path}(\\?|$)`), async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, json: strip(await response.json(), names) });
    });
  }
  await page.reload();
}
