import { byCode } from './byCode';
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

export const bankLogos = {
  withoutText: {
    big: logosIn('withoutText/big', OTHER_NAMES),
    small: logosIn('withoutText/small', OTHER_NAMES),
  },
  withText: logosIn('withText', { ...OTHER_NAMES, mellat: 'melat', melli: 'meli' }),
};
