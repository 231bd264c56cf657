import type { Browser } from 'playwright-core';
import { logIn } from '../journeys/logIn';
import { PHONE } from './phone';

export interface Scrolling {
  /** Milliseconds. */
  readonly longestFrame: number;
  readonly mostNodes: number;
  /** Nodes of the page with the first rows, before any scrolling. */
  readonly firstNodes: number;
}

/** The speed of a hard fling, during which further pages of rows load. */
const POINTS_A_FRAME = 500;
const ROWS = 10_000;

/** Runs in the page: scrolls until the last row of the statement is in view. */
async function scrollThrough({ step, rows }: { step: number; rows: number }): Promise<Scrolling> {
  // The home page is still sliding away, and its buttons come first in the document. So search from the end.
  const buttons = Array.from(document.querySelectorAll<HTMLElement>('[role=button]')).reverse();
  const row = buttons.find(({ innerText }) => innerText.includes('Rial'));
  let list = row?.parentElement;
  while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  if (!row || !list) throw new Error('There is no statement to scroll.');
  const wholeHeight = rows * (row.parentElement?.offsetHeight ?? 0);
  const nodes = document.getElementsByTagName('*');

  const firstNodes = nodes.length;
  let [longestFrame, mostNodes, moved] = [0, firstNodes, performance.now()];
  let last = await new Promise<number>(requestAnimationFrame);
  while (list.scrollTop + list.clientHeight < wholeHeight) {
    const before = list.scrollTop;
    list.scrollTop += step;
    const now = await new Promise<number>(requestAnimationFrame);
    longestFrame = Math.max(longestFrame, now - last);
    mostNodes = Math.max(mostNodes, nodes.length);
    last = now;
    if (list.scrollTop > before) moved = now;
    if (now - moved > 10_000) throw new Error(`The statement ends after ${list.scrollHeight} points.`);
  }
  return { longestFrame, mostNodes, firstNodes };
}

export async function measureStatement(browser: Browser, url: string): Promise<Scrolling> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.goto(`${url}/en/`);
  await logIn(page, 'many');
  await page.getByRole('button', { name: 'Bank Statement' }).click();
  await page.getByText(/Rial$/).nth(10).waitFor();
  const result = await page.evaluate(scrollThrough, { step: POINTS_A_FRAME, rows: ROWS });
  await context.close();
  return result;
}
