import { bankLogoFiles } from './bankLogoFiles';
import { byCode } from './byCode';
import { isInLatin } from './isInLatin';
import { both, pictures } from './pictureTable';

const logosIn = (folder: string, file: 'sign' | 'signWithName') =>
  byCode(
    pictures(
      Object.fromEntries(
        Object.entries(bankLogoFiles).map(([bank, files]) => [
          bank,
          both(`bankLogos/${folder}/${files[file]}`),
        ]),
      ) as Record<keyof typeof bankLogoFiles, ReturnType<typeof both>>,
    ),
  );

const persian = {
  withoutText: {
    big: logosIn('withoutText/big', 'sign'),
    small: logosIn('withoutText/small', 'sign'),
  },
  withText: logosIn('withText', 'signWithName'),
};

const latinSigns = logosIn('withoutText/latin', 'sign');
const latin = {
  withoutText: { big: latinSigns, small: latinSigns },
  withText: logosIn('withLatin', 'signWithName'),
};

const unknown = pictures({ logo: both('bankLogos/default-bank-logo') });

/** Logos of all banks, with letters in the script of the current language. */
export const bankLogos = {
  get withoutText() {
    return (isInLatin() ? latin : persian).withoutText;
  },
  get withText() {
    return (isInLatin() ? latin : persian).withText;
  },
  get defaultBankLogo() {
    return unknown.logo;
  },
};
