import type { Connection } from './connectivity';

export type { Connection };

/** Few browsers name the kind of their connection; "other" tells that there is one. */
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
