import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { press } from './buttons';
import { journey } from './support';

const GALLERY = '/en/gallery?section=Receipts';
/** A receipt that is shared as a picture is 400 points wide, with two pixels for each point. */
const PICTURE_WIDTH = 800;

journey(
  'a receipt is shared as a picture and as a text, and its transfer saved to be repeated',
  GALLERY,
  async ({ page, control, picture }) => {
    await press(page, 'Deposit to IBAN');
    await page.getByText('140412111826').last().waitFor();
    await picture('receipt');

    await press(page, 'Share');
    const download = page.waitForEvent('download');
    await page.getByText('Share Picture').click();
    const png = await readFile(await (await download).path());
    assert.equal(png.toString('latin1', 1, 4), 'PNG');
    assert.equal(png.readUInt32BE(16), PICTURE_WIDTH);

    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await press(page, 'Share');
    await page.getByText('Share Text').click();
    await page.waitForFunction(async () =>
      (await navigator.clipboard.readText()).includes('Ref num: 140412111826'),
    );

    await press(page, 'Frequently used Transfer fund');
    await page.getByRole('textbox').fill('Insurance');
    await picture('favourite-transfer');
    await press(page, 'Save');
    await page.getByRole('textbox').waitFor({ state: 'detached' });

    await press(page, 'Back');
    await press(page, 'Deposit to IBAN');
    await page.getByText('140412111826').last().waitFor();
    await control('fault', { path: 'transfers/favorite/remove', kind: 'refuse', key: 'general_error' });
    await press(page, 'Frequently used Transfer fund');
    await page.getByText(/remove "Insurance"/).waitFor();
    await press(page, 'Remove');
    await page.getByText(/cannot be executed/).waitFor();
    await press(page, 'Frequently used Transfer fund');
    await press(page, 'Remove');
    await page.getByText(/remove "Insurance"/).waitFor({ state: 'detached' });
    await press(page, 'Frequently used Transfer fund');
    await page.getByText('Please enter a title to add to your Frequently used transfer fund list').waitFor();
  },
);

journey('a paid bill is saved at the bank under a name', GALLERY, async ({ page }) => {
  await press(page, 'Bill');
  await press(page, 'Favorite');
  const name = page.getByRole('textbox');
  assert.equal(await name.inputValue(), 'Water bill');
  await name.fill('');
  await press(page, 'Confirm');
  await page.getByText('The title should not leave blank').waitFor();
  await name.fill('Home water');
  await press(page, 'Confirm');
  await name.waitFor({ state: 'detached' });

  await press(page, 'Back');
  await press(page, 'Bill');
  await press(page, 'Favorite');
  await page.getByText(/remove Home water/).waitFor();
  await press(page, 'Remove');
  await page.getByText(/remove Home water/).waitFor({ state: 'detached' });
  await press(page, 'Favorite');
  await name.waitFor();
});
