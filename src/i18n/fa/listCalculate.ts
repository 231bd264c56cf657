import type { listCalculate as english } from '../en/listCalculate';

export const listCalculate: typeof english = {
  receivedDepositNumber: 'نام صاحب سپرده دریافت نشد.',
  receivedIbanNumber: 'نام صاحب شبا دریافت نشد.',
  calculateNumIban: 'محاسبه شماره شبا',
  enterDeposit: 'شماره سپرده خود را وارد کنید.',
  enterIban: 'شماره شبای خود را وارد کنید.',
  calculateNumIbanWithDepositOrCard: 'محاسبه شماره شبا با',
  calculateNumDeposit: 'محاسبه شماره سپرده',
  descriptionDepositWithIban: 'محاسبه شماره سپرده با شماره شبا',
  descriptionNumIban: 'محاسبه شماره شبا با شماره سپرده یا کارت',
  card: 'کارت',
  deposit: 'سپرده',
};
