import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';

export interface Connection {
  readonly connected: boolean;
  /** "none" when offline. "unknown" only when the device can't tell whether it is online. */
  readonly type: string;
}

// `isConnected` isn't used: on Android it is false for a network of unknown kind, though that works.
const read = ({ type = NetworkStateType.UNKNOWN }: NetworkState): Connection => ({
  connected: type !== NetworkStateType.NONE,
  type: type === NetworkStateType.UNKNOWN ? 'other' : type.toLowerCase(),
});

export const getConnection = async (): Promise<Connection> => read(await getNetworkStateAsync());

export function onConnectionChange(listener: (connection: Connection) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(read(state)));
  return () => subscription.remove();
}
