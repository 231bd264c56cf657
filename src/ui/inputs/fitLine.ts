import { fittingSize } from '../styles/fittingSize';
import { LARGEST_TEXT, roomFor } from '../styles/grown';

/** Font size of typed text, and of a label that stands in its place. */
export const FIELD_TEXT = 14;
/** The widths of letters are only estimated, so leave a small margin. */
const FILLED = 0.96;

/** The font size at which a text fits on the one line of a field. */
export const fitLine = (text: string, width: number): number =>
  fittingSize(text, roomFor(FILLED * width, LARGEST_TEXT), FIELD_TEXT);
