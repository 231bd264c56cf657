import { PixelRatio } from 'react-native';

/** Texts inside a frame grow with the system's font size up to so many times their own size. */
export const LARGEST_TEXT = 2;

/** Texts with little room, such as numbers on cards and words in tiles, grow less. */
export const TIGHT_TEXT = 1.3;

/** Then the last rows of a sheet may stand out of sight, and pictures only take their room. */
export const areLettersLarge = (): boolean => PixelRatio.getFontScale() > TIGHT_TEXT;

/** A length in letters of the normal size, for `fittingSize` of texts that grow. */
export const roomFor = (length: number, largest = TIGHT_TEXT): number =>
  length / Math.min(PixelRatio.getFontScale(), largest);

/** A length inside such a frame, grown as its texts are. */
export const grown = (length: number, largest = LARGEST_TEXT): number =>
  length * Math.min(PixelRatio.getFontScale(), largest);
