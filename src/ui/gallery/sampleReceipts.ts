import { IntegratedReceiptTypes as Types } from '#/models/IntegratedReceiptTypes';
import type { IntegratedReceiptProps, TransferReceiptInfo } from '#/models/ReceiptInfo';

const DEPOSIT = '120-800-4530217-1';
const CARD = '9900010000048217';
const IBAN = 'IR120570000000100324200001';
const TIME = new Date(2026, 2, 2, 18, 26).getTime();
const money = { amount: 48_500_000, currency: 'IRR', referenceNumber: '140412111826' };
const fromDeposit = {
  source: DEPOSIT,
  sourceType: 'DEPOSIT',
  sourceOwnerName: 'سید محمدرضا حسینی‌نژاد',
} as const;

const cardToCard: TransferReceiptInfo = {
  ...money,
  transferType: 'cardToCard',
  date: TIME,
  source: CARD,
  sourceType: 'CARD',
  sourceOwnerName: 'سید محمدرضا حسینی‌نژاد',
  destination: '5022291033108842',
  destinationType: 'CARD',
  destinationOwnerFullName: 'نگار سلیمانی',
  commissionInfo: { amount: 9000, currency: 'IRR' },
};

const toIban: TransferReceiptInfo = {
  ...money,
  ...fromDeposit,
  transferType: 'depositToIbanAch',
  date: TIME,
  destination: IBAN,
  destinationType: 'IBAN',
  destinationOwnerFullName: 'شرکت بازرگانی و خدمات مهندسی نگین آبی خلیج فارس',
  commissionInfo: { amount: 24_000, currency: 'IRR' },
  estimatedTransferDate: TIME + 7_200_000,
  reason: { description: 'تأمین اجتماعی و پرداخت حق بیمه کارکنان' },
  payId: '12004530217',
};

const water = {
  billId: '8110237104212',
  payId: '10012501',
  type: 'WATER',
  success: true,
  referenceNumber: '140412110044',
  amount: 1_250_000,
} as const;

const cheque = {
  sayadId: '4021050047203311',
  seriesNumber: '512',
  serialNumber: '330117',
  dueDate: TIME,
  amount: '850000000',
  currency: 'IRR',
  reason: 'خرید کالا',
  description: 'بابت فاکتور ۱۲۷',
  bankCode: '57',
  sourceIban: IBAN,
  signers: [{ name: 'نگار سلیمانی', nationalId: '0012345679', personalityType: 'ACTUAL' }],
  receivers: [
    { name: 'شرکت نگین آبی', nationalId: '10101234567', personalityType: 'LEGAL' },
    { name: 'Jean Dupont', pervasiveId: '90112233', personalityType: 'ACTUAL' },
  ],
} as const;

/** One receipt of each kind, for the gallery of widgets and for tests. */
export const sampleReceipts = {
  'Card to card': { receiptType: Types.TRANSFER, receiptInfo: cardToCard },
  'Deposit to IBAN': { receiptType: Types.TRANSFER, receiptInfo: toIban },
  'Largest amount': {
    receiptType: Types.TRANSFER,
    receiptInfo: { ...cardToCard, amount: '888888888888888' },
  },
  Scheduled: {
    receiptType: Types.TRANSFER,
    receiptInfo: {
      ...toIban,
      subject: 'اجاره خانه',
      transferCount: 2,
      destinationComment: 'اجاره ماهانه، واحد ۴',
      estimatedTransferDates: [TIME + 86_400_000],
    },
    isAutomateTransfer: true,
    automateTransferDetails: { computedTiming: ['2026-03-04T0:0:00+0330', '2026-04-04T0:0:00+0330'] },
  },
  'Top-up': {
    receiptType: Types.TOP_UP,
    receiptInfo: {
      operator: { id: 'mci' },
      amount: 500_000,
      appliedAmount: 550_000,
      currency: 'IRR',
      payDate: TIME,
      referenceNumber: '140412119917',
      paymentSource: { type: 'CARD', value: CARD, owner: 'نگار سلیمانی' },
      simNumber: '09121234567',
    },
  },
  Bill: {
    receiptType: Types.BILL,
    receiptInfo: {
      paymentSource: { type: 'DEPOSIT', value: DEPOSIT },
      allBills: [water],
      totalAmount: 1_250_000,
      currency: 'IRR',
      payDate: TIME,
    },
  },
  Bills: {
    receiptType: Types.BILL,
    receiptInfo: {
      paymentSource: { type: 'CARD', value: CARD },
      allBills: [
        water,
        { ...water, type: 'GAS' },
        { ...water, type: 'TAX', success: false },
        { ...water, type: 'ELECTRICITY', success: false, problem: 'server_busy_error' },
      ],
      totalAmount: 2_500_000,
      currency: 'IRR',
      payDate: TIME,
      referenceId: '140412110045',
    },
  },
  Loan: {
    receiptType: Types.LOAN,
    receiptInfo: {
      ...money,
      loanTransferType: 'cardToLoanNumber',
      date: TIME,
      source: { pan: CARD },
      destination: { loanNumber: '120.310.4530217.1' },
      destinationOwnerFullName: 'نگار سلیمانی',
    },
  },
  'Loan by IBAN': {
    receiptType: Types.LOAN,
    receiptInfo: {
      ...money,
      loanTransferType: 'depositToIban',
      source: DEPOSIT,
      destination: IBAN,
      destinationOwnerFullName: 'نگار سلیمانی',
    },
  },
  'Credit dossier': {
    receiptType: Types.CREDIT_DOSSIER,
    receiptInfo: {
      amount: '12000000',
      currency: 'IRR',
      source: { depositNumber: DEPOSIT },
      destination: { dossierNumber: '1203004530217' },
      destinationOwnerFullName: 'نگار سلیمانی',
      referenceNumber: '',
    },
  },
  'Cardless cash': {
    receiptType: Types.CARD_LESS_CASH,
    receiptInfo: {
      password: '48210937',
      title: 'پول توجیبی',
      depositNumber: DEPOSIT,
      traceNumber: '883011',
      receiverMobileNumber: '09351112233',
      expirationDate: TIME + 86_400_000,
      amount: 2_000_000,
      currency: 'IRR',
      referenceNumber: '140412110777',
    },
  },
  Cheque: { receiptType: Types.CHEQUE, receiptInfo: cheque, title: 'ثبت چک' },
  'Gift card': {
    receiptType: Types.CHARGE_GIFT_CARD,
    receiptInfo: { amount: 5_000_000, currency: 'IRR', depositNumber: DEPOSIT, cardPan: '9900019900011234' },
    title: 'شارژ کارت هدیه',
  },
  'Deposit closed': {
    receiptType: Types.CLOSE_DEPOSIT,
    receiptInfo: {
      depositNumber: DEPOSIT,
      sourceDepositOwner: 'نگار سلیمانی',
      totalAmount: 73_200_400,
      currency: 'IRR',
      destinationDepositNumber: '120-810-4530217-1',
      destinationOwnerName: 'نگار سلیمانی',
    },
  },
  'Deposit opened': {
    receiptType: Types.OPEN_DEPOSIT,
    receiptInfo: {
      depositNumber: '120-815-4530217-2',
      depositType: 'سپرده کوتاه‌مدت',
      balance: 10_000_000,
      currency: 'IRR',
      withdrawFrom: DEPOSIT,
      branch: 'میدان ونک',
    },
  },
  "Card's main deposit": {
    receiptType: Types.CHANGE_CARD_MAIN_DEPOSIT,
    receiptInfo: {
      cardItem: { pan: CARD },
      cardNewDeposit: '120-810-4530217-1',
      depositCommission: DEPOSIT,
      commissionAmount: 30_000,
    },
  },
  'SMS package': {
    receiptType: Types.SMART_KESTRO,
    receiptInfo: [
      { title: 'نام بسته', value: 'یک‌ساله' },
      { title: 'کارمزد', value: '۱۲۰٬۰۰۰ ریال' },
      { title: 'شماره موبایل', value: '09121234567' },
    ],
  },
} satisfies Record<string, IntegratedReceiptProps>;
