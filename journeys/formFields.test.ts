import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { standStill } from './standStill';
import { journey } from './support';
import { setDevice } from './device';

const told = (page: Page) => page.getByLabel('wheel_told').innerText();

/** Checks that the wheel of the picker has stopped exactly at this entry, and that the page has been told so. */
async function restsAt(page: Page, times: string): Promise<void> {
  await page.getByLabel('wheel_told').getByText(times, { exact: true }).waitFor();
  await page.waitForTimeout(500);
  assert.equal(await told(page), times);
  const wheel = await page.getByRole('slider', { name: 'Repeats' }).boundingBox();
  const entry = await page.getByRole('slider').getByText(times, { exact: true }).boundingBox();
  assert.ok(wheel && entry);
  assert.ok(Math.abs(wheel.y + wheel.height / 2 - entry.y - entry.height / 2) < 2, 'between two rows');
}

journey(
  'a wheel is turned by mouse, finger and keys, and always stops at an entry',
  '/en/gallery?section=Form+fields',
  async ({ page }) => {
    const wheel = page.getByRole('slider', { name: 'Repeats' });
    const box = await wheel.boundingBox();
    assert.ok(box);
    const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    await restsAt(page, '3 times');

    await page.mouse.move(middle.x, middle.y);
    await page.mouse.wheel(0, 100);
    await restsAt(page, '4 times');

    await page.mouse.down();
    await page.mouse.move(middle.x, middle.y - 170, { steps: 8 });
    await page.mouse.up();
    await restsAt(page, '6 times');

    await wheel.getByText('5 times', { exact: true }).click();
    await restsAt(page, '5 times');

    await wheel.focus();
    // The second key is pressed while the wheel still turns.
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('ArrowDown');
    await restsAt(page, '7 times');
    await page.keyboard.press('End');
    await restsAt(page, '365 times');

    const phone = await page.context().newCDPSession(page);
    await phone.send('Input.synthesizeScrollGesture', { ...middle, yDistance: 400, speed: 3000 });
    await page.waitForTimeout(1000);
    await restsAt(page, await told(page));
    assert.notEqual(await told(page), '365 times');
  },
);

journey(
  'a date can be chosen, and the camera closes once when it has read a code',
  '/en/gallery?section=Form+fields',
  async ({ page, picture }) => {
    await page.getByRole('button', { name: 'From date 20/March/2024' }).click();
    const day = page.getByRole('slider', { name: 'Day' });
    await day.focus();
    await page.keyboard.press('End');
    const april = page.getByRole('slider', { name: 'Month' }).getByText('April');
    await april.click();
    await standStill(april);
    await picture('date-wheels');
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByRole('button', { name: 'From date 30/April/2024' }).waitFor();

    const camera = page.getByText('Please place the camera in front of the barcode').nth(2);
    await page.getByRole('button', { name: 'Barcode of the bill' }).first().click();
    await camera.waitFor();
    await picture('camera');
    await setDevice(page, { cameraCode: '6260014305137' });
    await page.getByRole('button', { name: 'Barcode of the bill 6260014305137' }).waitFor();
    await camera.waitFor({ state: 'detached' });

    // The camera may read a code, or its permission be refused, before its screen has finished opening.
    for (const permission of ['granted', 'denied', 'never_ask_again'] as const) {
      await setDevice(page, { permissions: { 'android.permission.CAMERA': permission } });
      await page.getByRole('button', { name: 'Barcode of the bill' }).first().click();
      await camera.waitFor();
      await camera.waitFor({ state: 'detached' });
      if (permission !== 'granted') await page.getByText('Access to the camera is required').waitFor();
    }
    await picture('camera-refused');
    await page.getByRole('button', { name: 'Go to Settings' }).click();
  },
);
