import type { Locator, Page } from 'playwright-core';
import { confirmButton, logIn } from './logIn';
import { journey } from './support';

/** Holds an entry until it can be dragged, and drops it elsewhere. */
async function drag(page: Page, entry: Locator, x: number, y: number): Promise<void> {
  // Playwright waits here until the entry can be touched, which isn't possible while a sheet closes.
  await entry.hover();
  await page.mouse.down();
  await page.waitForTimeout(1000);
  await page.mouse.move(x, y, { steps: 5 });
  await page.mouse.up();
}

const MIDDLE = 195;
const HEADER = 200;
const REMOVAL = 60;

journey(
  'services are dragged to the favourites, and removed from there',
  '/v2/',
  async ({ page, picture }) => {
    const open = () => logIn(page, 'empty', { submit: false }).then(() => confirmButton(page).click());
    const hint = page.getByText('منوهای مورد علاقه خود را');
    const service = page.getByRole('button', { name: 'محاسبه شبا' });
    const favourite = page.getByRole('button', { name: 'شبای من' });

    await open();
    await hint.waitFor();
    await drag(page, service, MIDDLE, HEADER);
    await page.getByLabel('عنوان', { exact: true }).fill('شبای من');
    await picture('favourite-editor');
    await page.getByRole('button', { name: 'تأیید' }).click();
    await favourite.waitFor();
    await service.waitFor({ state: 'detached' });

    await page.reload();
    await open();
    await favourite.waitFor();
    await picture('favourites');
    await drag(page, favourite, MIDDLE, REMOVAL);
    const no = page.getByRole('button', { name: 'خیر' });
    await no.waitFor();
    await picture('favourite-removal');
    await no.click();
    await no.waitFor({ state: 'detached' });
    await drag(page, favourite, MIDDLE, REMOVAL);
    await page.getByRole('button', { name: 'بله' }).click();
    await service.waitFor();
    await hint.waitFor();
  },
);
