import { AppConstants } from '#/app/AppConstants';
import type { TransferKind } from '#/network/services/transferServices';
import { Permissions } from '../permissions/Permissions';

const { TRANSFER, PAYMENT_SOURCE } = AppConstants;
const { CARD, DEPOSIT, IBAN } = PAYMENT_SOURCE;
const SERVER = TRANSFER.SERVER_TRANSFER_TYPES;

type Values<Table> = Table[keyof Table];
export type AccountKind = Values<typeof PAYMENT_SOURCE>;
/** Includes the ambiguous types, for which the customer has to choose between ACH, RTGS and pol himself. */
export type TransferType = Values<typeof TRANSFER.TYPES>;
export type ServerTransferType = Values<typeof SERVER>;

interface KindRecord {
  readonly type: TransferKind;
  /** The bank's name for this kind of transfer, which it also uses for favourite transfers. */
  readonly serverType: ServerTransferType;
  readonly source: AccountKind;
  readonly destination: AccountKind;
  readonly permission: string;
  /** The service name under which the customer signs this kind of transfer. */
  readonly signService?: string;
}

/** Every kind of transfer that the bank carries out. Requests for favourite transfers name the kinds in this order. */
export const TRANSFER_KINDS: readonly KindRecord[] = [
  {
    type: 'cardToCard',
    serverType: SERVER.CARD_TO_CARD_TRANSFER,
    source: CARD,
    destination: CARD,
    permission: Permissions.CARD_TO_CARD_TRANSFER,
  },
  {
    type: 'cardToDeposit',
    serverType: SERVER.CARD_TO_DEPOSIT_TRANSFER,
    source: CARD,
    destination: DEPOSIT,
    permission: Permissions.CARD_TO_DEPOSIT_TRANSFER,
  },
  {
    type: 'cardToIban',
    serverType: SERVER.CARD_TO_IBAN_TRANSFER,
    source: CARD,
    destination: IBAN,
    permission: Permissions.CARD_TO_IBAN_TRANSFER,
  },
  {
    type: 'depositToDeposit',
    serverType: SERVER.NORMAL_TRANSFER,
    source: DEPOSIT,
    destination: DEPOSIT,
    permission: Permissions.DEPOSIT_TO_DEPOSIT_TRANSFER,
    signService: 'normalTransfer',
  },
  {
    type: 'depositToCard',
    serverType: SERVER.DEPOSIT_TO_CARD_TRANSFER,
    source: DEPOSIT,
    destination: CARD,
    permission: Permissions.DEPOSIT_TO_CARD_TRANSFER,
    signService: 'depositToCardTransfer',
  },
  {
    type: 'depositToIbanAch',
    serverType: SERVER.ACH_TRANSFER,
    source: DEPOSIT,
    destination: IBAN,
    permission: Permissions.ACH_TRANSFER,
    signService: 'achNormalTransfer',
  },
  {
    type: 'depositToIbanRtgs',
    serverType: SERVER.RTGS_TRANSFER,
    source: DEPOSIT,
    destination: IBAN,
    permission: Permissions.RTGS_TRANSFER,
    signService: 'rtgsTransfer',
  },
  {
    type: 'depositToIbanPol',
    serverType: SERVER.INSTANT_INTERBANK_TRANSFER,
    source: DEPOSIT,
    destination: IBAN,
    permission: Permissions.POL_TRANSFER,
    signService: 'instantTransfer',
  },
];

const ofType = (type: string | undefined) => TRANSFER_KINDS.find((kind) => kind.type === type);
const ofServerType = (type: string | undefined) => TRANSFER_KINDS.find((kind) => kind.serverType === type);

export function getSourceAndDestinationTypeByServerTransferType(serverType?: string) {
  const kind = ofServerType(serverType);
  return kind && { sourceType: kind.source, destinationType: kind.destination };
}

export const convertServerTransferTypeToLocalType = (serverType?: string): TransferKind | undefined =>
  ofServerType(serverType)?.type;

export const convertLocalTransferTypeToServerTransfer = (type?: string): ServerTransferType | undefined =>
  ofType(type)?.serverType;

export const getDigitalSignatureServiceName = (type?: string): string | undefined =>
  ofType(type)?.signService;
