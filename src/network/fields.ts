import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import type { Proofs } from '#/models/PaymentInfo';
import type { TransferReason } from '#/models/Transfer';
import type { User } from '#/models/User';

type Amount = string | number;

/** What isn't a text. A name holds the same in every operation. */
interface FieldTypes {
  accept: boolean;
  activateSmsStatus: boolean;
  activationStatus: boolean;
  affectedChannels: readonly { readonly name: string }[];
  amount: Amount;
  autoExtend: boolean;
  autoTransactionDateDetails: readonly { readonly issueDate: string; readonly payId?: string }[];
  bounceCheque: boolean;
  chargeAmount: Amount;
  chargeCards: readonly { readonly cardPAN: string; readonly amount: Amount }[];
  constraints: Proofs;
  createdTime: Amount;
  customerCif: User['cif'];
  customerId: User['cif'];
  drawChequeDto: object;
  expirationDate: string | null;
  inputParameters: object;
  investmentDeposit: object;
  issueCardStatus: boolean;
  payAmount: Amount;
  payFromAutomaticDeposit: boolean;
  parameters: readonly object[];
  payFullSettlement: boolean;
  periods: readonly { readonly issueDate: string; readonly factorNumber?: string }[];
  reason: TransferReason;
  reasonCode: TransferReason['code'];
  receivers: readonly ChequeRelatedPerson[];
  requestForOwner: boolean;
  samePan: boolean;
  sheetSerialNumbers: readonly string[];
  signDto: object;
  signedAttachmentList: readonly object[];
  signers: readonly (string | object)[];
  versionId: number;
  withdrawableAmount: number;
}

type TypeOf<Name extends string> = Name extends keyof FieldTypes ? FieldTypes[Name] : string;

type OptionalName<Name extends string> = Name extends `${infer Field}?` ? Field : never;
type RequiredName<Name extends string> = Name extends `${string}?` ? never : Name;

/** The fields of a request by their names; `'note?'` may be missing. */
export type Fields<Name extends string> = {
  readonly [Field in RequiredName<Name>]: TypeOf<Field>;
} & { readonly [Field in OptionalName<Name>]?: TypeOf<Field> };
