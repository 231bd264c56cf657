interface BankLook {
  readonly name: string;
  /** One letter, or as many as tell the bank from its neighbours. */
  readonly monogram: string;
  readonly colour: string;
  /** The file in each folder where it is not the key. */
  readonly file?: string;
  readonly fileWithText?: string;
}

export const banks: Readonly<Record<string, BankLook>> = {
  eghtesadNovin: { name: 'اقتصاد نوین', monogram: 'نو', colour: '#67529e' },
  saman: { name: 'سامان', monogram: 'سا', colour: '#2197e2' },
  sarmayeh: { name: 'سرمایه', monogram: 'سر', colour: '#061951', file: 'sarmaye' },
  saderat: { name: 'صادرات', monogram: 'ص', colour: '#2f2482' },
  pasargad: { name: 'پاسارگاد', monogram: 'پ', colour: '#efc12d' },
  iranzamin: { name: 'ایران زمین', monogram: 'زم', colour: '#614b94' },
  ansar: { name: 'انصار', monogram: 'ان', colour: '#8a6d3b' },
  bim: { name: 'صنعت و معدن', monogram: 'صن', colour: '#c1a969' },
  day: { name: 'دی', monogram: 'د', colour: '#008B9A', file: 'dey' },
  hekmat: { name: 'حکمت', monogram: 'ح', colour: '#2b5d8c' },
  maskan: { name: 'مسکن', monogram: 'مس', colour: '#E35732' },
  mehreghtesad: { name: 'مهر اقتصاد', monogram: 'مه', colour: '#3d8b40' },
  zarvin: { name: 'زروین', monogram: 'ز', colour: '#008B9A' },
  mellat: { name: 'ملت', monogram: 'مل', colour: '#d12236', fileWithText: 'melat' },
  melli: { name: 'ملی', monogram: 'ملی', colour: '#ed1c24', fileWithText: 'meli' },
  parsian: { name: 'پارسیان', monogram: 'پا', colour: '#ad754e' },
  postbank: { name: 'پست بانک', monogram: 'پس', colour: '#007F31' },
  shahr: { name: 'شهر', monogram: 'ش', colour: '#da2128' },
  sina: { name: 'سینا', monogram: 'سی', colour: '#008AD1' },
  tejarat: { name: 'تجارت', monogram: 'ت', colour: '#334d9a' },
  ayandeh: { name: 'آینده', monogram: 'آ', colour: '#87381d' },
  sepah: { name: 'سپه', monogram: 'سپ', colour: '#787878' },
  gardeshgari: { name: 'گردشگری', monogram: 'گ', colour: '#A91010' },
  ghavamin: { name: 'قوامین', monogram: 'ق', colour: '#4a7a2c' },
  iranvenezuela: { name: 'ایران و ونزوئلا', monogram: 'ون', colour: '#223369' },
  karafarin: { name: 'کارآفرین', monogram: 'کا', colour: '#005836' },
  keshavarzi: { name: 'کشاورزی', monogram: 'کش', colour: '#007346' },
  khavarmianeh: { name: 'خاورمیانه', monogram: 'خ', colour: '#E7930F' },
  refah: { name: 'رفاه', monogram: 'ر', colour: '#004C80' },
  resalat: { name: 'رسالت', monogram: 'رس', colour: '#009AAE' },
  toseetaavon: { name: 'توسعه تعاون', monogram: 'تع', colour: '#54C5D0' },
  toseesaderat: { name: 'توسعه صادرات', monogram: 'تص', colour: '#056c13' },
  velor: { name: 'ولور', monogram: 'و', colour: '#214B6A' },
  amal: { name: 'امل', monogram: 'ام', colour: '#0A2769' },
  irankhodro: { name: 'ایران خودرو', monogram: 'خو', colour: '#3DA68D' },
  omidboom: { name: 'امید بوم', monogram: 'بوم', colour: '#5b7f2b' },
};
