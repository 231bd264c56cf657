import { type ImageSourcePropType } from 'react-native';
import { buildConfig } from '#/platform/buildConfig';
import { picturesInCode, pictureSizes, picturesVersion } from './pagePictures';

const LOGO_SIZES: readonly (readonly [string, readonly [number, number]])[] = [
  ['bankLogos/withText/', [120, 40]],
  ['bankLogos/withLatin/', [120, 40]],
  ['bankLogos/withoutText/small/', [40, 40]],
  ['bankLogos/withoutText/latin/', [40, 40]],
];

/**
 * In browsers pictures are SVG files, which are sharp on every screen. Small ones that are shown in large numbers are
 * PNGs within the code.
 */
export function pictureAt(display: 'light' | 'dark', path: string): ImageSourcePropType {
  const [width, height] = pictureSizes[path] ??
    LOGO_SIZES.find(([folder]) => path.startsWith(folder))?.[1] ?? [100, 100];
  const uri =
    picturesInCode[path] ??
    `${buildConfig.PICTURES ?? '/pictures/'}${display}/${path}.svg?${picturesVersion}`;
  return { uri, width, height };
}
