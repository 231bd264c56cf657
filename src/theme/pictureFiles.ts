import { type ImageSourcePropType } from 'react-native';

/** Made by scripts/assets/makePictures.ts. */
export const pictureFiles: Readonly<Record<string, () => ImageSourcePropType>> = {
  'light/thirdParty/unknown': () => require('../Images/light/thirdParty/unknown.png'),
  'light/thirdParty/gas': () => require('../Images/light/thirdParty/gas.png'),
  'light/thirdParty/electricity': () => require('../Images/light/thirdParty/electricity.png'),
  'light/thirdParty/water': () => require('../Images/light/thirdParty/water.png'),
  'light/thirdParty/immobile-phone': () => require('../Images/light/thirdParty/immobile-phone.png'),
  'light/thirdParty/municipality-due': () => require('../Images/light/thirdParty/municipality-due.png'),
  'light/thirdParty/police': () => require('../Images/light/thirdParty/police.png'),
  'light/thirdParty/tax': () => require('../Images/light/thirdParty/tax.png'),
  'light/thirdParty/mobile': () => require('../Images/light/thirdParty/mobile.png'),
  'light/thirdParty/error-bill-item': () => require('../Images/light/thirdParty/error-bill-item.png'),
  'light/thirdParty/irancell': () => require('../Images/light/thirdParty/irancell.png'),
  'light/thirdParty/rightell': () => require('../Images/light/thirdParty/rightell.png'),
  'light/thirdParty/hamrahaval': () => require('../Images/light/thirdParty/hamrahaval.png'),
  'light/thirdParty/operator-irancel': () => require('../Images/light/thirdParty/operator-irancel.png'),
  'light/thirdParty/operator-rightel': () => require('../Images/light/thirdParty/operator-rightel.png'),
  'light/thirdParty/operator-hamrahaval': () => require('../Images/light/thirdParty/operator-hamrahaval.png'),
  'light/bankLogos/withoutText/small/eghtesadNovin': () =>
    require('../Images/light/bankLogos/withoutText/small/eghtesadNovin.png'),
  'light/bankLogos/withoutText/big/eghtesadNovin': () =>
    require('../Images/light/bankLogos/withoutText/big/eghtesadNovin.png'),
  'light/bankLogos/withoutText/latin/eghtesadNovin': () =>
    require('../Images/light/bankLogos/withoutText/latin/eghtesadNovin.png'),
  'light/bankLogos/withText/eghtesadNovin': () =>
    require('../Images/light/bankLogos/withText/eghtesadNovin.png'),
  'light/bankLogos/withLatin/eghtesadNovin': () =>
    require('../Images/light/bankLogos/withLatin/eghtesadNovin.png'),
  'light/bankLogos/withoutText/small/saman': () =>
    require('../Images/light/bankLogos/withoutText/small/saman.png'),
  'light/bankLogos/withoutText/big/saman': () =>
    require('../Images/light/bankLogos/withoutText/big/saman.png'),
  'light/bankLogos/withoutText/latin/saman': () =>
    require('../Images/light/bankLogos/withoutText/latin/saman.png'),
  'light/bankLogos/withText/saman': () => require('../Images/light/bankLogos/withText/saman.png'),
  'light/bankLogos/withLatin/saman': () => require('../Images/light/bankLogos/withLatin/saman.png'),
  'light/bankLogos/withoutText/small/sarmaye': () =>
    require('../Images/light/bankLogos/withoutText/small/sarmaye.png'),
  'light/bankLogos/withoutText/big/sarmaye': () =>
    require('../Images/light/bankLogos/withoutText/big/sarmaye.png'),
  'light/bankLogos/withoutText/latin/sarmaye': () =>
    require('../Images/light/bankLogos/withoutText/latin/sarmaye.png'),
  'light/bankLogos/withText/sarmaye': () => require('../Images/light/bankLogos/withText/sarmaye.png'),
  'light/bankLogos/withLatin/sarmaye': () => require('../Images/light/bankLogos/withLatin/sarmaye.png'),
  'light/bankLogos/withoutText/small/saderat': () =>
    require('../Images/light/bankLogos/withoutText/small/saderat.png'),
  'light/bankLogos/withoutText/big/saderat': () =>
    require('../Images/light/bankLogos/withoutText/big/saderat.png'),
  'light/bankLogos/withoutText/latin/saderat': () =>
    require('../Images/light/bankLogos/withoutText/latin/saderat.png'),
  'light/bankLogos/withText/saderat': () => require('../Images/light/bankLogos/withText/saderat.png'),
  'light/bankLogos/withLatin/saderat': () => require('../Images/light/bankLogos/withLatin/saderat.png'),
  'light/bankLogos/withoutText/small/pasargad': () =>
    require('../Images/light/bankLogos/withoutText/small/pasargad.png'),
  'light/bankLogos/withoutText/big/pasargad': () =>
    require('../Images/light/bankLogos/withoutText/big/pasargad.png'),
  'light/bankLogos/withoutText/latin/pasargad': () =>
    require('../Images/light/bankLogos/withoutText/latin/pasargad.png'),
  'light/bankLogos/withText/pasargad': () => require('../Images/light/bankLogos/withText/pasargad.png'),
  'light/bankLogos/withLatin/pasargad': () => require('../Images/light/bankLogos/withLatin/pasargad.png'),
  'light/bankLogos/withoutText/small/iranzamin': () =>
    require('../Images/light/bankLogos/withoutText/small/iranzamin.png'),
  'light/bankLogos/withoutText/big/iranzamin': () =>
    require('../Images/light/bankLogos/withoutText/big/iranzamin.png'),
  'light/bankLogos/withoutText/latin/iranzamin': () =>
    require('../Images/light/bankLogos/withoutText/latin/iranzamin.png'),
  'light/bankLogos/withText/iranzamin': () => require('../Images/light/bankLogos/withText/iranzamin.png'),
  'light/bankLogos/withLatin/iranzamin': () => require('../Images/light/bankLogos/withLatin/iranzamin.png'),
  'light/bankLogos/withoutText/small/ansar': () =>
    require('../Images/light/bankLogos/withoutText/small/ansar.png'),
  'light/bankLogos/withoutText/big/ansar': () =>
    require('../Images/light/bankLogos/withoutText/big/ansar.png'),
  'light/bankLogos/withoutText/latin/ansar': () =>
    require('../Images/light/bankLogos/withoutText/latin/ansar.png'),
  'light/bankLogos/withText/ansar': () => require('../Images/light/bankLogos/withText/ansar.png'),
  'light/bankLogos/withLatin/ansar': () => require('../Images/light/bankLogos/withLatin/ansar.png'),
  'light/bankLogos/withoutText/small/bim': () =>
    require('../Images/light/bankLogos/withoutText/small/bim.png'),
  'light/bankLogos/withoutText/big/bim': () => require('../Images/light/bankLogos/withoutText/big/bim.png'),
  'light/bankLogos/withoutText/latin/bim': () =>
    require('../Images/light/bankLogos/withoutText/latin/bim.png'),
  'light/bankLogos/withText/bim': () => require('../Images/light/bankLogos/withText/bim.png'),
  'light/bankLogos/withLatin/bim': () => require('../Images/light/bankLogos/withLatin/bim.png'),
  'light/bankLogos/withoutText/small/dey': () =>
    require('../Images/light/bankLogos/withoutText/small/dey.png'),
  'light/bankLogos/withoutText/big/dey': () => require('../Images/light/bankLogos/withoutText/big/dey.png'),
  'light/bankLogos/withoutText/latin/dey': () =>
    require('../Images/light/bankLogos/withoutText/latin/dey.png'),
  'light/bankLogos/withText/dey': () => require('../Images/light/bankLogos/withText/dey.png'),
  'light/bankLogos/withLatin/dey': () => require('../Images/light/bankLogos/withLatin/dey.png'),
  'light/bankLogos/withoutText/small/hekmat': () =>
    require('../Images/light/bankLogos/withoutText/small/hekmat.png'),
  'light/bankLogos/withoutText/big/hekmat': () =>
    require('../Images/light/bankLogos/withoutText/big/hekmat.png'),
  'light/bankLogos/withoutText/latin/hekmat': () =>
    require('../Images/light/bankLogos/withoutText/latin/hekmat.png'),
  'light/bankLogos/withText/hekmat': () => require('../Images/light/bankLogos/withText/hekmat.png'),
  'light/bankLogos/withLatin/hekmat': () => require('../Images/light/bankLogos/withLatin/hekmat.png'),
  'light/bankLogos/withoutText/small/maskan': () =>
    require('../Images/light/bankLogos/withoutText/small/maskan.png'),
  'light/bankLogos/withoutText/big/maskan': () =>
    require('../Images/light/bankLogos/withoutText/big/maskan.png'),
  'light/bankLogos/withoutText/latin/maskan': () =>
    require('../Images/light/bankLogos/withoutText/latin/maskan.png'),
  'light/bankLogos/withText/maskan': () => require('../Images/light/bankLogos/withText/maskan.png'),
  'light/bankLogos/withLatin/maskan': () => require('../Images/light/bankLogos/withLatin/maskan.png'),
  'light/bankLogos/withoutText/small/mehreghtesad': () =>
    require('../Images/light/bankLogos/withoutText/small/mehreghtesad.png'),
  'light/bankLogos/withoutText/big/mehreghtesad': () =>
    require('../Images/light/bankLogos/withoutText/big/mehreghtesad.png'),
  'light/bankLogos/withoutText/latin/mehreghtesad': () =>
    require('../Images/light/bankLogos/withoutText/latin/mehreghtesad.png'),
  'light/bankLogos/withText/mehreghtesad': () =>
    require('../Images/light/bankLogos/withText/mehreghtesad.png'),
  'light/bankLogos/withLatin/mehreghtesad': () =>
    require('../Images/light/bankLogos/withLatin/mehreghtesad.png'),
  'light/bankLogos/withoutText/small/zarvin': () =>
    require('../Images/light/bankLogos/withoutText/small/zarvin.png'),
  'light/bankLogos/withoutText/big/zarvin': () =>
    require('../Images/light/bankLogos/withoutText/big/zarvin.png'),
  'light/bankLogos/withoutText/latin/zarvin': () =>
    require('../Images/light/bankLogos/withoutText/latin/zarvin.png'),
  'light/bankLogos/withText/zarvin': () => require('../Images/light/bankLogos/withText/zarvin.png'),
  'light/bankLogos/withLatin/zarvin': () => require('../Images/light/bankLogos/withLatin/zarvin.png'),
  'light/bankLogos/withoutText/small/mellat': () =>
    require('../Images/light/bankLogos/withoutText/small/mellat.png'),
  'light/bankLogos/withoutText/big/mellat': () =>
    require('../Images/light/bankLogos/withoutText/big/mellat.png'),
  'light/bankLogos/withoutText/latin/mellat': () =>
    require('../Images/light/bankLogos/withoutText/latin/mellat.png'),
  'light/bankLogos/withText/melat': () => require('../Images/light/bankLogos/withText/melat.png'),
  'light/bankLogos/withLatin/melat': () => require('../Images/light/bankLogos/withLatin/melat.png'),
  'light/bankLogos/withoutText/small/melli': () =>
    require('../Images/light/bankLogos/withoutText/small/melli.png'),
  'light/bankLogos/withoutText/big/melli': () =>
    require('../Images/light/bankLogos/withoutText/big/melli.png'),
  'light/bankLogos/withoutText/latin/melli': () =>
    require('../Images/light/bankLogos/withoutText/latin/melli.png'),
  'light/bankLogos/withText/meli': () => require('../Images/light/bankLogos/withText/meli.png'),
  'light/bankLogos/withLatin/meli': () => require('../Images/light/bankLogos/withLatin/meli.png'),
  'light/bankLogos/withoutText/small/parsian': () =>
    require('../Images/light/bankLogos/withoutText/small/parsian.png'),
  'light/bankLogos/withoutText/big/parsian': () =>
    require('../Images/light/bankLogos/withoutText/big/parsian.png'),
  'light/bankLogos/withoutText/latin/parsian': () =>
    require('../Images/light/bankLogos/withoutText/latin/parsian.png'),
  'light/bankLogos/withText/parsian': () => require('../Images/light/bankLogos/withText/parsian.png'),
  'light/bankLogos/withLatin/parsian': () => require('../Images/light/bankLogos/withLatin/parsian.png'),
  'light/bankLogos/withoutText/small/postbank': () =>
    require('../Images/light/bankLogos/withoutText/small/postbank.png'),
  'light/bankLogos/withoutText/big/postbank': () =>
    require('../Images/light/bankLogos/withoutText/big/postbank.png'),
  'light/bankLogos/withoutText/latin/postbank': () =>
    require('../Images/light/bankLogos/withoutText/latin/postbank.png'),
  'light/bankLogos/withText/postbank': () => require('../Images/light/bankLogos/withText/postbank.png'),
  'light/bankLogos/withLatin/postbank': () => require('../Images/light/bankLogos/withLatin/postbank.png'),
  'light/bankLogos/withoutText/small/shahr': () =>
    require('../Images/light/bankLogos/withoutText/small/shahr.png'),
  'light/bankLogos/withoutText/big/shahr': () =>
    require('../Images/light/bankLogos/withoutText/big/shahr.png'),
  'light/bankLogos/withoutText/latin/shahr': () =>
    require('../Images/light/bankLogos/withoutText/latin/shahr.png'),
  'light/bankLogos/withText/shahr': () => require('../Images/light/bankLogos/withText/shahr.png'),
  'light/bankLogos/withLatin/shahr': () => require('../Images/light/bankLogos/withLatin/shahr.png'),
  'light/bankLogos/withoutText/small/sina': () =>
    require('../Images/light/bankLogos/withoutText/small/sina.png'),
  'light/bankLogos/withoutText/big/sina': () => require('../Images/light/bankLogos/withoutText/big/sina.png'),
  'light/bankLogos/withoutText/latin/sina': () =>
    require('../Images/light/bankLogos/withoutText/latin/sina.png'),
  'light/bankLogos/withText/sina': () => require('../Images/light/bankLogos/withText/sina.png'),
  'light/bankLogos/withLatin/sina': () => require('../Images/light/bankLogos/withLatin/sina.png'),
  'light/bankLogos/withoutText/small/tejarat': () =>
    require('../Images/light/bankLogos/withoutText/small/tejarat.png'),
  'light/bankLogos/withoutText/big/tejarat': () =>
    require('../Images/light/bankLogos/withoutText/big/tejarat.png'),
  'light/bankLogos/withoutText/latin/tejarat': () =>
    require('../Images/light/bankLogos/withoutText/latin/tejarat.png'),
  'light/bankLogos/withText/tejarat': () => require('../Images/light/bankLogos/withText/tejarat.png'),
  'light/bankLogos/withLatin/tejarat': () => require('../Images/light/bankLogos/withLatin/tejarat.png'),
  'light/bankLogos/withoutText/small/ayandeh': () =>
    require('../Images/light/bankLogos/withoutText/small/ayandeh.png'),
  'light/bankLogos/withoutText/big/ayandeh': () =>
    require('../Images/light/bankLogos/withoutText/big/ayandeh.png'),
  'light/bankLogos/withoutText/latin/ayandeh': () =>
    require('../Images/light/bankLogos/withoutText/latin/ayandeh.png'),
  'light/bankLogos/withText/ayandeh': () => require('../Images/light/bankLogos/withText/ayandeh.png'),
  'light/bankLogos/withLatin/ayandeh': () => require('../Images/light/bankLogos/withLatin/ayandeh.png'),
  'light/bankLogos/withoutText/small/sepah': () =>
    require('../Images/light/bankLogos/withoutText/small/sepah.png'),
  'light/bankLogos/withoutText/big/sepah': () =>
    require('../Images/light/bankLogos/withoutText/big/sepah.png'),
  'light/bankLogos/withoutText/latin/sepah': () =>
    require('../Images/light/bankLogos/withoutText/latin/sepah.png'),
  'light/bankLogos/withText/sepah': () => require('../Images/light/bankLogos/withText/sepah.png'),
  'light/bankLogos/withLatin/sepah': () => require('../Images/light/bankLogos/withLatin/sepah.png'),
  'light/bankLogos/withoutText/small/gardeshgari': () =>
    require('../Images/light/bankLogos/withoutText/small/gardeshgari.png'),
  'light/bankLogos/withoutText/big/gardeshgari': () =>
    require('../Images/light/bankLogos/withoutText/big/gardeshgari.png'),
  'light/bankLogos/withoutText/latin/gardeshgari': () =>
    require('../Images/light/bankLogos/withoutText/latin/gardeshgari.png'),
  'light/bankLogos/withText/gardeshgari': () => require('../Images/light/bankLogos/withText/gardeshgari.png'),
  'light/bankLogos/withLatin/gardeshgari': () =>
    require('../Images/light/bankLogos/withLatin/gardeshgari.png'),
  'light/bankLogos/withoutText/small/ghavamin': () =>
    require('../Images/light/bankLogos/withoutText/small/ghavamin.png'),
  'light/bankLogos/withoutText/big/ghavamin': () =>
    require('../Images/light/bankLogos/withoutText/big/ghavamin.png'),
  'light/bankLogos/withoutText/latin/ghavamin': () =>
    require('../Images/light/bankLogos/withoutText/latin/ghavamin.png'),
  'light/bankLogos/withText/ghavamin': () => require('../Images/light/bankLogos/withText/ghavamin.png'),
  'light/bankLogos/withLatin/ghavamin': () => require('../Images/light/bankLogos/withLatin/ghavamin.png'),
  'light/bankLogos/withoutText/small/iranvenezuela': () =>
    require('../Images/light/bankLogos/withoutText/small/iranvenezuela.png'),
  'light/bankLogos/withoutText/big/iranvenezuela': () =>
    require('../Images/light/bankLogos/withoutText/big/iranvenezuela.png'),
  'light/bankLogos/withoutText/latin/iranvenezuela': () =>
    require('../Images/light/bankLogos/withoutText/latin/iranvenezuela.png'),
  'light/bankLogos/withText/iranvenezuela': () =>
    require('../Images/light/bankLogos/withText/iranvenezuela.png'),
  'light/bankLogos/withLatin/iranvenezuela': () =>
    require('../Images/light/bankLogos/withLatin/iranvenezuela.png'),
  'light/bankLogos/withoutText/small/karafarin': () =>
    require('../Images/light/bankLogos/withoutText/small/karafarin.png'),
  'light/bankLogos/withoutText/big/karafarin': () =>
    require('../Images/light/bankLogos/withoutText/big/karafarin.png'),
  'light/bankLogos/withoutText/latin/karafarin': () =>
    require('../Images/light/bankLogos/withoutText/latin/karafarin.png'),
  'light/bankLogos/withText/karafarin': () => require('../Images/light/bankLogos/withText/karafarin.png'),
  'light/bankLogos/withLatin/karafarin': () => require('../Images/light/bankLogos/withLatin/karafarin.png'),
  'light/bankLogos/withoutText/small/keshavarzi': () =>
    require('../Images/light/bankLogos/withoutText/small/keshavarzi.png'),
  'light/bankLogos/withoutText/big/keshavarzi': () =>
    require('../Images/light/bankLogos/withoutText/big/keshavarzi.png'),
  'light/bankLogos/withoutText/latin/keshavarzi': () =>
    require('../Images/light/bankLogos/withoutText/latin/keshavarzi.png'),
  'light/bankLogos/withText/keshavarzi': () => require('../Images/light/bankLogos/withText/keshavarzi.png'),
  'light/bankLogos/withLatin/keshavarzi': () => require('../Images/light/bankLogos/withLatin/keshavarzi.png'),
  'light/bankLogos/withoutText/small/khavarmianeh': () =>
    require('../Images/light/bankLogos/withoutText/small/khavarmianeh.png'),
  'light/bankLogos/withoutText/big/khavarmianeh': () =>
    require('../Images/light/bankLogos/withoutText/big/khavarmianeh.png'),
  'light/bankLogos/withoutText/latin/khavarmianeh': () =>
    require('../Images/light/bankLogos/withoutText/latin/khavarmianeh.png'),
  'light/bankLogos/withText/khavarmianeh': () =>
    require('../Images/light/bankLogos/withText/khavarmianeh.png'),
  'light/bankLogos/withLatin/khavarmianeh': () =>
    require('../Images/light/bankLogos/withLatin/khavarmianeh.png'),
  'light/bankLogos/withoutText/small/refah': () =>
    require('../Images/light/bankLogos/withoutText/small/refah.png'),
  'light/bankLogos/withoutText/big/refah': () =>
    require('../Images/light/bankLogos/withoutText/big/refah.png'),
  'light/bankLogos/withoutText/latin/refah': () =>
    require('../Images/light/bankLogos/withoutText/latin/refah.png'),
  'light/bankLogos/withText/refah': () => require('../Images/light/bankLogos/withText/refah.png'),
  'light/bankLogos/withLatin/refah': () => require('../Images/light/bankLogos/withLatin/refah.png'),
  'light/bankLogos/withoutText/small/resalat': () =>
    require('../Images/light/bankLogos/withoutText/small/resalat.png'),
  'light/bankLogos/withoutText/big/resalat': () =>
    require('../Images/light/bankLogos/withoutText/big/resalat.png'),
  'light/bankLogos/withoutText/latin/resalat': () =>
    require('../Images/light/bankLogos/withoutText/latin/resalat.png'),
  'light/bankLogos/withText/resalat': () => require('../Images/light/bankLogos/withText/resalat.png'),
  'light/bankLogos/withLatin/resalat': () => require('../Images/light/bankLogos/withLatin/resalat.png'),
  'light/bankLogos/withoutText/small/toseetaavon': () =>
    require('../Images/light/bankLogos/withoutText/small/toseetaavon.png'),
  'light/bankLogos/withoutText/big/toseetaavon': () =>
    require('../Images/light/bankLogos/withoutText/big/toseetaavon.png'),
  'light/bankLogos/withoutText/latin/toseetaavon': () =>
    require('../Images/light/bankLogos/withoutText/latin/toseetaavon.png'),
  'light/bankLogos/withText/toseetaavon': () => require('../Images/light/bankLogos/withText/toseetaavon.png'),
  'light/bankLogos/withLatin/toseetaavon': () =>
    require('../Images/light/bankLogos/withLatin/toseetaavon.png'),
  'light/bankLogos/withoutText/small/toseesaderat': () =>
    require('../Images/light/bankLogos/withoutText/small/toseesaderat.png'),
  'light/bankLogos/withoutText/big/toseesaderat': () =>
    require('../Images/light/bankLogos/withoutText/big/toseesaderat.png'),
  'light/bankLogos/withoutText/latin/toseesaderat': () =>
    require('../Images/light/bankLogos/withoutText/latin/toseesaderat.png'),
  'light/bankLogos/withText/toseesaderat': () =>
    require('../Images/light/bankLogos/withText/toseesaderat.png'),
  'light/bankLogos/withLatin/toseesaderat': () =>
    require('../Images/light/bankLogos/withLatin/toseesaderat.png'),
  'light/bankLogos/withoutText/small/velor': () =>
    require('../Images/light/bankLogos/withoutText/small/velor.png'),
  'light/bankLogos/withoutText/big/velor': () =>
    require('../Images/light/bankLogos/withoutText/big/velor.png'),
  'light/bankLogos/withoutText/latin/velor': () =>
    require('../Images/light/bankLogos/withoutText/latin/velor.png'),
  'light/bankLogos/withText/velor': () => require('../Images/light/bankLogos/withText/velor.png'),
  'light/bankLogos/withLatin/velor': () => require('../Images/light/bankLogos/withLatin/velor.png'),
  'light/bankLogos/withoutText/small/amal': () =>
    require('../Images/light/bankLogos/withoutText/small/amal.png'),
  'light/bankLogos/withoutText/big/amal': () => require('../Images/light/bankLogos/withoutText/big/amal.png'),
  'light/bankLogos/withoutText/latin/amal': () =>
    require('../Images/light/bankLogos/withoutText/latin/amal.png'),
  'light/bankLogos/withText/amal': () => require('../Images/light/bankLogos/withText/amal.png'),
  'light/bankLogos/withLatin/amal': () => require('../Images/light/bankLogos/withLatin/amal.png'),
  'light/bankLogos/withoutText/small/irankhodro': () =>
    require('../Images/light/bankLogos/withoutText/small/irankhodro.png'),
  'light/bankLogos/withoutText/big/irankhodro': () =>
    require('../Images/light/bankLogos/withoutText/big/irankhodro.png'),
  'light/bankLogos/withoutText/latin/irankhodro': () =>
    require('../Images/light/bankLogos/withoutText/latin/irankhodro.png'),
  'light/bankLogos/withText/irankhodro': () => require('../Images/light/bankLogos/withText/irankhodro.png'),
  'light/bankLogos/withLatin/irankhodro': () => require('../Images/light/bankLogos/withLatin/irankhodro.png'),
  'light/bankLogos/withoutText/small/omidboom': () =>
    require('../Images/light/bankLogos/withoutText/small/omidboom.png'),
  'light/bankLogos/withoutText/big/omidboom': () =>
    require('../Images/light/bankLogos/withoutText/big/omidboom.png'),
  'light/bankLogos/withoutText/latin/omidboom': () =>
    require('../Images/light/bankLogos/withoutText/latin/omidboom.png'),
  'light/bankLogos/withText/omidboom': () => require('../Images/light/bankLogos/withText/omidboom.png'),
  'light/bankLogos/withLatin/omidboom': () => require('../Images/light/bankLogos/withLatin/omidboom.png'),
  'light/bankLogos/default-bank-logo': () => require('../Images/light/bankLogos/default-bank-logo.png'),
  'light/background/cardAndDeposit': () => require('../Images/light/background/cardAndDeposit.png'),
  'light/background/cardAndDepositNew': () => require('../Images/light/background/cardAndDepositNew.png'),
  'light/background/drawer': () => require('../Images/light/background/drawer.png'),
  'light/background/qrScan': () => require('../Images/light/background/qrScan.png'),
  'light/background/sayadiCheque': () => require('../Images/light/background/sayadiCheque.jpg'),
  'light/background/gradient': () => require('../Images/light/background/gradient.png'),
  'light/background/cardAndDepositZarvinBG': () =>
    require('../Images/light/background/cardAndDepositZarvinBG.png'),
  'light/tiling/login': () => require('../Images/light/tiling/login.png'),
  'light/tiling/account': () => require('../Images/light/tiling/account.png'),
  'light/tiling/profile': () => require('../Images/light/tiling/profile.png'),
  'light/tiling/cheque': () => require('../Images/light/tiling/cheque.png'),
  'light/emptyLists/transfer-favourite-list-empty': () =>
    require('../Images/light/emptyLists/transfer-favourite-list-empty.png'),
  'light/emptyLists/bill-favourite-list-empty': () =>
    require('../Images/light/emptyLists/bill-favourite-list-empty.png'),
  'light/emptyLists/transaction-list-empty': () =>
    require('../Images/light/emptyLists/transaction-list-empty.png'),
  'light/emptyLists/card-slider-empty': () => require('../Images/light/emptyLists/card-slider-empty.png'),
  'light/emptyLists/deposit-slider-empty': () =>
    require('../Images/light/emptyLists/deposit-slider-empty.png'),
  'light/emptyLists/bill-list-empty': () => require('../Images/light/emptyLists/bill-list-empty.png'),
  'light/emptyLists/topup-list-empty': () => require('../Images/light/emptyLists/topup-list-empty.png'),
  'light/emptyLists/kartable-list-empty': () => require('../Images/light/emptyLists/kartable-list-empty.png'),
  'light/emptyLists/favorite-list-empty': () => require('../Images/light/emptyLists/favorite-list-empty.png'),
  'light/emptyLists/noReceivers': () => require('../Images/light/emptyLists/noReceivers.png'),
  'light/modalImages/transfer-add-to-favourites': () =>
    require('../Images/light/modalImages/transfer-add-to-favourites.png'),
  'light/modalImages/transfer-remove-from-favourites': () =>
    require('../Images/light/modalImages/transfer-remove-from-favourites.png'),
  'light/modalImages/AddToContact': () => require('../Images/light/modalImages/AddToContact.png'),
  'light/modalImages/send-receipt': () => require('../Images/light/modalImages/send-receipt.png'),
  'light/modalImages/recycle-bin': () => require('../Images/light/modalImages/recycle-bin.png'),
  'light/modalImages/hotcard': () => require('../Images/light/modalImages/hotcard.png'),
  'light/modalImages/notification-message': () =>
    require('../Images/light/modalImages/notification-message.png'),
  'light/modalImages/activate-digital-sign': () =>
    require('../Images/light/modalImages/activate-digital-sign.png'),
  'light/modalImages/Alert': () => require('../Images/light/modalImages/Alert.png'),
  'light/errorImages/error': () => require('../Images/light/errorImages/error.png'),
  'light/errorImages/error-kartable': () => require('../Images/light/errorImages/error-kartable.png'),
  'light/contact/nocontacts': () => require('../Images/light/contact/nocontacts.png'),
  'light/cheque/relapse-cheque': () => require('../Images/light/cheque/relapse-cheque.png'),
  'light/signup/intro': () => require('../Images/light/signup/intro.png'),
  'light/update/header': () => require('../Images/light/update/header.png'),
  'light/introImages/giftCard/gift-vector': () =>
    require('../Images/light/introImages/giftCard/gift-vector.png'),
  'light/virtualGiftCard/gift': () => require('../Images/light/virtualGiftCard/gift.png'),
  'light/introImages/giftCard/GiftCardIntro': () =>
    require('../Images/light/introImages/giftCard/GiftCardIntro.png'),
  'light/introImages/otp/otp-slide1': () => require('../Images/light/introImages/otp/otp-slide1.png'),
  'light/introImages/otp/otp-slide2': () => require('../Images/light/introImages/otp/otp-slide2.png'),
  'light/introImages/otp/otp-slide3': () => require('../Images/light/introImages/otp/otp-slide3.png'),
  'light/introImages/polpay/onboarding': () => require('../Images/light/introImages/polpay/onboarding.png'),
  'light/tourImages/otp-tour': () => require('../Images/light/tourImages/otp-tour.png'),
  'light/plus': () => require('../Images/light/plus.png'),
  'light/minus': () => require('../Images/light/minus.png'),
  'light/poly': () => require('../Images/light/poly.png'),
  'light/pandrel': () => require('../Images/light/pandrel.png'),
  'light/bottomTabs/home': () => require('../Images/light/bottomTabs/home.png'),
  'light/bottomTabs/home-active': () => require('../Images/light/bottomTabs/home-active.png'),
  'light/bottomTabs/dashboard': () => require('../Images/light/bottomTabs/dashboard.png'),
  'light/bottomTabs/dashboard-active': () => require('../Images/light/bottomTabs/dashboard-active.png'),
  'light/bottomTabs/cardAndDeposit': () => require('../Images/light/bottomTabs/cardAndDeposit.png'),
  'light/bottomTabs/cardAndDeposit-active': () =>
    require('../Images/light/bottomTabs/cardAndDeposit-active.png'),
  'light/bottomTabs/transfer': () => require('../Images/light/bottomTabs/transfer.png'),
  'light/bottomTabs/transfer-active': () => require('../Images/light/bottomTabs/transfer-active.png'),
  'light/bottomTabs/profile': () => require('../Images/light/bottomTabs/profile.png'),
  'light/bottomTabs/profile-active': () => require('../Images/light/bottomTabs/profile-active.png'),
  'light/assistant/recorder': () => require('../Images/light/assistant/recorder.png'),
  'light/marker': () => require('../Images/light/marker.png'),
  'light/profile/background': () => require('../Images/light/profile/background.png'),
  'light/profile/user': () => require('../Images/light/profile/user.png'),
  'light/profile/decoration-right': () => require('../Images/light/profile/decoration-right.png'),
  'light/profile/decoration-left': () => require('../Images/light/profile/decoration-left.png'),
  'light/customer/text-less-logo': () => require('../Images/light/customer/text-less-logo.png'),
  'light/customer/text-less-logo-latin': () => require('../Images/light/customer/text-less-logo-latin.png'),
  'light/customer/logo-small': () => require('../Images/light/customer/logo-small.png'),
  'light/customer/main-logo': () => require('../Images/light/customer/main-logo.png'),
  'light/customer/main-logo-latin': () => require('../Images/light/customer/main-logo-latin.png'),
  'light/customer/home-background': () => require('../Images/light/customer/home-background.png'),
  'light/customer/login-header': () => require('../Images/light/customer/login-header.png'),
  'light/customer/loginBg': () => require('../Images/light/customer/loginBg.png'),
  'light/customer/otp-login-header': () => require('../Images/light/customer/otp-login-header.png'),
  'light/customer/otp-main-header': () => require('../Images/light/customer/otp-main-header.png'),
  'light/customer/otp-home-background': () => require('../Images/light/customer/otp-home-background.png'),
  'light/customer/giftCardBackground': () => require('../Images/light/customer/giftCardBackground.png'),
  'light/customer/giftCardBackgroundPreview': () =>
    require('../Images/light/customer/giftCardBackgroundPreview.png'),
  'light/customer/splash2customerOrNot': () => require('../Images/light/customer/splash2customerOrNot.png'),
  'light/customer/splash2loginOrSignup': () => require('../Images/light/customer/splash2loginOrSignup.png'),
  'dark/bankLogos/withoutText/small/eghtesadNovin': () =>
    require('../Images/dark/bankLogos/withoutText/small/eghtesadNovin.png'),
  'dark/bankLogos/withoutText/big/eghtesadNovin': () =>
    require('../Images/dark/bankLogos/withoutText/big/eghtesadNovin.png'),
  'dark/bankLogos/withoutText/latin/eghtesadNovin': () =>
    require('../Images/dark/bankLogos/withoutText/latin/eghtesadNovin.png'),
  'dark/bankLogos/withText/eghtesadNovin': () =>
    require('../Images/dark/bankLogos/withText/eghtesadNovin.png'),
  'dark/bankLogos/withLatin/eghtesadNovin': () =>
    require('../Images/dark/bankLogos/withLatin/eghtesadNovin.png'),
  'dark/bankLogos/withoutText/small/saman': () =>
    require('../Images/dark/bankLogos/withoutText/small/saman.png'),
  'dark/bankLogos/withoutText/big/saman': () => require('../Images/dark/bankLogos/withoutText/big/saman.png'),
  'dark/bankLogos/withoutText/latin/saman': () =>
    require('../Images/dark/bankLogos/withoutText/latin/saman.png'),
  'dark/bankLogos/withText/saman': () => require('../Images/dark/bankLogos/withText/saman.png'),
  'dark/bankLogos/withLatin/saman': () => require('../Images/dark/bankLogos/withLatin/saman.png'),
  'dark/bankLogos/withoutText/small/sarmaye': () =>
    require('../Images/dark/bankLogos/withoutText/small/sarmaye.png'),
  'dark/bankLogos/withoutText/big/sarmaye': () =>
    require('../Images/dark/bankLogos/withoutText/big/sarmaye.png'),
  'dark/bankLogos/withoutText/latin/sarmaye': () =>
    require('../Images/dark/bankLogos/withoutText/latin/sarmaye.png'),
  'dark/bankLogos/withText/sarmaye': () => require('../Images/dark/bankLogos/withText/sarmaye.png'),
  'dark/bankLogos/withLatin/sarmaye': () => require('../Images/dark/bankLogos/withLatin/sarmaye.png'),
  'dark/bankLogos/withoutText/small/saderat': () =>
    require('../Images/dark/bankLogos/withoutText/small/saderat.png'),
  'dark/bankLogos/withoutText/big/saderat': () =>
    require('../Images/dark/bankLogos/withoutText/big/saderat.png'),
  'dark/bankLogos/withoutText/latin/saderat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/saderat.png'),
  'dark/bankLogos/withText/saderat': () => require('../Images/dark/bankLogos/withText/saderat.png'),
  'dark/bankLogos/withLatin/saderat': () => require('../Images/dark/bankLogos/withLatin/saderat.png'),
  'dark/bankLogos/withoutText/small/pasargad': () =>
    require('../Images/dark/bankLogos/withoutText/small/pasargad.png'),
  'dark/bankLogos/withoutText/big/pasargad': () =>
    require('../Images/dark/bankLogos/withoutText/big/pasargad.png'),
  'dark/bankLogos/withoutText/latin/pasargad': () =>
    require('../Images/dark/bankLogos/withoutText/latin/pasargad.png'),
  'dark/bankLogos/withText/pasargad': () => require('../Images/dark/bankLogos/withText/pasargad.png'),
  'dark/bankLogos/withLatin/pasargad': () => require('../Images/dark/bankLogos/withLatin/pasargad.png'),
  'dark/bankLogos/withoutText/small/iranzamin': () =>
    require('../Images/dark/bankLogos/withoutText/small/iranzamin.png'),
  'dark/bankLogos/withoutText/big/iranzamin': () =>
    require('../Images/dark/bankLogos/withoutText/big/iranzamin.png'),
  'dark/bankLogos/withoutText/latin/iranzamin': () =>
    require('../Images/dark/bankLogos/withoutText/latin/iranzamin.png'),
  'dark/bankLogos/withText/iranzamin': () => require('../Images/dark/bankLogos/withText/iranzamin.png'),
  'dark/bankLogos/withLatin/iranzamin': () => require('../Images/dark/bankLogos/withLatin/iranzamin.png'),
  'dark/bankLogos/withoutText/small/ansar': () =>
    require('../Images/dark/bankLogos/withoutText/small/ansar.png'),
  'dark/bankLogos/withoutText/big/ansar': () => require('../Images/dark/bankLogos/withoutText/big/ansar.png'),
  'dark/bankLogos/withoutText/latin/ansar': () =>
    require('../Images/dark/bankLogos/withoutText/latin/ansar.png'),
  'dark/bankLogos/withText/ansar': () => require('../Images/dark/bankLogos/withText/ansar.png'),
  'dark/bankLogos/withLatin/ansar': () => require('../Images/dark/bankLogos/withLatin/ansar.png'),
  'dark/bankLogos/withoutText/small/bim': () => require('../Images/dark/bankLogos/withoutText/small/bim.png'),
  'dark/bankLogos/withoutText/big/bim': () => require('../Images/dark/bankLogos/withoutText/big/bim.png'),
  'dark/bankLogos/withoutText/latin/bim': () => require('../Images/dark/bankLogos/withoutText/latin/bim.png'),
  'dark/bankLogos/withText/bim': () => require('../Images/dark/bankLogos/withText/bim.png'),
  'dark/bankLogos/withLatin/bim': () => require('../Images/dark/bankLogos/withLatin/bim.png'),
  'dark/bankLogos/withoutText/small/dey': () => require('../Images/dark/bankLogos/withoutText/small/dey.png'),
  'dark/bankLogos/withoutText/big/dey': () => require('../Images/dark/bankLogos/withoutText/big/dey.png'),
  'dark/bankLogos/withoutText/latin/dey': () => require('../Images/dark/bankLogos/withoutText/latin/dey.png'),
  'dark/bankLogos/withText/dey': () => require('../Images/dark/bankLogos/withText/dey.png'),
  'dark/bankLogos/withLatin/dey': () => require('../Images/dark/bankLogos/withLatin/dey.png'),
  'dark/bankLogos/withoutText/small/hekmat': () =>
    require('../Images/dark/bankLogos/withoutText/small/hekmat.png'),
  'dark/bankLogos/withoutText/big/hekmat': () =>
    require('../Images/dark/bankLogos/withoutText/big/hekmat.png'),
  'dark/bankLogos/withoutText/latin/hekmat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/hekmat.png'),
  'dark/bankLogos/withText/hekmat': () => require('../Images/dark/bankLogos/withText/hekmat.png'),
  'dark/bankLogos/withLatin/hekmat': () => require('../Images/dark/bankLogos/withLatin/hekmat.png'),
  'dark/bankLogos/withoutText/small/maskan': () =>
    require('../Images/dark/bankLogos/withoutText/small/maskan.png'),
  'dark/bankLogos/withoutText/big/maskan': () =>
    require('../Images/dark/bankLogos/withoutText/big/maskan.png'),
  'dark/bankLogos/withoutText/latin/maskan': () =>
    require('../Images/dark/bankLogos/withoutText/latin/maskan.png'),
  'dark/bankLogos/withText/maskan': () => require('../Images/dark/bankLogos/withText/maskan.png'),
  'dark/bankLogos/withLatin/maskan': () => require('../Images/dark/bankLogos/withLatin/maskan.png'),
  'dark/bankLogos/withoutText/small/mehreghtesad': () =>
    require('../Images/dark/bankLogos/withoutText/small/mehreghtesad.png'),
  'dark/bankLogos/withoutText/big/mehreghtesad': () =>
    require('../Images/dark/bankLogos/withoutText/big/mehreghtesad.png'),
  'dark/bankLogos/withoutText/latin/mehreghtesad': () =>
    require('../Images/dark/bankLogos/withoutText/latin/mehreghtesad.png'),
  'dark/bankLogos/withText/mehreghtesad': () => require('../Images/dark/bankLogos/withText/mehreghtesad.png'),
  'dark/bankLogos/withLatin/mehreghtesad': () =>
    require('../Images/dark/bankLogos/withLatin/mehreghtesad.png'),
  'dark/bankLogos/withoutText/small/zarvin': () =>
    require('../Images/dark/bankLogos/withoutText/small/zarvin.png'),
  'dark/bankLogos/withoutText/big/zarvin': () =>
    require('../Images/dark/bankLogos/withoutText/big/zarvin.png'),
  'dark/bankLogos/withoutText/latin/zarvin': () =>
    require('../Images/dark/bankLogos/withoutText/latin/zarvin.png'),
  'dark/bankLogos/withText/zarvin': () => require('../Images/dark/bankLogos/withText/zarvin.png'),
  'dark/bankLogos/withLatin/zarvin': () => require('../Images/dark/bankLogos/withLatin/zarvin.png'),
  'dark/bankLogos/withoutText/small/mellat': () =>
    require('../Images/dark/bankLogos/withoutText/small/mellat.png'),
  'dark/bankLogos/withoutText/big/mellat': () =>
    require('../Images/dark/bankLogos/withoutText/big/mellat.png'),
  'dark/bankLogos/withoutText/latin/mellat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/mellat.png'),
  'dark/bankLogos/withText/melat': () => require('../Images/dark/bankLogos/withText/melat.png'),
  'dark/bankLogos/withLatin/melat': () => require('../Images/dark/bankLogos/withLatin/melat.png'),
  'dark/bankLogos/withoutText/small/melli': () =>
    require('../Images/dark/bankLogos/withoutText/small/melli.png'),
  'dark/bankLogos/withoutText/big/melli': () => require('../Images/dark/bankLogos/withoutText/big/melli.png'),
  'dark/bankLogos/withoutText/latin/melli': () =>
    require('../Images/dark/bankLogos/withoutText/latin/melli.png'),
  'dark/bankLogos/withText/meli': () => require('../Images/dark/bankLogos/withText/meli.png'),
  'dark/bankLogos/withLatin/meli': () => require('../Images/dark/bankLogos/withLatin/meli.png'),
  'dark/bankLogos/withoutText/small/parsian': () =>
    require('../Images/dark/bankLogos/withoutText/small/parsian.png'),
  'dark/bankLogos/withoutText/big/parsian': () =>
    require('../Images/dark/bankLogos/withoutText/big/parsian.png'),
  'dark/bankLogos/withoutText/latin/parsian': () =>
    require('../Images/dark/bankLogos/withoutText/latin/parsian.png'),
  'dark/bankLogos/withText/parsian': () => require('../Images/dark/bankLogos/withText/parsian.png'),
  'dark/bankLogos/withLatin/parsian': () => require('../Images/dark/bankLogos/withLatin/parsian.png'),
  'dark/bankLogos/withoutText/small/postbank': () =>
    require('../Images/dark/bankLogos/withoutText/small/postbank.png'),
  'dark/bankLogos/withoutText/big/postbank': () =>
    require('../Images/dark/bankLogos/withoutText/big/postbank.png'),
  'dark/bankLogos/withoutText/latin/postbank': () =>
    require('../Images/dark/bankLogos/withoutText/latin/postbank.png'),
  'dark/bankLogos/withText/postbank': () => require('../Images/dark/bankLogos/withText/postbank.png'),
  'dark/bankLogos/withLatin/postbank': () => require('../Images/dark/bankLogos/withLatin/postbank.png'),
  'dark/bankLogos/withoutText/small/shahr': () =>
    require('../Images/dark/bankLogos/withoutText/small/shahr.png'),
  'dark/bankLogos/withoutText/big/shahr': () => require('../Images/dark/bankLogos/withoutText/big/shahr.png'),
  'dark/bankLogos/withoutText/latin/shahr': () =>
    require('../Images/dark/bankLogos/withoutText/latin/shahr.png'),
  'dark/bankLogos/withText/shahr': () => require('../Images/dark/bankLogos/withText/shahr.png'),
  'dark/bankLogos/withLatin/shahr': () => require('../Images/dark/bankLogos/withLatin/shahr.png'),
  'dark/bankLogos/withoutText/small/sina': () =>
    require('../Images/dark/bankLogos/withoutText/small/sina.png'),
  'dark/bankLogos/withoutText/big/sina': () => require('../Images/dark/bankLogos/withoutText/big/sina.png'),
  'dark/bankLogos/withoutText/latin/sina': () =>
    require('../Images/dark/bankLogos/withoutText/latin/sina.png'),
  'dark/bankLogos/withText/sina': () => require('../Images/dark/bankLogos/withText/sina.png'),
  'dark/bankLogos/withLatin/sina': () => require('../Images/dark/bankLogos/withLatin/sina.png'),
  'dark/bankLogos/withoutText/small/tejarat': () =>
    require('../Images/dark/bankLogos/withoutText/small/tejarat.png'),
  'dark/bankLogos/withoutText/big/tejarat': () =>
    require('../Images/dark/bankLogos/withoutText/big/tejarat.png'),
  'dark/bankLogos/withoutText/latin/tejarat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/tejarat.png'),
  'dark/bankLogos/withText/tejarat': () => require('../Images/dark/bankLogos/withText/tejarat.png'),
  'dark/bankLogos/withLatin/tejarat': () => require('../Images/dark/bankLogos/withLatin/tejarat.png'),
  'dark/bankLogos/withoutText/small/ayandeh': () =>
    require('../Images/dark/bankLogos/withoutText/small/ayandeh.png'),
  'dark/bankLogos/withoutText/big/ayandeh': () =>
    require('../Images/dark/bankLogos/withoutText/big/ayandeh.png'),
  'dark/bankLogos/withoutText/latin/ayandeh': () =>
    require('../Images/dark/bankLogos/withoutText/latin/ayandeh.png'),
  'dark/bankLogos/withText/ayandeh': () => require('../Images/dark/bankLogos/withText/ayandeh.png'),
  'dark/bankLogos/withLatin/ayandeh': () => require('../Images/dark/bankLogos/withLatin/ayandeh.png'),
  'dark/bankLogos/withoutText/small/sepah': () =>
    require('../Images/dark/bankLogos/withoutText/small/sepah.png'),
  'dark/bankLogos/withoutText/big/sepah': () => require('../Images/dark/bankLogos/withoutText/big/sepah.png'),
  'dark/bankLogos/withoutText/latin/sepah': () =>
    require('../Images/dark/bankLogos/withoutText/latin/sepah.png'),
  'dark/bankLogos/withText/sepah': () => require('../Images/dark/bankLogos/withText/sepah.png'),
  'dark/bankLogos/withLatin/sepah': () => require('../Images/dark/bankLogos/withLatin/sepah.png'),
  'dark/bankLogos/withoutText/small/gardeshgari': () =>
    require('../Images/dark/bankLogos/withoutText/small/gardeshgari.png'),
  'dark/bankLogos/withoutText/big/gardeshgari': () =>
    require('../Images/dark/bankLogos/withoutText/big/gardeshgari.png'),
  'dark/bankLogos/withoutText/latin/gardeshgari': () =>
    require('../Images/dark/bankLogos/withoutText/latin/gardeshgari.png'),
  'dark/bankLogos/withText/gardeshgari': () => require('../Images/dark/bankLogos/withText/gardeshgari.png'),
  'dark/bankLogos/withLatin/gardeshgari': () => require('../Images/dark/bankLogos/withLatin/gardeshgari.png'),
  'dark/bankLogos/withoutText/small/ghavamin': () =>
    require('../Images/dark/bankLogos/withoutText/small/ghavamin.png'),
  'dark/bankLogos/withoutText/big/ghavamin': () =>
    require('../Images/dark/bankLogos/withoutText/big/ghavamin.png'),
  'dark/bankLogos/withoutText/latin/ghavamin': () =>
    require('../Images/dark/bankLogos/withoutText/latin/ghavamin.png'),
  'dark/bankLogos/withText/ghavamin': () => require('../Images/dark/bankLogos/withText/ghavamin.png'),
  'dark/bankLogos/withLatin/ghavamin': () => require('../Images/dark/bankLogos/withLatin/ghavamin.png'),
  'dark/bankLogos/withoutText/small/iranvenezuela': () =>
    require('../Images/dark/bankLogos/withoutText/small/iranvenezuela.png'),
  'dark/bankLogos/withoutText/big/iranvenezuela': () =>
    require('../Images/dark/bankLogos/withoutText/big/iranvenezuela.png'),
  'dark/bankLogos/withoutText/latin/iranvenezuela': () =>
    require('../Images/dark/bankLogos/withoutText/latin/iranvenezuela.png'),
  'dark/bankLogos/withText/iranvenezuela': () =>
    require('../Images/dark/bankLogos/withText/iranvenezuela.png'),
  'dark/bankLogos/withLatin/iranvenezuela': () =>
    require('../Images/dark/bankLogos/withLatin/iranvenezuela.png'),
  'dark/bankLogos/withoutText/small/karafarin': () =>
    require('../Images/dark/bankLogos/withoutText/small/karafarin.png'),
  'dark/bankLogos/withoutText/big/karafarin': () =>
    require('../Images/dark/bankLogos/withoutText/big/karafarin.png'),
  'dark/bankLogos/withoutText/latin/karafarin': () =>
    require('../Images/dark/bankLogos/withoutText/latin/karafarin.png'),
  'dark/bankLogos/withText/karafarin': () => require('../Images/dark/bankLogos/withText/karafarin.png'),
  'dark/bankLogos/withLatin/karafarin': () => require('../Images/dark/bankLogos/withLatin/karafarin.png'),
  'dark/bankLogos/withoutText/small/keshavarzi': () =>
    require('../Images/dark/bankLogos/withoutText/small/keshavarzi.png'),
  'dark/bankLogos/withoutText/big/keshavarzi': () =>
    require('../Images/dark/bankLogos/withoutText/big/keshavarzi.png'),
  'dark/bankLogos/withoutText/latin/keshavarzi': () =>
    require('../Images/dark/bankLogos/withoutText/latin/keshavarzi.png'),
  'dark/bankLogos/withText/keshavarzi': () => require('../Images/dark/bankLogos/withText/keshavarzi.png'),
  'dark/bankLogos/withLatin/keshavarzi': () => require('../Images/dark/bankLogos/withLatin/keshavarzi.png'),
  'dark/bankLogos/withoutText/small/khavarmianeh': () =>
    require('../Images/dark/bankLogos/withoutText/small/khavarmianeh.png'),
  'dark/bankLogos/withoutText/big/khavarmianeh': () =>
    require('../Images/dark/bankLogos/withoutText/big/khavarmianeh.png'),
  'dark/bankLogos/withoutText/latin/khavarmianeh': () =>
    require('../Images/dark/bankLogos/withoutText/latin/khavarmianeh.png'),
  'dark/bankLogos/withText/khavarmianeh': () => require('../Images/dark/bankLogos/withText/khavarmianeh.png'),
  'dark/bankLogos/withLatin/khavarmianeh': () =>
    require('../Images/dark/bankLogos/withLatin/khavarmianeh.png'),
  'dark/bankLogos/withoutText/small/refah': () =>
    require('../Images/dark/bankLogos/withoutText/small/refah.png'),
  'dark/bankLogos/withoutText/big/refah': () => require('../Images/dark/bankLogos/withoutText/big/refah.png'),
  'dark/bankLogos/withoutText/latin/refah': () =>
    require('../Images/dark/bankLogos/withoutText/latin/refah.png'),
  'dark/bankLogos/withText/refah': () => require('../Images/dark/bankLogos/withText/refah.png'),
  'dark/bankLogos/withLatin/refah': () => require('../Images/dark/bankLogos/withLatin/refah.png'),
  'dark/bankLogos/withoutText/small/resalat': () =>
    require('../Images/dark/bankLogos/withoutText/small/resalat.png'),
  'dark/bankLogos/withoutText/big/resalat': () =>
    require('../Images/dark/bankLogos/withoutText/big/resalat.png'),
  'dark/bankLogos/withoutText/latin/resalat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/resalat.png'),
  'dark/bankLogos/withText/resalat': () => require('../Images/dark/bankLogos/withText/resalat.png'),
  'dark/bankLogos/withLatin/resalat': () => require('../Images/dark/bankLogos/withLatin/resalat.png'),
  'dark/bankLogos/withoutText/small/toseetaavon': () =>
    require('../Images/dark/bankLogos/withoutText/small/toseetaavon.png'),
  'dark/bankLogos/withoutText/big/toseetaavon': () =>
    require('../Images/dark/bankLogos/withoutText/big/toseetaavon.png'),
  'dark/bankLogos/withoutText/latin/toseetaavon': () =>
    require('../Images/dark/bankLogos/withoutText/latin/toseetaavon.png'),
  'dark/bankLogos/withText/toseetaavon': () => require('../Images/dark/bankLogos/withText/toseetaavon.png'),
  'dark/bankLogos/withLatin/toseetaavon': () => require('../Images/dark/bankLogos/withLatin/toseetaavon.png'),
  'dark/bankLogos/withoutText/small/toseesaderat': () =>
    require('../Images/dark/bankLogos/withoutText/small/toseesaderat.png'),
  'dark/bankLogos/withoutText/big/toseesaderat': () =>
    require('../Images/dark/bankLogos/withoutText/big/toseesaderat.png'),
  'dark/bankLogos/withoutText/latin/toseesaderat': () =>
    require('../Images/dark/bankLogos/withoutText/latin/toseesaderat.png'),
  'dark/bankLogos/withText/toseesaderat': () => require('../Images/dark/bankLogos/withText/toseesaderat.png'),
  'dark/bankLogos/withLatin/toseesaderat': () =>
    require('../Images/dark/bankLogos/withLatin/toseesaderat.png'),
  'dark/bankLogos/withoutText/small/velor': () =>
    require('../Images/dark/bankLogos/withoutText/small/velor.png'),
  'dark/bankLogos/withoutText/big/velor': () => require('../Images/dark/bankLogos/withoutText/big/velor.png'),
  'dark/bankLogos/withoutText/latin/velor': () =>
    require('../Images/dark/bankLogos/withoutText/latin/velor.png'),
  'dark/bankLogos/withText/velor': () => require('../Images/dark/bankLogos/withText/velor.png'),
  'dark/bankLogos/withLatin/velor': () => require('../Images/dark/bankLogos/withLatin/velor.png'),
  'dark/bankLogos/withoutText/small/amal': () =>
    require('../Images/dark/bankLogos/withoutText/small/amal.png'),
  'dark/bankLogos/withoutText/big/amal': () => require('../Images/dark/bankLogos/withoutText/big/amal.png'),
  'dark/bankLogos/withoutText/latin/amal': () =>
    require('../Images/dark/bankLogos/withoutText/latin/amal.png'),
  'dark/bankLogos/withText/amal': () => require('../Images/dark/bankLogos/withText/amal.png'),
  'dark/bankLogos/withLatin/amal': () => require('../Images/dark/bankLogos/withLatin/amal.png'),
  'dark/bankLogos/withoutText/small/irankhodro': () =>
    require('../Images/dark/bankLogos/withoutText/small/irankhodro.png'),
  'dark/bankLogos/withoutText/big/irankhodro': () =>
    require('../Images/dark/bankLogos/withoutText/big/irankhodro.png'),
  'dark/bankLogos/withoutText/latin/irankhodro': () =>
    require('../Images/dark/bankLogos/withoutText/latin/irankhodro.png'),
  'dark/bankLogos/withText/irankhodro': () => require('../Images/dark/bankLogos/withText/irankhodro.png'),
  'dark/bankLogos/withLatin/irankhodro': () => require('../Images/dark/bankLogos/withLatin/irankhodro.png'),
  'dark/bankLogos/withoutText/small/omidboom': () =>
    require('../Images/dark/bankLogos/withoutText/small/omidboom.png'),
  'dark/bankLogos/withoutText/big/omidboom': () =>
    require('../Images/dark/bankLogos/withoutText/big/omidboom.png'),
  'dark/bankLogos/withoutText/latin/omidboom': () =>
    require('../Images/dark/bankLogos/withoutText/latin/omidboom.png'),
  'dark/bankLogos/withText/omidboom': () => require('../Images/dark/bankLogos/withText/omidboom.png'),
  'dark/bankLogos/withLatin/omidboom': () => require('../Images/dark/bankLogos/withLatin/omidboom.png'),
  'dark/bankLogos/default-bank-logo': () => require('../Images/dark/bankLogos/default-bank-logo.png'),
  'dark/background/cardAndDeposit': () => require('../Images/dark/background/cardAndDeposit.png'),
  'dark/background/cardAndDepositNew': () => require('../Images/dark/background/cardAndDepositNew.png'),
  'dark/background/drawer': () => require('../Images/dark/background/drawer.png'),
  'dark/background/qrScan': () => require('../Images/dark/background/qrScan.png'),
  'dark/background/sayadiCheque': () => require('../Images/dark/background/sayadiCheque.jpg'),
  'dark/background/gradient': () => require('../Images/dark/background/gradient.png'),
  'dark/tiling/login': () => require('../Images/dark/tiling/login.png'),
  'dark/tiling/profile': () => require('../Images/dark/tiling/profile.png'),
  'dark/tiling/cheque': () => require('../Images/dark/tiling/cheque.png'),
  'dark/emptyLists/transfer-favourite-list-empty': () =>
    require('../Images/dark/emptyLists/transfer-favourite-list-empty.png'),
  'dark/emptyLists/bill-favourite-list-empty': () =>
    require('../Images/dark/emptyLists/bill-favourite-list-empty.png'),
  'dark/emptyLists/transaction-list-empty': () =>
    require('../Images/dark/emptyLists/transaction-list-empty.png'),
  'dark/emptyLists/card-slider-empty': () => require('../Images/dark/emptyLists/card-slider-empty.png'),
  'dark/emptyLists/deposit-slider-empty': () => require('../Images/dark/emptyLists/deposit-slider-empty.png'),
  'dark/emptyLists/bill-list-empty': () => require('../Images/dark/emptyLists/bill-list-empty.png'),
  'dark/emptyLists/topup-list-empty': () => require('../Images/dark/emptyLists/topup-list-empty.png'),
  'dark/emptyLists/kartable-list-empty': () => require('../Images/dark/emptyLists/kartable-list-empty.png'),
  'dark/emptyLists/favorite-list-empty': () => require('../Images/dark/emptyLists/favorite-list-empty.png'),
  'dark/emptyLists/noReceivers': () => require('../Images/dark/emptyLists/noReceivers.png'),
  'dark/modalImages/transfer-add-to-favourites': () =>
    require('../Images/dark/modalImages/transfer-add-to-favourites.png'),
  'dark/modalImages/transfer-remove-from-favourites': () =>
    require('../Images/dark/modalImages/transfer-remove-from-favourites.png'),
  'dark/modalImages/AddToContact': () => require('../Images/dark/modalImages/AddToContact.png'),
  'dark/modalImages/send-receipt': () => require('../Images/dark/modalImages/send-receipt.png'),
  'dark/modalImages/recycle-bin': () => require('../Images/dark/modalImages/recycle-bin.png'),
  'dark/modalImages/hotcard': () => require('../Images/dark/modalImages/hotcard.png'),
  'dark/modalImages/notification-message': () =>
    require('../Images/dark/modalImages/notification-message.png'),
  'dark/modalImages/activate-digital-sign': () =>
    require('../Images/dark/modalImages/activate-digital-sign.png'),
  'dark/modalImages/Alert': () => require('../Images/dark/modalImages/Alert.png'),
  'dark/errorImages/error': () => require('../Images/dark/errorImages/error.png'),
  'dark/errorImages/error-kartable': () => require('../Images/dark/errorImages/error-kartable.png'),
  'dark/contact/nocontacts': () => require('../Images/dark/contact/nocontacts.png'),
  'dark/cheque/relapse-cheque': () => require('../Images/dark/cheque/relapse-cheque.png'),
  'dark/signup/intro': () => require('../Images/dark/signup/intro.png'),
  'dark/update/header': () => require('../Images/dark/update/header.png'),
  'dark/introImages/giftCard/GiftCardIntro': () =>
    require('../Images/dark/introImages/giftCard/GiftCardIntro.png'),
  'dark/introImages/otp/otp-slide1': () => require('../Images/dark/introImages/otp/otp-slide1.png'),
  'dark/introImages/otp/otp-slide2': () => require('../Images/dark/introImages/otp/otp-slide2.png'),
  'dark/introImages/otp/otp-slide3': () => require('../Images/dark/introImages/otp/otp-slide3.png'),
  'dark/introImages/polpay/onboarding': () => require('../Images/dark/introImages/polpay/onboarding.png'),
  'dark/tourImages/otp-tour': () => require('../Images/dark/tourImages/otp-tour.png'),
  'dark/profile/background': () => require('../Images/dark/profile/background.png'),
  'dark/profile/user': () => require('../Images/dark/profile/user.png'),
  'dark/profile/decoration-right': () => require('../Images/dark/profile/decoration-right.png'),
  'dark/profile/decoration-left': () => require('../Images/dark/profile/decoration-left.png'),
  'dark/customer/text-less-logo': () => require('../Images/dark/customer/text-less-logo.png'),
  'dark/customer/text-less-logo-latin': () => require('../Images/dark/customer/text-less-logo-latin.png'),
  'dark/customer/logo-small': () => require('../Images/dark/customer/logo-small.png'),
  'dark/customer/main-logo': () => require('../Images/dark/customer/main-logo.png'),
  'dark/customer/main-logo-latin': () => require('../Images/dark/customer/main-logo-latin.png'),
  'dark/customer/home-background': () => require('../Images/dark/customer/home-background.png'),
  'dark/customer/login-header': () => require('../Images/dark/customer/login-header.png'),
  'dark/customer/loginBg': () => require('../Images/dark/customer/loginBg.png'),
  'dark/customer/otp-login-header': () => require('../Images/dark/customer/otp-login-header.png'),
  'dark/customer/otp-main-header': () => require('../Images/dark/customer/otp-main-header.png'),
  'dark/customer/otp-home-background': () => require('../Images/dark/customer/otp-home-background.png'),
  'dark/customer/giftCardBackground': () => require('../Images/dark/customer/giftCardBackground.png'),
  'dark/customer/giftCardBackgroundPreview': () =>
    require('../Images/dark/customer/giftCardBackgroundPreview.png'),
};
