import { fittingSize } from '../styles/fittingSize';
import { LARGEST_TEXT, roomFor } from '../styles/grown';

/** Of what is typed, and of the label while it stands in its place. */
export const FIELD_TEXT = 14;
/** The widths of letters are rough. */
const FILLED = 0.96;

/** The size at which a text stands whole on the line of a field. */
export const fitLine = (text: string, width: number): number =>
  fittingSize(text, roomFor(FILLED * width, LARGEST_TEXT), FIELD_TEXT);
