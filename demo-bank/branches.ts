import { BRANCHES, type Branch } from './deposits';
import { text, type Text } from './texts';

interface Office extends Branch {
  readonly city: Text;
  readonly address: Text;
}

const office = (code: string, name: Text, city: Text, address: Text): Office => ({
  code,
  name: BRANCHES.find((branch) => branch.code === code)?.name ?? name,
  city,
  address,
});

const TEHRAN = text('تهران', 'Tehran');
const ISFAHAN = text('اصفهان', 'Isfahan');
const SHIRAZ = text('شیراز', 'Shiraz');
const MASHHAD = text('مشهد', 'Mashhad');
const TABRIZ = text('تبریز', 'Tabriz');

/** Every branch, also those where none of the customers has a deposit. */
export const OFFICES: readonly Office[] = [
  office('120', text('شعبه ونک', 'Vanak branch'), TEHRAN, text('میدان ونک، پلاک ۱۲', '12 Vanak Square')),
  office('131', text('شعبه تجریش', 'Tajrish branch'), TEHRAN, text('میدان قدس', 'Qods Square')),
  office('142', text('شعبه انقلاب', 'Enghelab branch'), TEHRAN, text('خیابان انقلاب', 'Enghelab Street')),
  office('153', text('شعبه بازار', 'Bazaar branch'), TEHRAN, text('خیابان ۱۵ خرداد', '15 Khordad Street')),
  office('164', text('شعبه صادقیه', 'Sadeghieh branch'), TEHRAN, text('فلکه دوم', 'Second Square')),
  office('204', text('شعبه چهارباغ', 'Chaharbagh branch'), ISFAHAN, text('چهارباغ بالا', 'Upper Chaharbagh')),
  office('215', text('شعبه نقش جهان', 'Naghsh-e Jahan branch'), ISFAHAN, text('خیابان سپه', 'Sepah Street')),
  office('317', text('شعبه زند', 'Zand branch'), SHIRAZ, text('خیابان زند', 'Zand Street')),
  office('328', text('شعبه ارم', 'Eram branch'), SHIRAZ, text('بلوار ارم', 'Eram Boulevard')),
  office(
    '402',
    text('شعبه احمدآباد', 'Ahmadabad branch'),
    MASHHAD,
    text('خیابان احمدآباد', 'Ahmadabad Street'),
  ),
  office('413', text('شعبه سجاد', 'Sajjad branch'), MASHHAD, text('بلوار سجاد', 'Sajjad Boulevard')),
  office('506', text('شعبه ولیعصر', 'Valiasr branch'), TABRIZ, text('فلکه بارنج', 'Barenj Square')),
];
