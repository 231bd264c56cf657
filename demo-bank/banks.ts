/*
 * Puts the bank that is currently being played in front of a fixed list of others, giving each a
 * code and a name in two languages.
 */
import { ownBank } from './ownBank';
import { text } from './texts';

const OTHERS = [
  { code: '010', name: text('بانک مرکزی', 'Central Bank') },
  { code: '012', name: text('بانک ملت', 'Mellat Bank') },
  { code: '013', name: text('بانک رفاه', 'Refah Bank') },
  { code: '014', name: text('بانک مسکن', 'Maskan Bank') },
  { code: '015', name: text('بانک سپه', 'Sepah Bank') },
  { code: '016', name: text('بانک کشاورزی', 'Keshavarzi Bank') },
  { code: '017', name: text('بانک ملی ایران', 'Melli Bank') },
  { code: '018', name: text('بانک تجارت', 'Tejarat Bank') },
  { code: '019', name: text('بانک صادرات ایران', 'Saderat Bank') },
  { code: '054', name: text('بانک پارسیان', 'Parsian Bank') },
  { code: '056', name: text('بانک سامان', 'Saman Bank') },
  { code: '057', name: text('بانک پاسارگاد', 'Pasargad Bank') },
];

/** The demo bank and the other banks that customers meet in reports and forms. */
export function listBanks() {
  // Read on each call and not once at loading, because `createBank` chooses the bank by its id and
  // handles requests inside `workAs`.
  const { iban, name } = ownBank();
  return [{ code: iban, name: text(`بانک ${name.fa}`, `${name.en} Bank`) }, ...OTHERS];
}
