import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Animation } from '../pictures/Animation';
import { loadingScene } from '../pictures/loadingScene';

export interface LoaderProps {
  loading?: boolean;
  width?: number;
  height?: number;
  /** "light" on the bank's colour, where its own can't be seen; everything else has no effect. */
  color?: string;
}

/** Without a size of its own it stands in the middle, otherwise where a text will be. */
export function Loader({ loading = false, width, height = 100, color }: LoaderProps): ReactNode {
  const [scene] = useState(() => loadingScene(color === 'light'));
  return loading ? (
    <Animation
      source={scene}
      style={[{ width: width ?? 100, height }, width === undefined && styles.middle]}
    />
  ) : null;
}

const styles = StyleSheet.create({ middle: { alignSelf: 'center' } });
