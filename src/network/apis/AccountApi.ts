import type { DepositRecord } from '#/models/DepositRecord';
import { api, command } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { accountServices } from '../services/accountServices';

const { account, deposit, transfer } = ApiMapping;

/** A kind of deposit that the customer may open. */
export interface DepositProduct {
  readonly depositType: string;
  readonly depositTypeName: string;
  /** The name of a `DepositGroupType`. */
  readonly depositGroup: string;
  readonly currency: string;
  /** The smallest amount that opens such a deposit; missing if there is no minimum. */
  readonly minimumApplicableAmount?: number;
  /** How many months the deposit runs; -1 if it has no end. */
  readonly lifeCycleMonth?: number;
  /** Whether the deposit earns interest. */
  readonly profitableDeposit: boolean;
  readonly rate: number;
  /** Whether money may be paid in. */
  readonly transferable: boolean;
  /** Whether money may be taken out. */
  readonly withdrawable: boolean;
}

/** A signature that the bank has on file. */
export interface Signature {
  readonly signatureId: string;
  /** A PNG picture in Base64. */
  readonly signature: string;
}

export const AccountApi = {
  inaugurateDeposit: command('binds', deposit.inaugurate)
    .answers<{ depositNumber?: string }>()
    .record<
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
  getCustomerSignatures: api<{ customerSignatureDtos?: readonly Signature[] }>(
    deposit.getCustomerSignatures,
  ).empty(),
  getDepositForInaugurationList: api<{ depositDtoList?: readonly DepositProduct[] }>(
    deposit.getDepositForInaugurationList,
  ).record<Fields<'length' | 'offset'>>(),
  getSourceAccountList: api<{ deposits?: DepositRecord[] }>(transfer.getSourceAccountList).record<
    Fields<'length' | 'offset'>
  >(),
  inaugurateDepositPreview: api<{ constraints?: string[] }>(deposit.inaugurateDepositPreview).empty(),
  changeUserPassword: accountServices.changeUserPassword,
  changeUsername: accountServices.changeUsername,
  resetPassword: command('binds', account.resetPassword).record<Fields<'newPassword' | 'channelName'>>(),
  passwordStrength: ({ channelName, action }: Fields<'channelName' | 'action'>) =>
    accountServices.passwordStrength(channelName, action),
};
