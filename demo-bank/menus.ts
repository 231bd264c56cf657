import { text, type Text } from './texts';

const item = (name: string, icon: string, fa: string, en: string) => ({
  name,
  icon,
  title: byLocale(text(fa, en)),
});

/** A menu entry that opens one of the bank's processes. */
const form = (flowId: string, icon: string, fa: string, en: string) => ({
  ...item(flowId, icon, fa, en),
  flowId,
});

const byLocale = ({ fa, en }: Text) => ({ fa_ir: fa, en_us: en });

const transfer = item('TransferAmountScreen', 'transfer', 'انتقال وجه', 'Transfer');
const bills = item('BillPaymentScreen', 'bill', 'پرداخت قبض', 'Pay a bill');
const topUp = item('TopUpInputScreen', 'topUp', 'خرید شارژ', 'Top-up');
const cards = item('AccountInfoScreenCard', 'card', 'کارت‌ها', 'Cards');
const deposits = item('AccountInfoScreenDeposit', 'deposit', 'سپرده‌ها', 'Deposits');
const payments = item('PaymentServicesScreen', 'payment', 'پرداخت خدمات', 'Services');
const map = item('MapScreen', 'map', 'نقشه شعب', 'Map');
const branches = item('BranchListScreen', 'branch', 'شعب', 'Branches');
const rates = item('DepositRate', 'rate', 'نرخ سود', 'Deposit rates');
const iban = item('CalculateIban', 'calculateIban', 'محاسبه شبا', 'Find an IBAN');
const notes = item('BankNoteScreen', 'bankMessages', 'پیام‌های بانک', 'Bank notes');
const contacts = item('ContactListScreen', 'contacts', 'مخاطبان', 'Contacts');
const signature = item('DigitalSigningEnrollment', 'digitalSignature', 'امضای دیجیتال', 'Digital signature');

export const MENUS = {
  LoginMenus: [
    item('CardToCard', 'transfer', 'کارت به کارت', 'Card to card'),
    topUp,
    bills,
    payments,
    map,
    branches,
    rates,
    iban,
    item('DefineCustomerScreen', 'bankSignUp', 'افتتاح سپرده', 'Become a customer'),
    form('call-back', 'contacts', 'درخواست تماس', 'Call me back'),
  ],
  HomeMenus: [
    transfer,
    bills,
    topUp,
    item('NewChequeManagement', 'chequeManagement', 'چک دیجیتال', 'Digital cheques'),
    item('ChequeManagementMenu', 'chequeManagement', 'چک کاغذی', 'Paper cheques'),
    item('PayChequeMainScreen', 'chequeManagement', 'چک صیادی', 'Sayad cheques'),
    cards,
    deposits,
    item('LoanManagement', 'loan', 'تسهیلات', 'Loans'),
    item('KartablListScreen', 'kartabl', 'کارتابل', 'Approvals'),
    item('GiftCardListScreen', 'giftCard', 'کارت هدیه', 'Gift cards'),
    item('RequestCardlessCash', 'cardlessCash', 'برداشت بدون کارت', 'Cardless cash'),
    item('AutomateTransferListScreen', 'transfer', 'انتقال خودکار', 'Scheduled'),
    payments,
    item('CreditDossierManagement', 'creditDossier', 'کارت اعتباری', 'Credit cards'),
    item('TransferReports', 'reports', 'گزارش انتقال‌ها', 'Reports'),
    item('ReceiptListScreen', 'receipt', 'رسیدها', 'Receipts'),
    item('PolPayScreen', 'polpay', 'خدمت پل', 'Pol'),
    item('SignableKartablListScreen', 'digitalSignature', 'امضای اسناد', 'Documents'),
    signature,
    contacts,
    iban,
    notes,
    form('address-change', 'map', 'تغییر نشانی', 'New address'),
    form('loan-request', 'loan', 'درخواست تسهیلات', 'Loan request'),
    form('credit-file', 'creditDossier', 'اعتبارسنجی', 'Credit file'),
    item('InboxScreen', 'kartabl', 'فهرست فرآیندها', 'Process list'),
  ],
  DrawerMenus: [notes, contacts, signature, map, branches, rates, iban],
  widget: [
    { ...item('insurance', 'widget', 'بیمه', 'Insurance'), clientId: 'zarvin-insurance' },
    { ...item('charity', 'widget', 'نیکوکاری', 'Charity'), clientId: 'zarvin-charity' },
  ],
} as const;
