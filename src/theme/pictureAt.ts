import { type ImageSourcePropType } from 'react-native';
import { pictureFiles } from './pictureFiles';

/** The picture at a path below `src/Images`, loaded when it is first asked for. */
export function pictureAt(display: 'light' | 'dark', path: string): ImageSourcePropType {
  const load = pictureFiles[`${display}/${path}`];
  if (!load) throw new Error(`There is no picture ${display}/${path}.`);
  return load();
}
