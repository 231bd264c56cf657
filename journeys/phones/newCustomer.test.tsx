import { PASSWORD } from '../../demo-bank/castOfCustomers';
import { nationalCode } from '../../demo-bank/numbers';
import { App } from './App';
import { openBank } from './openBank';

interface Person {
  readonly username: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
}

const NEW_PASSWORD = 'Sabz-Anar!58';

const bank = openBank();
const { phone } = globalThis;
let app: App;

beforeEach(async () => {
  await bank.control('reset', 'POST');
  phone.erase();
  app = App.open();
});
afterEach(() => app.close());

/** Chooses an entry of the list that a field opens. */
async function pick(field: string, entry: string): Promise<void> {
  await app.press(field);
  await app.pressText(entry);
}

async function payByCard(): Promise<void> {
  const people = JSON.parse(await bank.control('people')) as Person[];
  const { pan, expires } = people.find(({ username }) => username === 'demo')!.cards[0]!;
  await app.type('Card number', pan);
  await app.press('Add');
  await app.press(/^Pay 1,445,000/);
  await app.type('Second pin', '123456');
  await app.type('CVV2', '123');
  await app.type('Year', expires.slice(0, 2));
  await app.type('Month', expires.slice(2));
  await app.inspect('Payment for a first deposit');
  await app.press(/^Pay 1,445,000/);
}

test('a new customer opens and pays his first deposit, and gets a login the day after', async () => {
  phone.certificates.add('NAMAD');
  phone.holder = nationalCode('001354241');
  const goOn = async () => {
    await app.pressText('I am not customer of Zarvin bank');
    await app.press('Continue');
  };
  await goOn();
  await pick('Birth Location', 'Isfahan');
  await pick('Issue Location', 'Tehran');
  await pick('Religion', 'Islam, Shia');
  await pick('Job', 'Teacher');
  await app.inspect('New customer');
  await app.press('Continue');

  await pick('Deposit type', 'Short term');
  await pick('Branch', 'Vanak branch');
  await app.press('Choose the day of deposit interest');
  await app.press('Confirm');
  await app.press('New address');
  await pick('Province', 'Isfahan');
  await pick('City', 'Kashan');
  await app.type('Address', '12 Rose Alley behind the northern gate of the Great Bazaar');
  await app.type('Postal code', '8713945216');
  await app.inspect('Address of a new customer');
  await app.press('Add address');
  await app.see(/12 Rose Alley/);
  await app.inspect('First deposit');
  await app.press('Continue');

  await app.see('1,445,000 Rial');
  await app.press(/^I agree/, 'checkbox');
  await app.inspect('Costs of a first deposit');
  await app.press('Pay');
  await payByCard();
  await app.see('Deposit opening request sent');
  await app.inspect('Requested deposit');
  await app.press('Close');

  await bank.control('clock', 'POST', { days: 1 });
  await goOn();
  await app.type('Mobile Bank Username', 'sepideh71');
  await app.type('Mobile Bank Password', NEW_PASSWORD);
  await app.type('Repeat Password', NEW_PASSWORD);
  await app.inspect('Login of a new customer');
  await app.press('Do Enroll');
  await app.see('1,300,000');
  await app.inspect('Home of a new customer');
  bank.checkLedger();
});

test('a customer’s first login ends with his own user name and password', async () => {
  await app.pressText('I am customer of Zarvin bank');
  await app.press('Signin');
  await app.type('Username', 'newname');
  await app.type('Password', PASSWORD);
  await app.press('Signin');
  await app.see('Welcome');
  await app.inspect('First login');
  await app.press('Continue');
  await app.type('Old username', 'newname');
  await app.type('New Username', 'kaveh85');
  await app.inspect('New user name');
  await app.press('Change Username');
  await app.type('Current password', PASSWORD);
  await app.type('New password', NEW_PASSWORD);
  await app.type('Confirm password', NEW_PASSWORD);
  await app.inspect('New password');
  await app.press('Change Password');
  await app.see('Username and password have been changed');
  await app.inspect('New user name and password');
});
