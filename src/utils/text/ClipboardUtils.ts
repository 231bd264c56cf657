import { System } from '#/app/System';
import { readClipboard } from '#/platform/clipboard';
import { convertNumbersToEnglish } from './digits';
import { getCardFromString, getIbanFromString } from './identityNumbers';

export interface BillIds {
  readonly billId?: number;
  readonly payId?: number;
}

/** The text between the first and the second occurrence of a mark. */
const after = (text: string, mark: string): string => text.split(mark)[1] ?? '';

/** The first number in a text, without leading zeros; undefined if there is none or it is 0. */
const firstNumber = (text: string): number | undefined => Number(/\d+/.exec(text)?.[0]) || undefined;

/** Finds the bill ID and the payment ID in a copied text by the words that stand before them. */
export function getBillIds(copied: string): BillIds {
  const text = convertNumbersToEnglish(copied);
  const patterns = System.getInstance().mivoServerConfigs.billPatterns ?? [];
  const found = patterns.findLast(({ billId, payId }) => text.includes(billId) && text.includes(payId));
  return found
    ? { billId: firstNumber(after(text, found.billId)), payId: firstNumber(after(text, found.payId)) }
    : {};
}

/** Finds numbers that the customer has copied elsewhere, to save him typing them. */
export const ClipboardUtils = {
  getCardFromClipboard: async (): Promise<string | undefined> => getCardFromString(await readClipboard()),

  /** The 24 digits of the IBAN that the customer has copied. */
  getIbanFromClipboard: async (): Promise<string | undefined> => getIbanFromString(await readClipboard()),

  getBillInfoFromClipboard: async (): Promise<BillIds> => getBillIds(await readClipboard()),
} as const;
