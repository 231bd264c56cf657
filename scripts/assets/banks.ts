import { readEmblems } from './ownPictures';

export interface BankLook {
  readonly name: string;
  /** One letter of the bank's name, or several if one letter would also stand for another bank. */
  readonly monogram: string;
  /** Name and monogram in Latin letters. */
  readonly latin: readonly [name: string, monogram: string];
  readonly colour: string;
  /** The address of the bank's emblem, which is shown instead of the monogram. */
  readonly emblem?: string;
  /** The name of the logo's file, if it isn't the bank's key. */
  readonly file?: string;
  readonly fileWithText?: string;
}

const table: Readonly<Record<string, BankLook>> = {
  eghtesadNovin: { name: 'اقتصاد نوین', monogram: 'نو', latin: ['Eghtesad Novin', 'EN'], colour: '#67529e' },
  saman: { name: 'سامان', monogram: 'سا', latin: ['Saman', 'Sa'], colour: '#2197e2' },
  sarmayeh: { name: 'سرمایه', monogram: 'سر', latin: ['Sarmayeh', 'Sr'], colour: '#061951', file: 'sarmaye' },
  saderat: { name: 'صادرات', monogram: 'ص', latin: ['Saderat', 'Sd'], colour: '#2f2482' },
  pasargad: { name: 'پاسارگاد', monogram: 'پ', latin: ['Pasargad', 'P'], colour: '#efc12d' },
  iranzamin: { name: 'ایران زمین', monogram: 'زم', latin: ['Iranzamin', 'IZ'], colour: '#614b94' },
  ansar: { name: 'انصار', monogram: 'ان', latin: ['Ansar', 'An'], colour: '#8a6d3b' },
  bim: { name: 'صنعت و معدن', monogram: 'صن', latin: ['Sanat o Madan', 'SM'], colour: '#c1a969' },
  day: { name: 'دی', monogram: 'د', latin: ['Day', 'D'], colour: '#008B9A', file: 'dey' },
  hekmat: { name: 'حکمت', monogram: 'ح', latin: ['Hekmat', 'H'], colour: '#2b5d8c' },
  maskan: { name: 'مسکن', monogram: 'مس', latin: ['Maskan', 'Ma'], colour: '#E35732' },
  mehreghtesad: { name: 'مهر اقتصاد', monogram: 'مه', latin: ['Mehr Eghtesad', 'ME'], colour: '#3d8b40' },
  zarvin: { name: 'زروین', monogram: 'ز', latin: ['Zarvin', 'Z'], colour: '#008B9A' },
  nilab: { name: 'نیلاب', monogram: 'ن', latin: ['Nilab', 'N'], colour: '#4B4EA8' },
  mellat: { name: 'ملت', monogram: 'مل', latin: ['Mellat', 'Mt'], colour: '#d12236', fileWithText: 'melat' },
  melli: { name: 'ملی', monogram: 'ملی', latin: ['Melli', 'Me'], colour: '#ed1c24', fileWithText: 'meli' },
  parsian: { name: 'پارسیان', monogram: 'پا', latin: ['Parsian', 'Pa'], colour: '#ad754e' },
  postbank: { name: 'پست بانک', monogram: 'پس', latin: ['Postbank', 'PB'], colour: '#007F31' },
  shahr: { name: 'شهر', monogram: 'ش', latin: ['City', 'C'], colour: '#da2128' },
  sina: { name: 'سینا', monogram: 'سی', latin: ['Sina', 'Si'], colour: '#008AD1' },
  tejarat: { name: 'تجارت', monogram: 'ت', latin: ['Tejarat', 'T'], colour: '#334d9a' },
  ayandeh: { name: 'آینده', monogram: 'آ', latin: ['Ayandeh', 'A'], colour: '#87381d' },
  sepah: { name: 'سپه', monogram: 'سپ', latin: ['Sepah', 'Se'], colour: '#787878' },
  gardeshgari: { name: 'گردشگری', monogram: 'گ', latin: ['Tourism', 'To'], colour: '#A91010' },
  ghavamin: { name: 'قوامین', monogram: 'ق', latin: ['Ghavamin', 'Gh'], colour: '#4a7a2c' },
  iranvenezuela: {
    name: 'ایران و ونزوئلا',
    monogram: 'ون',
    latin: ['Iran-Venezuela', 'IV'],
    colour: '#223369',
  },
  karafarin: { name: 'کارآفرین', monogram: 'کا', latin: ['Karafarin', 'Ka'], colour: '#005836' },
  keshavarzi: { name: 'کشاورزی', monogram: 'کش', latin: ['Keshavarzi', 'Ke'], colour: '#007346' },
  khavarmianeh: { name: 'خاورمیانه', monogram: 'خ', latin: ['Middle East', 'Mi'], colour: '#E7930F' },
  refah: { name: 'رفاه', monogram: 'ر', latin: ['Refah', 'R'], colour: '#004C80' },
  resalat: { name: 'رسالت', monogram: 'رس', latin: ['Resalat', 'Re'], colour: '#009AAE' },
  toseetaavon: { name: 'توسعه تعاون', monogram: 'تع', latin: ["Tose'e Ta'avon", 'TT'], colour: '#54C5D0' },
  toseesaderat: { name: 'توسعه صادرات', monogram: 'تص', latin: ['Export Dev.', 'Ex'], colour: '#056c13' },
  velor: { name: 'ولور', monogram: 'و', latin: ['Velor', 'V'], colour: '#214B6A' },
  amal: { name: 'امل', monogram: 'ام', latin: ['Amal', 'Am'], colour: '#0A2769' },
  irankhodro: { name: 'ایران خودرو', monogram: 'خو', latin: ['Iran Khodro', 'IK'], colour: '#3DA68D' },
  omidboom: { name: 'امید بوم', monogram: 'بوم', latin: ['Omid', 'O'], colour: '#5b7f2b' },
};

const emblems = readEmblems();

export const banks: typeof table = Object.fromEntries(
  Object.entries(table).map(([key, look]) => [key, { ...look, emblem: emblems.get(key) }]),
);
