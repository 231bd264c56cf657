import { type ImageSourcePropType } from 'react-native';
import { loadPicture } from './pictureFiles';

/** The picture at a path below `src/Images/light` or `src/Images/dark`. */
export function pictureAt(display: 'light' | 'dark', path: string): ImageSourcePropType {
  const picture = loadPicture(`${display}/${path}`);
  if (!picture) throw new Error(`There is no picture ${display}/${path}.`);
  return picture;
}
