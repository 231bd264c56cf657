import { AppConstants } from '#/app/AppConstants';
import { Apis } from '#/network/Apis';
import { Services } from '#/network/Services';
import { session } from '#/network/session';
import type { ConnectedApp } from '../../../../../demo-bank/connectApp';
import { proveMobileNumber, readCode } from '../examples';
import { testOperationsBeforeLogin } from '../testOperations';

interface Person {
  readonly username: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
}

/** Proves the identity of somebody without a login: by national code, card and the code that was sent to his phone. */
async function showWhoHeIs(app: ConnectedApp, type?: 'SIGNUP' | 'RESET_STATIC_PASSWORD'): Promise<void> {
  const people = await app.control<Person[]>('people');
  const { nationalCode, cards } = people.find(({ username }) => username === 'demo')!;
  const { pan, expires } = cards[0]!;
  app.logOut();
  const { headers } = await Services.login(
    nationalCode,
    pan,
    AppConstants.LOGIN_TYPES.PAN_WITH_NATIONAL_CODE,
  );
  session.name(headers['set-cookie'] ?? []);
  if (type) {
    const serviceInfo = { type };
    await Services.generateCheckedTicket({ serviceInfo });
    await Services.validateTicket({ serviceInfo, ticket: await readCode(app) });
  }
  const expireDate = expires.replace('/', '');
  await Services.authenticate({ pan, pin: '123456', cvv2: '123', expireDate });
}

testOperationsBeforeLogin({
  'account/create': async (app) => {
    await showWhoHeIs(app, 'SIGNUP');
    return Services.create({
      username: 'demo-phone',
      password: '20305070',
      channelName: 'TELEPHONE_SERVICES',
    });
  },
  'account/resetPassword': async (app) => {
    await showWhoHeIs(app, 'RESET_STATIC_PASSWORD');
    return Apis.account.resetPassword({ newPassword: 'Better-5678', channelName: 'MOBILE_SERVICES_GPRS' });
  },
  'account/updateMobileNumberWithCardAuthentication': async (app) => {
    await showWhoHeIs(app);
    return Services.updateMobileNumberWithCardAuthentication(await proveMobileNumber(app));
  },
});
