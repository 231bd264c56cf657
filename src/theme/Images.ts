import { bankLogos } from './bankLogos';
import { byCode } from './byCode';
import { both, light, pictures } from './pictureTable';

const tab = (name: string) =>
  pictures({ normal: light(`bottomTabs/${name}`), active: light(`bottomTabs/${name}-active`) });

const service = (name: string) => light(`thirdParty/${name}`);

/** Pictures that are the same in every bank's app. Each is loaded when it is first used. */
export const Images = pictures({
  plus: light('plus'),
  minus: light('minus'),
  poly: light('poly'),
  pandrel: light('pandrel'),
  markers: light('marker'),
  thirdParty: byCode(
    pictures({
      UNKNOWN: service('unknown'),
      GAS: service('gas'),
      ELECTRICITY: service('electricity'),
      WATER: service('water'),
      IMMOBILE_PHONE: service('immobile-phone'),
      MUNICIPALITY_DUE: service('municipality-due'),
      POLICE: service('police'),
      TAX: service('tax'),
      MOBILE_PHONE: service('mobile'),
      irancell: service('irancell'),
      rightel: service('rightell'),
      mci: service('hamrahaval'),
      MTN: service('irancell'),
      RIGHTEL: service('rightell'),
      MCI: service('hamrahaval'),
      irancellOperator: service('operator-irancel'),
      rightelOperator: service('operator-rightel'),
      mciOperator: service('operator-hamrahaval'),
      errorBillItem: service('error-bill-item'),
    }),
  ),
  thirdPartyPayments: byCode(
    pictures({
      WATER_BILL: service('water'),
      ELECTRICITY: service('electricity'),
      GAS_BILL: service('gas'),
      PHONE_BILL: service('immobile-phone'),
      MOBILE_PHONE_BILL: service('mobile'),
      MUNICIPALITY_BILL: service('municipality-due'),
      TAX_BILL: service('tax'),
      POLICE_BILL: service('police'),
      OTHER: service('unknown'),
    }),
  ),
  banksLogo: bankLogos,
  background: pictures({
    cardAndDeposit: both('background/cardAndDeposit'),
    cardAndDepositNew: both('background/cardAndDepositNew'),
    drawer: both('background/drawer'),
    qrScan: both('background/qrScan'),
    sayadiCheque: both('background/sayadiCheque'),
    gradient: both('background/gradient'),
    loginBg: both('customer/loginBg'),
  }),
  /** Background patterns of stars and crosses. Those in `account` are white, because they lie on the bank's colour. */
  tiling: pictures({
    login: both('tiling/login'),
    account: light('tiling/account'),
    profile: both('tiling/profile'),
    cheque: both('tiling/cheque'),
  }),
  emptyLists: pictures({
    transferFavouriteListEmpty: both('emptyLists/transfer-favourite-list-empty'),
    billFavouriteListEmpty: both('emptyLists/bill-favourite-list-empty'),
    transactionListEmpty: both('emptyLists/transaction-list-empty'),
    cardSliderEmpty: both('emptyLists/card-slider-empty'),
    depositSliderEmpty: both('emptyLists/deposit-slider-empty'),
    billListEmpty: both('emptyLists/bill-list-empty'),
    topupListEmpty: both('emptyLists/topup-list-empty'),
    kartableListEmpty: both('emptyLists/kartable-list-empty'),
    favoriteListEmpty: both('emptyLists/favorite-list-empty'),
    noReceivers: both('emptyLists/noReceivers'),
  }),
  signup: pictures({ define_customer_intro: both('signup/intro') }),
  modalImages: pictures({
    transferAddToFavourites: both('modalImages/transfer-add-to-favourites'),
    transferRemoveFromFavourites: both('modalImages/transfer-remove-from-favourites'),
    addToContacts: both('modalImages/AddToContact'),
    sendReceipt: both('modalImages/send-receipt'),
    recycleBin: both('modalImages/recycle-bin'),
    hotCard: both('modalImages/hotcard'),
    notificationMsg: both('modalImages/notification-message'),
    activateDigitalSign: both('modalImages/activate-digital-sign'),
    alert: both('modalImages/Alert'),
  }),
  errorImages: pictures({
    error: both('errorImages/error'),
    errorKartable: both('errorImages/error-kartable'),
  }),
  contact: pictures({ noContact: both('contact/nocontacts') }),
  update: pictures({ header: both('update/header') }),
  bottomTabs: {
    home: tab('home'),
    dashboard: tab('dashboard'),
    cardAndDeposit: tab('cardAndDeposit'),
    transfer: tab('transfer'),
    profile: tab('profile'),
  },
  assistant: pictures({ recorder: light('assistant/recorder') }),
  cheque: pictures({ relapse: both('cheque/relapse-cheque') }),
  giftCard: pictures({ charge: light('introImages/giftCard/gift-vector') }),
  virtualGiftCard: pictures({
    giftBox: light('virtualGiftCard/gift'),
    intros: pictures({ slide1: both('introImages/giftCard/GiftCardIntro') }),
  }),
  otp: pictures({
    intros: pictures({
      slide1: both('introImages/otp/otp-slide1'),
      slide2: both('introImages/otp/otp-slide2'),
      slide3: both('introImages/otp/otp-slide3'),
    }),
    tour: both('tourImages/otp-tour'),
  }),
  profile: pictures({
    background: both('profile/background'),
    user: both('profile/user'),
    decorationRight: both('profile/decoration-right'),
    decorationLeft: both('profile/decoration-left'),
  }),
  polpay: { intros: pictures({ slide1: both('introImages/polpay/onboarding') }) },
});
