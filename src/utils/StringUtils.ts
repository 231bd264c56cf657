import * as amounts from './text/amounts';
import * as cleanup from './text/cleanup';
import { convertNumbersToEnglish, convertNumbersToPersian, localizeNumbers } from './text/digits';
import * as identityNumbers from './text/identityNumbers';
import * as images from './text/images';
import * as masks from './text/masks';
import { checkSecureCharacters, secureCharacters } from './text/secureCharacters';
import * as serverTexts from './text/serverTexts';

/** Everything the screens need to show and read numbers and texts. */
export const StringUtils = {
  convertNumbersToPersian,
  convertNumbersToEnglish,
  localizeNumbers,
  ...amounts,
  ...masks,
  ...cleanup,
  ...images,
  ...identityNumbers,
  ...serverTexts,
  checkSecureCharacters,
  secureCharacters,
} as const;
