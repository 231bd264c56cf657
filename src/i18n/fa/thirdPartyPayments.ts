import type { thirdPartyPayments as english } from '../en/thirdPartyPayments';

export const thirdPartyPayments: typeof english = {
  paymentService: 'پرداخت خدمات',
  gettingMenus: 'در حال دریافت خدمات',
  noData: 'در حال حاضر پرداخت خدمات در دسترس نیست.',
  confirmData: 'تأیید اطلاعات',
  chooseServicePayment: 'خدمت پرداخت را انتخاب کنید.',
  paymentType: 'نوع پرداخت',
  paymentAmount: 'مبلغ پرداخت',
  billPayment: 'پرداخت قبض',
  paymentReceipt: 'رسید پرداخت',
  successPayment: 'پرداخت موفق',
  billAlreadyPaid: 'این قبض قبلاً پرداخت شده است.',
  traceNumber: 'شماره پیگیری',
  types: {
    WATER_BILL: 'قبض آب',
    ELECTRICITY: 'قبض برق',
    GAS_BILL: 'قبض گاز',
    PHONE_BILL: 'قبض تلفن ثابت',
    MOBILE_PHONE_BILL: 'قبض تلفن همراه',
    MUNICIPALITY_BILL: 'قبض شهرداری',
    TAX_BILL: 'قبض مالیات',
    POLICE_BILL: 'قبض جریمه رانندگی',
    OTHER: 'سایر',
  },
};
