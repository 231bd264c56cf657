import { PASSWORD } from '../../demo-bank/castOfCustomers';
import { App } from './App';
import { openBank } from './openBank';

const PIN = '135790';
const CODE = /^\u200e?[۰-۹]{3} [۰-۹]{2}$/;

const bank = openBank('zarvin-otp');
const { phone } = globalThis;
let app: App;

beforeAll(() => {
  phone.hasSensor = true;
  app = App.open();
});
afterEach(() => app.close());

async function typePin(words: string): Promise<void> {
  await app.see(words);
  await app.inspect(words);
  for (const key of PIN) await app.press(key);
}

async function readCode(): Promise<string> {
  for (;;) {
    const [, code] = /کد امنیتی: (\d+)/.exec(await bank.control('messages')) ?? [];
    if (code) return code;
  }
}

test('a finger opens the code generator until another finger is enrolled, and the secrets for the codes stay in the phone’s secure store', async () => {
  await typePin('برای ورود به رمزساز زروین یک رمز انتخاب کنید.');
  await app.miss('برای ورود به رمزساز زروین یک رمز انتخاب کنید.');
  await typePin('تکرار رمز');
  await app.press('فعال‌سازی');
  await app.press('فعال‌سازی رمز جدید');
  await app.inspect('Ways to activate the generator');
  await app.pressText('فعال‌سازی با نام کاربری و رمز عبور');
  await app.type(/^نام کاربری/, 'demo');
  await app.type(/^رمز عبور/, PASSWORD);
  await app.inspect('Login of the generator');
  await app.press('ادامه');
  await app.inspect('Kinds of codes');
  await app.pressText('رمز ورود');
  await app.see('کد امنیتی پیامک‌شده را وارد کنید.');
  await app.type('کد امنیتی', await readCode());
  await app.inspect('Code to activate the generator');
  await app.press('تأیید');
  await app.see(CODE);
  await app.inspect('Code of the generator');
  const [, seed = ''] = [...phone.secrets].find(([name]) => name.includes('otpSecretKey')) ?? [];
  expect(seed).toMatch(/[\da-f]{40}/);
  expect([...phone.storage.values()].join()).not.toMatch(/[\da-f]{40}/);
  expect(phone.isHidden).toBe(true);

  app.close();
  app = App.open();
  await app.see(CODE);
  phone.enrolFinger();
  await app.leave();
  await typePin('رمز ورود به رمزساز زروین');
  await app.see(CODE);

  // When the secure store fails, the app must ask for the old PIN again, not for a new one.
  phone.broken.add('get otpLoginPassword');
  await app.leave();
  await app.see('رمز ورود به رمزساز زروین');
  phone.broken.clear();
  await typePin('رمز ورود به رمزساز زروین');
  await app.see(CODE);
});
