import type { changeCardsMainDeposit as english } from '../en/changeCardsMainDeposit';

export const changeCardsMainDeposit: typeof english = {
  currentCardDeposit: 'سپرده فعلی کارت',
  newCardDeposit: 'سپرده جدید کارت',
  depositOfFeeWithdraw: 'سپرده برداشت کارمزد',
  changeCardMainDepositTitle: 'رسید تغییر سپرده اصلی کارت',
  chooseNewDeposit: 'انتخاب سپرده جدید',
  withdrawableAmount: 'موجودی قابل برداشت',
  depositInsufficientFundError: 'موجودی برای پرداخت کارمزد کافی نیست. سپرده دیگری انتخاب کنید.',
  exceptions: {
    customer_in_black_list_error: 'تغییر سپرده اصلی برای شما ممکن نیست. لطفاً به شعبه مراجعه کنید.',
    customer_is_incapable_error:
      'طبق دستورالعمل‌های بانک مرکزی، انجام غیرحضوری این درخواست برای شما ممکن نیست. لطفاً به شعبه مراجعه کنید.',
    suspected_card_customer_error:
      'طبق دستورالعمل‌های بانک مرکزی، انجام غیرحضوری این درخواست برای شما ممکن نیست. لطفاً به شعبه مراجعه کنید.',
    commission_insufficient_fund_error: 'موجودی برای پرداخت کارمزد کافی نیست.',
    illegal_deposit_state_error:
      'این عملیات در حال حاضر برای این سپرده ممکن نیست. سپرده دیگری را انتخاب کنید.',
    invalid_card_status_error:
      'این عملیات در حال حاضر برای این کارت ممکن نیست. برای اطلاع از علت، با شعبه تماس بگیرید.',
    no_suitable_deposit_found: 'سپرده مناسبی برای این عملیات پیدا نشد.',
  },
};
