import { getNetworkStateAsync, NetworkStateType } from 'expo-network';
import { getConnection } from './connectivity';

jest.mock('expo-network', () => ({
  ...jest.requireActual('expo-network'),
  getNetworkStateAsync: jest.fn(),
}));

test.each([
  ['an unknown kind of network is one too', NetworkStateType.UNKNOWN, { connected: true, type: 'other' }],
  ['offline', NetworkStateType.NONE, { connected: false, type: 'none' }],
])('%s', async (_, type, connection) => {
  // Android says `isConnected: false` in both cases.
  jest.mocked(getNetworkStateAsync).mockResolvedValue({ type, isConnected: false });
  expect(await getConnection()).toEqual(connection);
});
