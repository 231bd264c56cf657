import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { switchByLogin, switchServer } from './serverSwitch';

const OWN = 'https://bank.example/';
const OTHER = 'https://test.example';

test.each([
  ['a tester', ' Tester', `CODE@${OTHER}`, `${OTHER}/`],
  ['somebody with another name', 'demo', `code@${OTHER}`, OWN],
  ['a wrong code', 'tester', `guess@${OTHER}`, OWN],
  ['an address that nobody can check', 'tester', 'code@http://test.example', OWN],
  ['more than an address', 'tester', `code@${OTHER}@`, OWN],
])('%s at the login: where requests go', async (_name, username, password, address) => {
  Object.assign(buildConfig, {
    SERVER_SWITCH_USERNAME: 'tester',
    SERVER_SWITCH_ACCESS_CODE: 'code',
    USE_PLAIN_CLIENT: 'false',
  });
  System.getInstance().serverUrl = OWN;
  expect(await switchByLogin(username, password)).toBe(address !== OWN);
  expect(System.getInstance().serverUrl).toBe(address);
});

test('a build without name and code has no switch', async () => {
  Object.assign(buildConfig, { SERVER_SWITCH_USERNAME: undefined, SERVER_SWITCH_ACCESS_CODE: '' });
  expect(await switchServer(`@${OTHER}`)).toBe(false);
  expect(await switchByLogin('', `@${OTHER}`)).toBe(false);
});
