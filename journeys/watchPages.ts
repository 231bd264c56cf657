import type { BrowserContext } from 'playwright-core';

declare global {
  interface Window {
    tellOfLatePage(name: string): void;
  }
}

/**
 * Runs in the page. Reports code that was loaded right after the answer to an order, unless the customer has touched
 * the page since.
 */
function watch(orders: readonly string[]): void {
  let answered = Infinity;
  let touched = 0;
  for (const kind of ['pointerdown', 'keydown', 'input']) {
    addEventListener(kind, ({ timeStamp }) => (touched = timeStamp), true);
  }
  new PerformanceObserver((list) => {
    for (const { name, startTime, responseStart } of list.getEntries() as PerformanceResourceTiming[]) {
      const { pathname } = new URL(name);
      if (orders.some((order) => pathname.endsWith(`/${order}`))) answered = responseStart;
      else if (pathname.startsWith('/_expo/') && startTime >= answered && touched < answered) {
        window.tellOfLatePage(pathname.slice(pathname.lastIndexOf('/') + 1));
      }
    }
  }).observe({ type: 'resource' });
}

/**
 * A customer who has paid must see the outcome even if the connection is lost just then. So the code that shows it must
 * be loaded before the order is sent. `table` names the orders. Returns a function that throws if code was loaded too
 * late.
 */
export async function watchPages(context: BrowserContext, table: string): Promise<() => void> {
  const late: string[] = [];
  const orders = [...table.matchAll(/^ {2}'([\w/]+)': /gm)].map(([, path = '']) => path);
  await context.exposeFunction('tellOfLatePage', (name: string) => void late.push(name));
  await context.addInitScript(watch, orders);
  return () => {
    if (late.length)
      throw new Error(`Only fetched after an order: ${late.join(', ')}. Name it in its "pages".`);
  };
}
