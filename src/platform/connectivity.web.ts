import type { Connection } from './connectivity';

export type { Connection };

/** Few browsers tell the kind of connection; "other" means online, kind unknown. */
const read = (): Connection =>
  navigator.onLine ? { connected: true, type: 'other' } : { connected: false, type: 'none' };

export const getConnection = async (): Promise<Connection> => read();

export function onConnectionChange(listener: (connection: Connection) => void): () => void {
  const report = () => listener(read());
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
