import { type ReactNode } from 'react';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import { decodeJsonString } from '#/utils/text/cleanup';
import { formatCardNumber, getCardFromString, getIbanFromString } from '#/utils/text/identityNumbers';
import { transferDestinations } from '#/utils/transfer/transferDestinations';
import { SortItemView } from '../dragSort/SortItemView';
import { describeDestination } from './describeDestination';

export const QRCODE_OBJECT_TYPE = { CARD: 'CARD', DEPOSIT: 'DEPOSIT', IBAN: 'IBAN' } as const;

/** What a scanned code asks to be paid to. */
export interface ScannedDestination {
  /** Of an account's own code: in the letters in which it is written. */
  readonly type: string;
  /** Unset when the code names an account that doesn't exist. */
  readonly value?: string;
}

/** A payload with a kind; any other JSON is a text like others. Read as a number, a long one would change. */
function readPayload(text: string): ScannedDestination | undefined {
  const payload = decodeJsonString<{ readonly type?: unknown; readonly value?: unknown } | null>(text);
  const { type, value = '' } = payload ?? {};
  return type && typeof type === 'string' && typeof value === 'string'
    ? (payload as ScannedDestination)
    : undefined;
}

/** The lists of transfer destinations, and the codes that name one. */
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
