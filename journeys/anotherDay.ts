import type { BrowserContext } from 'playwright-core';

/** Such as 2027-03-20T20:40Z, by which Tehran has a new year: what is "recent" and "this month" depends on the day. */
const { TODAY } = process.env;
const ahead = TODAY ? Date.parse(TODAY) - Date.now() : 0;

/** Runs here for the bank, and in browsers: there the compiler's help for functions with names is missing. */
export function moveClock(time: number): void {
  const { now } = Date;
  const clock: ProxyHandler<DateConstructor> = {};
  clock.construct = (real, values, maker) =>
    Reflect.construct(real, values.length ? values : [now() + time], maker) as Date;
  clock.get = (real, key) => (key === 'now' ? () => now() + time : (Reflect.get(real, key) as unknown));
  globalThis.Date = new Proxy(Date, clock);
}

if (ahead) moveClock(ahead);

/** Gives this customer the day on which the journeys are played. */
export async function shareDay(context: BrowserContext): Promise<void> {
  if (ahead) await context.addInitScript(moveClock, ahead);
}
