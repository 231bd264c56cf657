import type { Customer } from './support';

function strip(value: unknown, names: readonly string[]): unknown {
  if (Array.isArray(value)) return value.map((one) => strip(one, names));
  if (typeof value !== 'object' || value === null) return value;
  const kept = Object.entries(value).filter(([name]) => !names.includes(name));
  return Object.fromEntries(kept.map(([name, one]) => [name, strip(one, names)]));
}

/** From now on the bank's answers lack these fields, as a real one's may, by the path of their operation. */
export async function leaveOut(
  { page, control }: Customer,
  fields: Readonly<Record<string, readonly string[]>>,
): Promise<void> {
  // What is sealed can't be changed on its way.
  await control('configuration', { e2eActivate: false });
  for (const [path, names] of Object.entries(fields)) {
    await page.route(new RegExp(`/bank/${path}(\\?|$)`), async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, json: strip(await response.json(), names) });
    });
  }
  await page.reload();
}
