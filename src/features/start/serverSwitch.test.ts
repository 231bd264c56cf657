import { System } from '#/app/System';
import { buildConfig } from '#/platform/buildConfig';
import { switchByLogin, switchServer } from './serverSwitch';

const OWN = 'https://bank.example/';
const OTHER = 'https://test.example';

test.each([
  ['the right name and code', ' Tester', `CODE@${OTHER}`, `${OTHER}/`],
  ['another name', 'demo', `code@${OTHER}`, OWN],
  ['a wrong code', 'tester', `guess@${OTHER}`, OWN],
  ['an address without encryption', 'tester', 'code@http://test.example', OWN],
  ['more text after the address', 'tester', `code@${OTHER}@`, OWN],
])(
  'only a tester’s name and code switch the server: login with %s',
  async (_name, username, password, address) => {
    Object.assign(buildConfig, {
      SERVER_SWITCH_USERNAME: 'tester',
      SERVER_SWITCH_ACCESS_CODE: 'code',
      USE_PLAIN_CLIENT: 'false',
    });
    System.getInstance().serverUrl = OWN;
    expect(await switchByLogin(username, password)).toBe(address !== OWN);
    expect(System.getInstance().serverUrl).toBe(address);
  },
);

test('a build without a tester’s name and code can’t switch the server', async () => {
  Object.assign(buildConfig, { SERVER_SWITCH_USERNAME: undefined, SERVER_SWITCH_ACCESS_CODE: '' });
  expect(await switchServer(`@${OTHER}`)).toBe(false);
  expect(await switchByLogin('', `@${OTHER}`)).toBe(false);
});
