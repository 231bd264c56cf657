import { byCode } from './byCode';
import { isInLatin } from './isInLatin';
import { both, pictures } from './pictureTable';

const BANKS = [
  'eghtesadNovin',
  'saman',
  'sarmayeh',
  'saderat',
  'pasargad',
  'iranzamin',
  'ansar',
  'bim',
  'day',
  'hekmat',
  'maskan',
  'mehreghtesad',
  'zarvin',
  'nilab',
  'mellat',
  'melli',
  'parsian',
  'postbank',
  'shahr',
  'sina',
  'tejarat',
  'ayandeh',
  'sepah',
  'gardeshgari',
  'ghavamin',
  'iranvenezuela',
  'karafarin',
  'keshavarzi',
  'khavarmianeh',
  'refah',
  'resalat',
  'toseetaavon',
  'toseesaderat',
  'velor',
  'amal',
  'irankhodro',
  'omidboom',
] as const;

type BankKey = (typeof BANKS)[number];
type FileNames = Partial<Record<BankKey, string>>;

/** Files that are not called like their bank. */
const OTHER_NAMES: FileNames = { sarmayeh: 'sarmaye', day: 'dey' };

const logosIn = (folder: string, otherNames: FileNames) =>
  byCode(
    pictures(
      Object.fromEntries(
        BANKS.map((bank) => [bank, both(`bankLogos/${folder}/${otherNames[bank] ?? bank}`)]),
      ) as Record<BankKey, ReturnType<typeof both>>,
    ),
  );

const WITH_TEXT = { ...OTHER_NAMES, mellat: 'melat', melli: 'meli' };

const persian = {
  withoutText: {
    big: logosIn('withoutText/big', OTHER_NAMES),
    small: logosIn('withoutText/small', OTHER_NAMES),
  },
  withText: logosIn('withText', WITH_TEXT),
};

const latinSigns = logosIn('withoutText/latin', OTHER_NAMES);
const latin = {
  withoutText: { big: latinSigns, small: latinSigns },
  withText: logosIn('withLatin', WITH_TEXT),
};

const unknown = pictures({ logo: both('bankLogos/default-bank-logo') });

/** In the letters of the texts beside them. */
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
