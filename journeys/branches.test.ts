import assert from 'node:assert/strict';
import { logIn, visit, waitForQuiet } from './logIn';
import { scrollTo } from './scrollTo';
import { journey } from './support';
import { countCalls } from './countCalls';

journey('visitors can read the interest rates of deposits', '/en/', async (customer) => {
  const { page, picture } = customer;
  await visit(customer, 'Deposit rates');
  await page.getByText('Interest-free savings', { exact: true }).waitFor();
  await picture('rates');
  await scrollTo(page.getByText('Code 557', { exact: true }));
  assert.equal(await countCalls(customer, 'deposit/depositRates'), 3);
});

journey('a branch is found on the map and in the list', '/en/', async (customer) => {
  const { page, picture } = customer;
  const openPlaces = async (name: string) => {
    await page.getByRole('tab', { name: 'Profile' }).click();
    await page.getByText('Map and Branches').click();
    await page.getByRole('button', { name, exact: true }).click();
  };
  const search = async (text: string) => {
    await page.getByRole('button', { name: 'Search' }).last().click();
    await page.getByPlaceholder('Search', { exact: true }).pressSequentially(text);
  };
  await logIn(page, 'demo');
  await openPlaces('Map');
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByText('Tajrish branch').waitFor();
  await search('vana');
  await page.getByText('Tajrish branch').waitFor({ state: 'detached' });
  await page.getByText('Vanak branch').click();
  await page.getByText('Vanak branch - Branch Code: 120').waitFor();
  await picture('map-branch');
  await page.getByRole('tab', { name: 'Atm' }).click();
  await page.getByText('Vanak branch - Branch Code: 120').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Back' }).click();

  await openPlaces('Branches');
  await page.getByText('Vanak branch').waitFor();
  await waitForQuiet(customer);
  const before = await countCalls(customer, 'branch/list');
  await search('Taj');
  await page.getByText('Vanak branch').waitFor({ state: 'detached' });
  await page.getByText('Tajrish branch').click();
  await page.getByText('Tehran - Qods Square').waitFor();
  assert.equal(await countCalls(customer, 'branch/list'), before + 1);
  await picture('branch');
});
