import { api, command } from '../ApiManager';
import type { ApiEntry } from '../apiEntry';
import { ApiMapping } from '../ApiMapping';
import type { ServerResponse } from '../ServerResponse';
import type { Fields } from '../fields';

const { card } = ApiMapping;

export interface ChargedCard {
  readonly doneCompletely?: boolean;
  readonly errorCode?: string;
  readonly amount?: number;
  readonly pan?: string;
}

interface ChargeLimits {
  readonly minCardChargeAmountLimit?: { readonly amount?: number };
  readonly maxCardChargeAmountLimit?: { readonly amount?: number };
}

interface Constraints {
  readonly constraints?: readonly string[];
}

export type FirstPinService = 'SET_CARD_FIRST_PIN' | 'CHANGE_CARD_FIRST_PIN' | 'UNBLOCK_CARD';

interface FirstPinRequest {
  readonly serviceType: FirstPinService;
}

const FIRST_PIN: Readonly<Record<FirstPinService, { readonly preview: ApiEntry; readonly pin: ApiEntry }>> = {
  SET_CARD_FIRST_PIN: { preview: card.setCardFirstPinPreview, pin: card.setCardFirstPin },
  CHANGE_CARD_FIRST_PIN: { preview: card.changeCardFirstPinPreview, pin: card.changeCardFirstPin },
  UNBLOCK_CARD: { preview: card.unblockCardPreview, pin: card.unblockCard },
};

export const CardApi = {
  list: api<{ cards: unknown[] }>(card.list).empty(),
  chargeCard: command<ChargedCard[]>('pays', card.chargeCard).record<
    Fields<'depositNumber' | 'chargeCards'>
  >(),
  reportCardRequestList: api<{ cardsRequestReport: unknown[] }>(card.reportCardRequestList).record(),
  registerDebitCard: command('binds', card.registerDebitCard).record<
    Fields<'address' | 'postalCode' | 'depositNumber' | 'constraints?'>
  >(),
  registerCardReplicationRequest: command('binds', card.registerCardReplicationRequest).record<
    Fields<'address' | 'postalCode' | 'previousPan' | 'samePan' | 'constraints?'>
  >(),

  /** The caller's record stays as it is, so that he can send it again. */
  cardFirstPinPreview: ({ serviceType }: FirstPinRequest): Promise<ServerResponse<Constraints>> =>
    api(FIRST_PIN[serviceType].preview).send({}),
  cardFirstPin: ({
    serviceType,
    ...request
  }: FirstPinRequest & Fields<'cvv2' | 'pan' | 'expDate?' | 'pin' | 'constraints?'>) =>
    api(FIRST_PIN[serviceType].pin).send(request),
  setCardFirstPinPreview: api<Constraints>(card.setCardFirstPinPreview).empty(),
  changeCardFirstPinPreview: api<Constraints>(card.changeCardFirstPinPreview).empty(),
  unblockCardPreview: api<Constraints>(card.unblockCardPreview).empty(),
  setCardFirstPin: api(card.setCardFirstPin).record(),
  changeCardFirstPin: api(card.changeCardFirstPin).record(),
  unblockCard: api(card.unblockCard).record(),

  registerDebitCardPreview: api<Constraints>(card.registerDebitCardPreview).empty(),
  registerCardReplicationRequestPreview: api<Constraints>(card.registerCardReplicationPreview).empty(),
  getChargeCardAmountLimit: api<{ chargeCardAmountLimitDetailList: readonly ChargeLimits[] }>(
    card.getChargeCardAmountLimit,
  ).record<Fields<'cardPanList'>>(),
  getMultiPurposeCards: api(card.getMultiPurposeCards).record(),
  getCardAccountsDetail: api<{ cards: unknown[] }>(card.getCardAccountsDetail).record<
    Fields<'pan' | 'length'>
  >(),
  getChangeSecondPinConstraints: api<Constraints>(card.getChangeSecondPinConstraints).empty(),
};
