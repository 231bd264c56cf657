import { System } from '#/app/System';
import { logInAs } from '#/testing/logInAs';
import { credentials } from '#/platform/credentials';
import { getSettingItems, getSyncedSettingItems, type SettingEntry } from './settingItems';

const CREDENTIALS = ['changeUserName', 'changePassword', 'updateMobileNumber', 'requestSecondPassword'];
const SMS = ['activateMessagingSubscription', 'getMessagingSubscriptionInfo'];

const allow = (...names: string[]): void => {
  System.getInstance().mivoServerConfigs.customersPrivatePermissions = names;
};
const titlesOf = (items: readonly SettingEntry[], section: string) =>
  items.filter((item) => item.isVisible && item.section === section).map(({ title }) => title);

beforeEach(() => {
  logInAs('1');
});
afterEach(() => {
  jest.restoreAllMocks();
  System.getInstance().updateInfo = undefined;
});

test.each<[string[], string, string[]]>([
  [[], 'USER', []],
  [[], 'MESSAGE', []],
  [[], 'TOOLS', ['Check for updates', 'Calendar', 'Exit']],
  [
    CREDENTIALS,
    'USER',
    ['Change Username', 'Change Password', 'Change Mobile Number', 'Change Deposit Second Password'],
  ],
  [SMS, 'MESSAGE', []],
  [[...SMS, 'generateTicketForEditMobileNumber'], 'MESSAGE', ['Activate Transaction SMS']],
  [['getPacketInformation_AG'], 'MESSAGE', []],
  [['getPacketInformation_AG', 'activatePacketMembership_AG'], 'MESSAGE', ['Sms Packages']],
])('a customer with the permissions %j sees in the section %s: %j', (permissions, section, titles) => {
  allow(...permissions);
  expect(titlesOf(getSyncedSettingItems(), section)).toEqual(titles);
});

test('the settings list the biometric login at its usual place, by the name of the phone’s sensor', async () => {
  allow('requestSecondPassword', 'revokeNamadCertificate');
  const ask = jest.spyOn(credentials, 'getSensorKind').mockResolvedValue('face');
  expect(titlesOf(await getSettingItems(), 'USER')).toEqual([
    'Change Deposit Second Password',
    'FaceID',
    'Revoke NAMAD Certificate',
  ]);
  ask.mockResolvedValue(null);
  expect(titlesOf(await getSettingItems(), 'USER')).not.toContain('FaceID');
});

test('the dot for an update only appears if the update can be fetched', () => {
  const hasDot = () => getSyncedSettingItems().some(({ indicator }) => indicator);
  System.getInstance().updateInfo = { link: '', list: ['New'] };
  expect(hasDot()).toBe(false);
  System.getInstance().updateInfo = { link: 'https://bank.example/app' };
  expect(hasDot()).toBe(true);
});
