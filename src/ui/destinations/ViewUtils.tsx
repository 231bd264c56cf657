import { type ReactNode } from 'react';
import { i18n } from '#/i18n';
import type { TransferDestinationItem } from '#/models/TransferDestinationItem';
import { Colors } from '#/theme/Colors';
import { CustomerImages } from '#/theme/CustomerImages';
import { BanksInfo } from '#/utils/BanksInfo';
import { StringUtils } from '#/utils/StringUtils';
import { transferDestinations } from '#/utils/transferDestinations';
import { SortItemView } from '../SortItemView';

export const QRCODE_OBJECT_TYPE = { CARD: 'CARD', DEPOSIT: 'DEPOSIT', IBAN: 'IBAN' } as const;

/** What a scanned code asks to be paid to. */
export interface ScannedDestination {
  /** Of an account's own code: in the letters in which it is written. */
  readonly type: string;
  /** Unset when the code names an account that doesn't exist. */
  readonly value?: string;
}

type Texts = Readonly<Record<string, string | undefined>>;

function logoOf({ type, value }: TransferDestinationItem) {
  if (type === 'CARD') return BanksInfo.getByPan(value)?.logo;
  return type === 'IBAN' ? BanksInfo.getByIban(value).logo : CustomerImages.textLessLogo;
}

function nameOf(item: TransferDestinationItem): string {
  const name = item.fullName.trim();
  const title = 'title' in item ? item.title?.trim() : undefined;
  return title && title !== name ? `${name} - ${title}` : name;
}

function badgeOf(item: TransferDestinationItem): { readonly badge?: string; readonly badgeColor?: string } {
  if (item.id !== undefined) return {};
  const { cardType, depositType, color } = item;
  if (cardType) return { badge: (i18n.cardType as Texts)[cardType], badgeColor: Colors.cardType[cardType] };
  return { badge: (i18n.depositGroupTypes as Texts)[depositType ?? ''], badgeColor: color };
}

/** A payload with a kind; any other JSON is a text like others. */
function readPayload(text: string): ScannedDestination | undefined {
  const payload = StringUtils.decodeJsonString<Partial<ScannedDestination> | null>(text);
  return typeof payload === 'object' && payload && typeof payload.type === 'string' && payload.type
    ? (payload as ScannedDestination)
    : undefined;
}

/** The lists of transfer destinations, and the codes that name one. */
export const ViewUtils = {
  ...transferDestinations,

  renderSortListItem: (item: TransferDestinationItem): ReactNode => (
    <SortItemView
      title={nameOf(item)}
      subTitle={'nickname' in item ? item.nickname : undefined}
      value={item.value}
      image={logoOf(item)}
      {...badgeOf(item)}
    />
  ),

  decideToShowTransferDestination({ data }: { readonly data: string }): ScannedDestination | undefined {
    const { CARD, IBAN } = QRCODE_OBJECT_TYPE;
    const payload = readPayload(data);
    if (payload) {
      if (payload.type.toUpperCase() !== IBAN) return payload;
      return { type: IBAN, value: StringUtils.getIbanFromString(String(payload.value ?? '')) };
    }
    const pan = StringUtils.getCardFromString(data);
    if (pan) return { type: CARD, value: pan };
    const iban = StringUtils.getIbanFromString(data);
    return iban ? { type: IBAN, value: iban } : undefined;
  },
} as const;
