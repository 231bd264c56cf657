import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { account, deposit, transfer } = ApiMapping;

export const AccountApi = {
  inaugurateDeposit: command<{ depositNumber?: string }>('binds', deposit.inaugurate).record<
    Fields<
      | 'depositType'
      | 'depositBranchCode'
      | 'currency'
      | 'withdrawableAmount'
      | 'withdrawableDeposit?'
      | 'signatureId?'
      | 'sameSignatureDepositNumber?'
      | 'investmentDeposit?'
      | 'constraints?'
    >
  >(),
  getCustomerSignatures: api<{ customerSignatureDtos: unknown[] }>(deposit.getCustomerSignatures).empty(),
  getDepositForInaugurationList: api<{ depositDtoList: unknown[] }>(
    deposit.getDepositForInaugurationList,
  ).record<Fields<'length' | 'offset'>>(),
  getSourceAccountList: api<{ deposits: unknown[] }>(transfer.getSourceAccountList).record<
    Fields<'length' | 'offset'>
  >(),
  inaugurateDepositPreview: api<{ constraints?: string[] }>(deposit.inaugurateDepositPreview).empty(),
  changeUserPassword: api(account.changeUserPassword).record<Fields<'currentPassword' | 'newPassword'>>(),
  changeUsername: api(account.changeUsername).record<Fields<'currentUserName' | 'newUserName'>>(),
  resetPassword: command('binds', account.resetPassword).record<Fields<'newPassword' | 'channelName'>>(),
  passwordStrength: api<{ minLength?: number; minStrengthLength?: number }>(account.passwordStrength).record<
    Fields<'channelName' | 'action'>
  >(),
};
