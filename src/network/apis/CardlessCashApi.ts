import type { CardlessCashReceiptInfo } from '#/models/ReceiptInfo';
import { command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { paymentServices } from '../services/paymentServices';

const { getCardlessCashReport, cancelCardlessCash, resendCardlessCashMessage } = paymentServices;

export const CardlessCashApi = {
  registerCardlessCash: command('pays', ApiMapping.cardlessCash.register)
    .answers<CardlessCashReceiptInfo>()
    .record<Fields<'amount' | 'title?' | 'receiverMobileNumber?' | 'depositNumber' | 'requestForOwner'>>(),
  getCardlessCashReport,
  cancelCardlessCash,
  resendCardlessCashMessage,
};
