/*
 * Holds a fixed list of provinces and cities in Persian and English and turns it into records with
 * codes when the module loads. Codes are not stored but follow from the position in the list, so
 * the order of the rows is part of the data.
 */
import { text, type Text } from './texts';

export interface Place {
  /**
   * Digits kept as text, since a leading zero matters: "01" is a province and "011" its first
   * city.
   */
  readonly code: string;
  readonly name: Text;
}

/** Provinces, each with its capital and some of its other cities. */
const NAMES: readonly (readonly (readonly [fa: string, en: string])[])[] = [
  [
    ['تهران', 'Tehran'],
    ['تهران', 'Tehran'],
    ['ری', 'Rey'],
    ['شهریار', 'Shahriar'],
    ['ورامین', 'Varamin'],
  ],
  [
    ['البرز', 'Alborz'],
    ['کرج', 'Karaj'],
    ['نظرآباد', 'Nazarabad'],
  ],
  [
    ['اصفهان', 'Isfahan'],
    ['اصفهان', 'Isfahan'],
    ['کاشان', 'Kashan'],
    ['نجف‌آباد', 'Najafabad'],
  ],
  [
    ['فارس', 'Fars'],
    ['شیراز', 'Shiraz'],
    ['مرودشت', 'Marvdasht'],
    ['جهرم', 'Jahrom'],
  ],
  [
    ['خراسان رضوی', 'Razavi Khorasan'],
    ['مشهد', 'Mashhad'],
    ['نیشابور', 'Neyshabur'],
    ['سبزوار', 'Sabzevar'],
  ],
  [
    ['خراسان شمالی', 'North Khorasan'],
    ['بجنورد', 'Bojnord'],
  ],
  [
    ['خراسان جنوبی', 'South Khorasan'],
    ['بیرجند', 'Birjand'],
  ],
  [
    ['آذربایجان شرقی', 'East Azerbaijan'],
    ['تبریز', 'Tabriz'],
    ['مراغه', 'Maragheh'],
  ],
  [
    ['آذربایجان غربی', 'West Azerbaijan'],
    ['ارومیه', 'Urmia'],
    ['خوی', 'Khoy'],
  ],
  [
    ['اردبیل', 'Ardabil'],
    ['اردبیل', 'Ardabil'],
  ],
  [
    ['ایلام', 'Ilam'],
    ['ایلام', 'Ilam'],
  ],
  [
    ['بوشهر', 'Bushehr'],
    ['بوشهر', 'Bushehr'],
  ],
  [
    ['چهارمحال و بختیاری', 'Chaharmahal and Bakhtiari'],
    ['شهرکرد', 'Shahr-e Kord'],
  ],
  [
    ['خوزستان', 'Khuzestan'],
    ['اهواز', 'Ahvaz'],
    ['دزفول', 'Dezful'],
    ['آبادان', 'Abadan'],
  ],
  [
    ['زنجان', 'Zanjan'],
    ['زنجان', 'Zanjan'],
  ],
  [
    ['سمنان', 'Semnan'],
    ['سمنان', 'Semnan'],
    ['شاهرود', 'Shahroud'],
  ],
  [
    ['سیستان و بلوچستان', 'Sistan and Baluchestan'],
    ['زاهدان', 'Zahedan'],
    ['چابهار', 'Chabahar'],
  ],
  [
    ['قزوین', 'Qazvin'],
    ['قزوین', 'Qazvin'],
  ],
  [
    ['قم', 'Qom'],
    ['قم', 'Qom'],
  ],
  [
    ['کردستان', 'Kurdistan'],
    ['سنندج', 'Sanandaj'],
    ['سقز', 'Saqqez'],
  ],
  [
    ['کرمان', 'Kerman'],
    ['کرمان', 'Kerman'],
    ['رفسنجان', 'Rafsanjan'],
  ],
  [
    ['کرمانشاه', 'Kermanshah'],
    ['کرمانشاه', 'Kermanshah'],
  ],
  [
    ['کهگیلویه و بویراحمد', 'Kohgiluyeh and Boyer-Ahmad'],
    ['یاسوج', 'Yasuj'],
  ],
  [
    ['گلستان', 'Golestan'],
    ['گرگان', 'Gorgan'],
    ['گنبد کاووس', 'Gonbad-e Kavus'],
  ],
  [
    ['گیلان', 'Gilan'],
    ['رشت', 'Rasht'],
    ['لاهیجان', 'Lahijan'],
  ],
  [
    ['لرستان', 'Lorestan'],
    ['خرم‌آباد', 'Khorramabad'],
    ['بروجرد', 'Borujerd'],
  ],
  [
    ['مازندران', 'Mazandaran'],
    ['ساری', 'Sari'],
    ['بابل', 'Babol'],
    ['آمل', 'Amol'],
  ],
  [
    ['مرکزی', 'Markazi'],
    ['اراک', 'Arak'],
    ['ساوه', 'Saveh'],
  ],
  [
    ['هرمزگان', 'Hormozgan'],
    ['بندرعباس', 'Bandar Abbas'],
    ['قشم', 'Qeshm'],
  ],
  [
    ['همدان', 'Hamadan'],
    ['همدان', 'Hamadan'],
    ['ملایر', 'Malayer'],
  ],
  [
    ['یزد', 'Yazd'],
    ['یزد', 'Yazd'],
    ['میبد', 'Meybod'],
  ],
];

/**
 * The first pair of a row names the province and the rest are its cities, so a capital with the
 * same name as its province must be listed again. A new row belongs at the end, because one put in
 * between would shift the codes of all rows after it.
 */
export const PROVINCES = NAMES.map(([name = ['', ''], ...cities], index) => {
  const code = String(index + 1).padStart(2, '0');
  // A city's code is that of its province plus its place in the row, counted from 1. Fars is the
  // fourth row, so it has "04", Shiraz "041" and Jahrom "043".
  return {
    code,
    name: text(...name),
    cities: cities.map((city, place): Place => ({ code: `${code}${place + 1}`, name: text(...city) })),
  };
});
