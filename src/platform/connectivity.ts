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

function read({ isConnected, type = NetworkStateType.UNKNOWN }: NetworkState): Connection {
  const connected = isConnected ?? type !== NetworkStateType.NONE;
  return { connected, type: connected && type === NetworkStateType.UNKNOWN ? 'other' : type.toLowerCase() };
}

export const getConnection = async (): Promise<Connection> => read(await getNetworkStateAsync());

export function onConnectionChange(listener: (connection: Connection) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(read(state)));
  return () => subscription.remove();
}
