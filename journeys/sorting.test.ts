import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './support';

interface Point {
  readonly x: number;
  readonly y: number;
}

async function middleOf(page: Page, text: string): Promise<Point> {
  const box = await page.getByText(text, { exact: true }).first().boundingBox();
  assert.ok(box, `"${text}" is not to be seen`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

const HOLD = 600;

/** Holds what is at a point until it can be dragged, and drops it at another one after `rest` milliseconds. */
async function dragByMouse(page: Page, from: Point, to: Point, rest = 400): Promise<void> {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.waitForTimeout(HOLD);
  await page.mouse.move(to.x, to.y, { steps: 8 });
  await page.waitForTimeout(rest);
  await page.mouse.up();
  await page.waitForTimeout(400);
}

async function dragByFinger(page: Page, from: Point, to: Point, hold = HOLD): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', from);
  await page.waitForTimeout(hold);
  for (let step = 1; step <= 8; step++) {
    const part = step / 8;
    await touch('touchMove', { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  }
  await page.waitForTimeout(400);
  await touch('touchEnd');
  await page.waitForTimeout(400);
}

const tiles = (page: Page) => page.getByLabel('sorting_told').innerText();

journey(
  'tiles are sorted by mouse and finger, in both text directions',
  '/en/gallery?section=Sorting',
  async ({ page, app, picture }) => {
    const next = (point: Point, columns: number, rows = 0) => ({
      x: point.x + columns * 90,
      y: point.y + rows * 95,
    });

    const cards = await middleOf(page, 'Cards');
    await page.mouse.move(cards.x, cards.y);
    await page.mouse.down();
    await page.waitForTimeout(HOLD);
    await page.mouse.move(cards.x + 180, cards.y + 10, { steps: 8 });
    await page.waitForTimeout(400);
    await picture('held-tile');
    await page.mouse.up();
    await page.waitForTimeout(400);
    assert.equal(await tiles(page), 'Loans، Top-up، Cards، Reports، News، QR code، IBAN');

    await dragByFinger(page, await middleOf(page, 'QR code'), next(await middleOf(page, 'QR code'), 0, -1));
    assert.equal(await tiles(page), 'Loans، QR code، Top-up، Cards، Reports، News، IBAN');

    // The last tile can't be moved, and others can't take its place.
    await dragByMouse(page, await middleOf(page, 'IBAN'), await middleOf(page, 'Loans'));
    const beforeIt = await middleOf(page, 'News');
    await dragByMouse(page, beforeIt, next(beforeIt, 1));
    assert.equal(await tiles(page), 'Loans، QR code، Top-up، Cards، Reports، News، IBAN');

    // A short press counts as a tap, even on a tile that was dragged before.
    await page.getByText('Cards', { exact: true }).first().click();
    assert.equal(await tiles(page), 'Cards');

    await page.goto(`${app.url}/gallery?section=Sorting`);
    const first = await middleOf(page, 'کارت‌ها');
    await dragByFinger(page, first, next(first, -1));
    assert.match(await tiles(page), /^وام، کارت‌ها، شارژ/);
  },
);

journey(
  'a list scrolls while a row is dragged to its edge, and when a finger swipes over it',
  '/en/gallery?section=Sorting',
  async ({ page, picture }) => {
    const order = async () => {
      const rows = await page.getByText(/^120-8/).all();
      const places = await Promise.all(
        rows.map(async (row) => ({ text: await row.innerText(), y: (await row.boundingBox())?.y ?? 0 })),
      );
      return places.sort((one, other) => one.y - other.y).map(({ text }) => text.slice(4, 7));
    };
    const row = await middleOf(page, '120-810-4530217-1');
    // Drags the row to the list's lower edge and holds it there, until the list has scrolled to its end.
    await dragByMouse(page, row, { x: row.x, y: row.y + 265 }, 3500);
    await picture('scrolled-list');
    assert.equal((await order()).at(-1), '810');

    const before = await order();
    const end = await middleOf(page, '120-820-4530217-1');
    await dragByFinger(page, end, { x: end.x, y: end.y + 150 }, 0);
    assert.deepEqual(await order(), before);
    assert.notEqual((await middleOf(page, '120-820-4530217-1')).y, end.y);
  },
);
