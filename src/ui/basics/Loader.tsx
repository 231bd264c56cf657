import { useState, type ReactNode } from 'react';
import { Animation } from '../pictures/Animation';
import { loadingScene } from '../pictures/loadingScene';

export interface LoaderProps {
  loading?: boolean;
  width?: number;
  height?: number;
  /** "light" on the bank's colour, where its own can't be seen; everything else has no effect. */
  color?: string;
}

export function Loader({ loading = false, width = 100, height = 100, color }: LoaderProps): ReactNode {
  const [scene] = useState(() => loadingScene(color === 'light'));
  return loading ? <Animation source={scene} style={{ width, height }} /> : null;
}
