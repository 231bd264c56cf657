import { type ReactNode } from 'react';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import { decodeJsonString } from '#/utils/text/cleanup';
import { formatCardNumber, getCardFromString, getIbanFromString } from '#/utils/text/identityNumbers';
import { transferDestinations } from '#/utils/transfer/transferDestinations';
import { SortItemView } from '../dragSort/SortItemView';
import { describeDestination } from './describeDestination';

export const QRCODE_OBJECT_TYPE = { CARD: 'CARD', DEPOSIT: 'DEPOSIT', IBAN: 'IBAN' } as const;

/** The account or card in a scanned QR code. */
export interface ScannedDestination {
  /** "CARD", "DEPOSIT" or "IBAN". For QR codes with JSON it is spelled as in the code, for example "card". */
  readonly type: string;
  /** The card or account number. Undefined if the IBAN in the QR code is invalid. */
  readonly value?: string;
}

/**
 * Reads a QR code with JSON that has a type and a value. Numbers must be kept as text, since JavaScript would round
 * long ones.
 */
function readPayload(text: string): ScannedDestination | undefined {
  const payload = decodeJsonString<{ readonly type?: unknown; readonly value?: unknown } | null>(text);
  const { type, value = '' } = payload ?? {};
  return type && typeof type === 'string' && typeof value === 'string'
    ? (payload as ScannedDestination)
    : undefined;
}

/** Lists of transfer destinations, and reading destinations from QR codes. */
export const ViewUtils = {
  ...transferDestinations,

  renderSortListItem: (item: TransferDestinationItem): ReactNode => (
    <SortItemView
      {...describeDestination(item)}
      value={item.type === 'CARD' ? formatCardNumber(item.value) : item.value}
    />
  ),

  decideToShowTransferDestination({ data }: { readonly data: string }): ScannedDestination | undefined {
    const { CARD, IBAN } = QRCODE_OBJECT_TYPE;
    const payload = readPayload(data);
    if (payload) {
      if (payload.type.toUpperCase() !== IBAN) return payload;
      return { type: IBAN, value: getIbanFromString(payload.value ?? '') };
    }
    const pan = getCardFromString(data);
    if (pan) return { type: CARD, value: pan };
    const iban = getIbanFromString(data);
    return iban ? { type: IBAN, value: iban } : undefined;
  },
} as const;
