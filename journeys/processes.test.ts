import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { press } from './buttons';
import { logIn, usernameField, visit } from './logIn';
import { type Customer, journey } from './support';

interface Submission {
  readonly id: string;
  readonly parameters: readonly { readonly id: string; readonly type: string; readonly value: unknown }[];
}

const ONLY_ONCE = { exact: true } as const;

const type = (page: Page, label: string, text: string) => page.getByLabel(label, ONLY_ONCE).last().fill(text);
const confirm = (page: Page) => press(page, 'Confirm');

async function choose(page: Page, field: string, entry: string): Promise<void> {
  await press(page, field);
  await page.getByRole('button', { name: entry }).last().click();
  await page.getByRole('button', { name: `${field} ${entry}` }).waitFor();
}

/** Chooses today, where the date's wheels open. */
async function chooseToday(page: Page): Promise<void> {
  await press(page, 'Date');
  await page.getByRole('slider', { name: 'Day' }).waitFor();
  await press(page, 'Confirm');
  await page.getByRole('slider', { name: 'Day' }).waitFor({ state: 'detached' });
}

const submissions = ({ control }: Customer) => control<Submission[]>('processes');

journey('a form is sent once, and only if nothing in it is missing or wrong', '/en/', async (customer) => {
  const { page, picture } = customer;
  await logIn(page, 'demo');
  await press(page, 'New address');
  await choose(page, 'Province', 'Isfahan');
  await type(page, 'Postal code', '1234567890');
  await type(page, 'Home phone', '0219');
  await chooseToday(page);
  await confirm(page);
  await page.getByText('Please correct errors').waitFor();
  assert.equal(await page.getByText('Entering the value is required').count(), 1);
  assert.equal(await page.getByText('The entered value is invalid').count(), 1);
  assert.deepEqual(await submissions(customer), []);
  await picture('form-with-errors');

  await type(page, 'Full address', '12 Valiasr Street');
  await type(page, 'Home phone', '02188776655');
  await confirm(page);
  await page.getByText('Check your request').first().waitFor();
  await picture('form-to-confirm');
  const [sent, ...others] = await submissions(customer);
  assert.equal(others.length, 0);
  assert.deepEqual(
    sent?.parameters.map(({ id, value }) => [id, value]).filter(([id]) => id !== 'since'),
    [
      ['province', ['ISF']],
      ['address', ['12 Valiasr Street']],
      ['postalCode', ['1234567890']],
      ['phone', ['02188776655']],
      ['sendCards', ['true']],
    ],
  );
  await confirm(page);
  await page.getByText(/reference number \d+ has been successfully done/).waitFor();
  await picture('form-receipt');
  await press(page, 'End of process');
  await page.getByText('Highlighted Services').waitFor();
});

journey(
  'if the bank’s answer to a step gets lost, the customer learns how far his process has come',
  '/en/',
  async (customer) => {
    const { page, control, picture } = customer;
    const lose = (path: string, kind: string) =>
      control('fault', { path: `bpms/private/${path}`, kind, delay: 100 });
    await logIn(page, 'demo');
    await press(page, 'New address');
    await choose(page, 'Province', 'Isfahan');
    await type(page, 'Full address', '12 Valiasr Street');
    await type(page, 'Postal code', '1234567890');
    await chooseToday(page);
    await lose('startProcess', 'executed');
    await confirm(page);
    await page.getByText('Your form may have arrived').waitFor();
    await picture('form-in-doubt');
    await press(page, 'Process List');
    await press(page, /^Check your request/);
    await lose('performTask', 'silent');
    await confirm(page);
    await page.getByText('The bank has not received this').waitFor();
    await lose('backToPreviousTask', 'executed');
    await press(page, 'Back');
    await page.locator('input[value="1234567890"]').waitFor();
    await confirm(page);
    await page.getByText('Check your request').last().waitFor();
    await lose('performTask', 'executed');
    await confirm(page);
    await page.getByText(/has received your form. Its tracking number is \d+/).waitFor();
    await picture('form-arrived');
  },
);

journey('a loan is requested with guarantors, in steps that also lead back', '/en/', async (customer) => {
  const { page, picture } = customer;
  await logIn(page, 'demo');
  await press(page, 'Loan request');
  await type(page, 'Amount', '5000000000');
  await choose(page, 'Purpose', 'Marriage');
  await press(page, 'Deposit');
  await page.getByText('Everyday').last().click();
  await chooseToday(page);
  await confirm(page);
  await page.getByText('Loans of this kind go up to 3,000,000,000 rials.').waitFor();
  await type(page, 'Amount', '2000000000');
  await confirm(page);

  await page.getByText('Row count is less than allowed').waitFor();
  await press(page, 'Add Guarantors');
  await type(page, 'Name', 'Ali Moradi');
  await type(page, 'National code', '12');
  await press(page, 'Confirm Guarantors');
  await page.getByText('Correct specified errors').waitFor();
  await picture('table-editor');
  await type(page, 'National code', '0012345678');
  await type(page, 'Monthly income', '250000000');
  await confirm(page);
  await page.getByText('Confirm or cancel the new row first').waitFor();
  await press(page, 'Confirm Guarantors');
  await page.getByText('250,000,000 Rial').waitFor();
  await picture('table-row');
  await confirm(page);
  await page.getByText('Check your request').first().waitFor();
  await press(page, 'Back');
  await page.getByText('Ali Moradi').last().waitFor();
  await press(page, 'Remove Guarantors');
  await page.getByText('Row count is less than allowed').last().waitFor();
  await picture('table-empty');
});

journey('a form with every kind of field is filled in and sent', '/', async (customer) => {
  const { page, picture } = customer;
  const file = { name: 'payslip.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  const picked = { name: 'card.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };
  const attach = async (field: string, source: string, content: typeof file) => {
    await press(page, field);
    const chooser = page.waitForEvent('filechooser');
    await press(page, source);
    await (await chooser).setFiles(content);
    await page.locator(`input[value="${content.name}"]`).waitFor();
  };
  await logIn(page, 'demo');
  await press(page, 'اعتبارسنجی');
  await type(page, 'محل کار', 'دانشگاه تهران، دانشکده فنی');
  await type(page, 'افراد تحت تکفل', '۳');
  await type(page, 'درآمد ماهانه', '۲۵۰۰۰۰۰۰۰');
  await press(page, /^منابع درآمد/);
  await page.getByRole('checkbox', { name: 'حقوق' }).click();
  await page.getByRole('checkbox', { name: 'اجاره' }).click();
  await press(page, 'تأیید');
  await page.getByRole('checkbox').first().waitFor({ state: 'detached' });
  await choose(page, 'محل زندگی', 'اجاره‌ای');
  await page.getByRole('switch', { name: 'متأهل هستم' }).click();
  await picture('every-kind-top');

  await press(page, 'کارت');
  await page.getByText('مخاطبان').last().waitFor();
  await picture('card-list');
  await page.getByText('مریم صادقی').last().click();
  await press(page, 'شعبه');
  await page.getByText('شعبه ونک').last().waitFor();
  await picture('branch-list');
  await press(page, 'جست‌وجو');
  await page.getByRole('textbox').last().fill('ولیعصر');
  await page.getByText('شعبه ولیعصر').last().click();
  await type(page, 'رمز تلفن‌بانک', '12,#5');
  await attach('فیش حقوقی', 'فایل‌ها', file);
  await attach('تصویر کارت ملی', 'گالری', picked);
  await picture('every-kind-bottom');
  await press(page, 'تأیید');
  await page.getByText(/با شماره پیگیری .* با موفقیت به اتمام رسید/).waitFor();
  await picture('receipt-persian');
  const [sent] = await submissions(customer);
  const content = (one: typeof file) => ({
    fileName: one.name,
    fileType: one.mimeType,
    values: [one.buffer.toString('base64')],
  });
  assert.deepEqual(sent?.parameters, [
    { id: 'employer', type: 'input', value: ['دانشگاه تهران، دانشکده فنی'], isSecure: false },
    { id: 'family', type: 'input', value: ['3'], isSecure: false },
    { id: 'income', type: 'input', value: ['250000000'], isSecure: false },
    { id: 'sources', type: 'input', value: ['SALARY', 'RENT'] },
    { id: 'home', type: 'input', value: ['RENTED'] },
    { id: 'isMarried', type: 'input', value: ['true'] },
    { id: 'card', type: 'input', value: ['6219861012345678'] },
    { id: 'branch', type: 'input', value: ['506'] },
    { id: 'phonePin', type: 'input', value: ['12,#5'], isSecure: true },
    { id: 'payslip', type: 'file', value: content(file) },
    { id: 'photo', type: 'file', value: content(picked) },
  ]);
});

journey(
  'steps that wait for the customer are found in his list and done',
  '/en/',
  async ({ page, picture }) => {
    await logIn(page, 'demo');
    await press(page, 'Process list');
    await page.getByText('Renewal of documents').waitFor();
    await picture('inbox');
    await press(page, 'Search');
    await page.getByRole('textbox').last().fill('marriage');
    await page.getByText('Renewal of documents').waitFor({ state: 'detached' });
    await page.getByText('Marriage loan').click();
    await page.getByText('Loan contract.pdf').waitFor();
    await picture('inbox-task');
    await press(page, 'Confirm');
    await page.getByText('You can continue this process through the following channels').waitFor();
    await picture('continue-elsewhere');
    await press(page, 'End of process');
    await page.getByText('Highlighted Services').waitFor();
  },
);

journey('a form before the login has one reference number for all its steps', '/en/', async (customer) => {
  const { page, picture } = customer;
  await visit(customer, 'Call me back');
  await type(page, 'Full name', 'Sara Karimi');
  await type(page, 'Mobile number', '09121234567');
  await picture('before-login');
  await press(page, 'Confirm');
  await page.getByText('Day of the call').waitFor();
  await chooseToday(page);
  await press(page, 'Confirm');
  const receipt = await page.getByText(/reference number \d+ has been/).innerText();
  const [number] = receipt.match(/\d+/) ?? [];
  const sent = await customer.control<{ referenceNumber: string }[]>('processes');
  assert.deepEqual(
    sent.map(({ referenceNumber }) => referenceNumber),
    [number, number],
  );
  await press(page, 'End of process');
  await usernameField(page).waitFor();
});
