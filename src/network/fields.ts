import type { Amount } from '#/models/Amount';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import type { Proofs } from '#/models/PaymentInfo';
import type { TransferReason } from '#/models/Transfer';
import type { User } from '#/models/User';

/** A number, or its digits as text. */
type Id = string | number;
type Time = string | number;

/** The types of request fields that aren't texts. A field name has the same type in every operation. */
interface FieldTypes {
  accept: boolean;
  activateSmsStatus: boolean;
  activationStatus: boolean;
  affectedChannels: readonly { readonly name: string }[];
  amount: Amount;
  autoExtend: boolean;
  autoTransactionDateDetails: readonly { readonly issueDate: string; readonly payId?: string }[];
  authenticate: object;
  availableImageIds: readonly string[];
  billId: Id;
  bounceCheque: boolean;
  cardPanList: readonly string[];
  chargeAmount: Amount;
  chargeCards: readonly { readonly cardPAN: string; readonly amount: Amount }[];
  cif: User['cif'];
  constraints: Proofs;
  contactInfos: readonly object[];
  createdTime: Time;
  customerCif: User['cif'];
  customerId: User['cif'];
  defineCustomerInaugurateDeposit: object;
  destinationDto: object;
  drawChequeDto: object;
  expirationDate: string | null;
  fromAmount: Amount;
  fromDate: Time;
  fromOperationDate: Time | Date;
  id: Id;
  inputParameters: object;
  investmentDeposit: object;
  isForInauguration: boolean;
  inaugurationAmount: Amount;
  issueCardStatus: boolean;
  issueDateFrom: Time;
  issueDateTo: Time;
  layout: readonly object[];
  length: number;
  offset: number;
  operationDate: number;
  otpDetailValue: unknown;
  operationTypes: readonly string[];
  pans: readonly string[];
  parameters: readonly object[];
  payAmount: Amount;
  payId: Id;
  payFromAutomaticDeposit: boolean;
  payFullSettlement: boolean;
  payable: boolean;
  platformId: Id;
  periods: readonly { readonly issueDate: string; readonly factorNumber?: string }[];
  processingCodes: readonly string[];
  reason: TransferReason;
  reasonCode: TransferReason['code'];
  receiveFileContent: boolean;
  receivers: readonly ChequeRelatedPerson[];
  reportTypes: readonly string[];
  requestForOwner: boolean;
  samePan: boolean;
  serviceIds: readonly Id[];
  serviceInfo: object;
  serviceNames: readonly string[];
  showTotalCount: boolean;
  showVisitableBranches: boolean;
  signDto: object;
  signedAttachmentList: readonly object[];
  signers: readonly (string | object)[];
  statuses: readonly string[];
  subCategoryIds: readonly Id[];
  subsystemTypeList: readonly string[];
  toAmount: Amount;
  toDate: Time;
  toOperationDate: Time | Date;
  tokenAdditionalInformation: object;
  topics: readonly string[];
  totalAmount: Amount;
  types: readonly string[];
  unlimitedSecondPin: boolean;
  version: Id;
  versionId: number;
  withdrawableAmount: number;
}

type TypeOf<Name extends string> = Name extends keyof FieldTypes ? FieldTypes[Name] : string;

type OptionalName<Name extends string> = Name extends `${infer Field}?` ? Field : never;
type RequiredName<Name extends string> = Name extends `${string}?` ? never : Name;

/** The fields of a request, by name. A question mark, as in `'note?'`, marks a field that may be missing. */
export type Fields<Name extends string> = {
  readonly [Field in RequiredName<Name>]: TypeOf<Field>;
} & { readonly [Field in OptionalName<Name>]?: TypeOf<Field> };
