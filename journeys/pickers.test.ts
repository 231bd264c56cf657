import assert from 'node:assert/strict';
import { journey } from './support';

const IBAN = '030560849010400001263570';

journey(
  'a chosen document is attached, and the bank names the owner of an IBAN',
  '/en/gallery?section=Pickers',
  async ({ page, control }) => {
    await page.getByRole('button', { name: 'Identity document', exact: true }).first().click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Files' }).click();
    const buffer = Buffer.alloc(300_000, 'lease');
    await (await chooser).setFiles({ name: 'my lease.pdf', mimeType: 'application/pdf', buffer });
    await page.locator('input[value="my lease.pdf"]').waitFor();

    const iban = page.getByRole('textbox', { name: 'Iban' }).first();
    await iban.fill(`IR${IBAN.slice(0, 2)} ${IBAN.slice(2)}`);
    await page.getByText('Maryam Sadeghi').nth(1).waitFor();
    assert.equal(await iban.inputValue(), IBAN);

    await control('fault', { path: 'customers/information', kind: 'refuse', key: 'general_error' });
    await iban.fill(`${IBAN.slice(0, -1)}1`);
    await page.getByText('Error in loading the information').nth(1).waitFor();
  },
);
