/*
 * Lays out the bank's branches and cash machines over a table of cities, once, when the module
 * loads. A few offices are written by hand; the rest are generated from each city's branch count,
 * and the machines from the same count. The draws come from generators seeded with fixed texts,
 * such as a branch code, so places and phone numbers stay the same from one start to the next.
 * Changing a code, a seed text or the order of draws therefore moves places that other data or
 * tests may expect.
 */
import { BRANCHES } from './deposits';
import { Random } from './random';
import { text, type Text } from './texts';

/** Degrees north and east. */
export type Spot = readonly [latitude: number, longitude: number];

interface City {
  readonly name: Text;
  readonly spot: Spot;
  /** How many branches the city has besides those named below. They lie within `radius` degrees of its centre. */
  readonly branches: number;
  readonly radius: number;
}

export interface Office {
  readonly code: string;
  readonly name: Text;
  readonly city: Text;
  readonly address: Text;
  readonly phoneNumber: string;
  readonly faxNumber: string;
  readonly spot: Spot;
}

/**
 * A city without a radius of its own gets 0.03 degrees, roughly three kilometres from north to
 * south.
 */
const city = (fa: string, en: string, spot: Spot, branches: number, radius = 0.03): City => ({
  name: text(fa, en),
  spot,
  branches,
  radius,
});

/**
 * The cities with a constant of their own are those that the handwritten offices below refer to.
 */
const TEHRAN = city('تهران', 'Tehran', [35.71, 51.4], 210, 0.1);
const ISFAHAN = city('اصفهان', 'Isfahan', [32.65, 51.67], 75, 0.07);
const SHIRAZ = city('شیراز', 'Shiraz', [29.61, 52.53], 65, 0.06);
const MASHHAD = city('مشهد', 'Mashhad', [36.31, 59.57], 90, 0.08);
const TABRIZ = city('تبریز', 'Tabriz', [38.07, 46.3], 65, 0.06);

/** The largest first. */
export const CITIES: readonly City[] = [
  TEHRAN,
  MASHHAD,
  ISFAHAN,
  city('کرج', 'Karaj', [35.83, 50.97], 70, 0.06),
  SHIRAZ,
  TABRIZ,
  city('اهواز', 'Ahvaz', [31.32, 48.68], 50, 0.05),
  city('قم', 'Qom', [34.64, 50.88], 45, 0.05),
  city('کرمانشاه', 'Kermanshah', [34.33, 47.08], 40, 0.04),
  city('ارومیه', 'Urmia', [37.55, 45.07], 35),
  city('رشت', 'Rasht', [37.28, 49.58], 35),
  city('زاهدان', 'Zahedan', [29.49, 60.86], 25),
  city('همدان', 'Hamadan', [34.8, 48.52], 25),
  city('کرمان', 'Kerman', [30.29, 57.07], 30),
  city('یزد', 'Yazd', [31.89, 54.36], 30),
  city('اردبیل', 'Ardabil', [38.25, 48.29], 22),
  city('بندرعباس', 'Bandar Abbas', [27.21, 56.28], 22, 0.02),
  city('اراک', 'Arak', [34.09, 49.7], 22),
  city('زنجان', 'Zanjan', [36.68, 48.49], 18),
  city('سنندج', 'Sanandaj', [35.31, 46.99], 18),
  city('قزوین', 'Qazvin', [36.28, 50], 22),
  city('خرم‌آباد', 'Khorramabad', [33.48, 48.35], 15),
  city('گرگان', 'Gorgan', [36.84, 54.43], 18),
  city('ساری', 'Sari', [36.56, 53.06], 20),
  city('بجنورد', 'Bojnurd', [37.47, 57.33], 10),
  city('بیرجند', 'Birjand', [32.87, 59.22], 10),
  city('بوشهر', 'Bushehr', [28.93, 50.86], 10, 0.01),
  city('ایلام', 'Ilam', [33.64, 46.42], 8, 0.02),
  city('شهرکرد', 'Shahrekord', [32.33, 50.86], 8, 0.02),
  city('سمنان', 'Semnan', [35.58, 53.39], 8, 0.02),
  city('یاسوج', 'Yasuj', [30.67, 51.58], 7, 0.02),
  city('کاشان', 'Kashan', [33.98, 51.44], 14),
  city('دزفول', 'Dezful', [32.38, 48.4], 10, 0.02),
  city('سبزوار', 'Sabzevar', [36.21, 57.68], 8, 0.02),
  city('خوی', 'Khoy', [38.55, 44.95], 7, 0.02),
  city('شاهرود', 'Shahrud', [36.42, 54.97], 7, 0.02),
  city('سیرجان', 'Sirjan', [29.45, 55.68], 7, 0.02),
  city('ایرانشهر', 'Iranshahr', [27.2, 60.68], 5, 0.02),
  city('چابهار', 'Chabahar', [25.31, 60.64], 5, 0.01),
  city('بم', 'Bam', [29.1, 58.35], 5, 0.02),
];

/**
 * The type demands at least one street, so `STREETS[0]` can serve as a fallback that is never
 * undefined.
 */
const STREETS: readonly [Text, ...Text[]] = [
  text('بهار', 'Bahar'),
  text('سعدی', 'Saadi'),
  text('حافظ', 'Hafez'),
  text('فردوسی', 'Ferdowsi'),
  text('گلستان', 'Golestan'),
  text('آزادی', 'Azadi'),
  text('مولوی', 'Molavi'),
  text('لاله', 'Laleh'),
  text('سپیده', 'Sepideh'),
  text('بوعلی', 'Bu Ali'),
  text('خیام', 'Khayyam'),
  text('دانشگاه', 'University'),
  text('نارون', 'Narvan'),
  text('کوهسار', 'Kuhsar'),
  text('شقایق', 'Shaghayegh'),
];

/**
 * The prefix and eight drawn digits make eleven in all. The prefix is the same in whichever city
 * the office lies.
 */
const phone = (random: Random): string => `021${random.between(22_000_000, 88_999_999)}`;

/**
 * A name that `BRANCHES` holds for the same code wins over the one passed in, so a branch is
 * called the same here as in the deposits. The phone number is drawn before the fax number from
 * one generator; swapping the two would exchange them.
 */
function office(code: string, name: Text, { name: place }: City, address: Text, spot: Spot): Office {
  const random = new Random(`branch ${code}`);
  return {
    code,
    name: BRANCHES.find((branch) => branch.code === code)?.name ?? name,
    city: place,
    address,
    phoneNumber: phone(random),
    faxNumber: phone(random),
    spot,
  };
}

/** A random place in the city, more often near its centre than far from it. */
function somewhereIn({ spot: [latitude, longitude], radius }: City, random: Random): Spot {
  // Drawing the distance evenly is what crowds the centre: half of the places fall within half the
  // radius, which is only a quarter of the area.
  const distance = radius * random.next();
  // Drawn after the distance. The two draws must keep this order for the places to stay where they
  // are.
  const direction = 2 * Math.PI * random.next();
  // Five decimals of a degree are about a metre. The offset in longitude is stretched by 1.2, so
  // with a radius of 0.1 a place can lie up to 0.12 degrees east or west.
  const round = (degrees: number): number => Number(degrees.toFixed(5));
  return [
    round(latitude + distance * Math.sin(direction)),
    round(longitude + 1.2 * distance * Math.cos(direction)),
  ];
}

/**
 * The three-digit codes cannot meet the generated ones, which start at 1000.
 */
const KNOWN: readonly Office[] = [
  office(
    '120',
    text('شعبه ونک', 'Vanak branch'),
    TEHRAN,
    text('میدان ونک، پلاک ۱۲', '12 Vanak Square'),
    [35.757, 51.41],
  ),
  office(
    '131',
    text('شعبه تجریش', 'Tajrish branch'),
    TEHRAN,
    text('میدان قدس', 'Qods Square'),
    [35.804, 51.433],
  ),
  office(
    '142',
    text('شعبه انقلاب', 'Enghelab branch'),
    TEHRAN,
    text('خیابان انقلاب', 'Enghelab Street'),
    [35.701, 51.392],
  ),
  office(
    '153',
    text('شعبه بازار', 'Bazaar branch'),
    TEHRAN,
    text('خیابان ۱۵ خرداد', '15 Khordad Street'),
    [35.677, 51.421],
  ),
  office(
    '164',
    text('شعبه صادقیه', 'Sadeghieh branch'),
    TEHRAN,
    text('فلکه دوم', 'Second Square'),
    [35.722, 51.335],
  ),
  office(
    '204',
    text('شعبه چهارباغ', 'Chaharbagh branch'),
    ISFAHAN,
    text('چهارباغ بالا', 'Upper Chaharbagh'),
    [32.634, 51.664],
  ),
  office(
    '215',
    text('شعبه نقش جهان', 'Naghsh-e Jahan branch'),
    ISFAHAN,
    text('خیابان سپه', 'Sepah Street'),
    [32.658, 51.675],
  ),
  office('317', text('شعبه زند', 'Zand branch'), SHIRAZ, text('خیابان زند', 'Zand Street'), [29.623, 52.533]),
  office(
    '328',
    text('شعبه ارم', 'Eram branch'),
    SHIRAZ,
    text('بلوار ارم', 'Eram Boulevard'),
    [29.636, 52.525],
  ),
  office(
    '402',
    text('شعبه احمدآباد', 'Ahmadabad branch'),
    MASHHAD,
    text('خیابان احمدآباد', 'Ahmadabad Street'),
    [36.294, 59.575],
  ),
  office(
    '413',
    text('شعبه سجاد', 'Sajjad branch'),
    MASHHAD,
    text('بلوار سجاد', 'Sajjad Boulevard'),
    [36.318, 59.545],
  ),
  office(
    '506',
    text('شعبه ولیعصر', 'Valiasr branch'),
    TABRIZ,
    text('فلکه بارنج', 'Barenj Square'),
    [38.075, 46.345],
  ),
];

const others = CITIES.flatMap((place, at) =>
  Array.from({ length: place.branches }, (_, index) => {
    // Each city has a block of a thousand codes by its position: Tehran, the first, has 1000 to
    // 1209, and Mashhad 2000 to 2089. Reordering `CITIES` gives branches new codes and with them
    // new places and numbers. A city with more than a thousand branches would run into the next
    // block.
    const code = String(1000 * (at + 1) + index);
    // Seeded apart from the generator in `office`, so the address and the place do not depend on
    // how the phone numbers are drawn.
    const random = new Random(`place ${code}`);
    const street = STREETS[index % STREETS.length] ?? STREETS[0];
    // Counts how often the fifteen streets have been used up. Index 31 gives the second street in
    // round 2, so the branch is "Saadi 3"; in round 0 the name has no number.
    const round = Math.floor(index / STREETS.length);
    const number = round > 0 ? ` ${round + 1}` : '';
    // Takes the first draw, and `somewhereIn` the next two.
    const door = random.between(1, 300);
    return office(
      code,
      text(`شعبه ${street.fa}${number} ${place.name.fa}`, `${street.en}${number} branch, ${place.name.en}`),
      place,
      text(`خیابان ${street.fa}، پلاک ${door}`, `${door} ${street.en} Street`),
      somewhereIn(place, random),
    );
  }),
);

/** Every branch, also those where none of the customers has a deposit. */
export const OFFICES: readonly Office[] = [...KNOWN, ...others];

/** Cash machines: some at each branch, others where people shop. */
export const MACHINES: readonly Spot[] = CITIES.flatMap((place) => {
  // Seeded with the English name, so machines stay in place when the cities are reordered but move
  // when one is renamed.
  const random = new Random(`machines ${place.name.en}`);
  // Three for each generated branch, which makes 630 in Tehran. They are spread over the city on
  // their own and not tied to the spots of the offices.
  return Array.from({ length: 3 * place.branches }, () => somewhereIn(place, random));
});
