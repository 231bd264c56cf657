import { createContext, type RefObject } from 'react';
import type { Animation } from '#/kit/ui';

export interface IntegratedReceiptState {
  readonly favouriteTransferLoading: boolean;
  readonly isFavouriteTransfer: boolean;
  readonly isFavouriteContact: boolean;
  readonly isFavouriteBill: boolean;
  readonly favouriteBillTitle?: string;
}

interface IntegratedReceiptRecord {
  readonly state: Partial<IntegratedReceiptState>;
  readonly setState: (change: Partial<IntegratedReceiptState>) => void;
  readonly showAllBills: () => void;
  /** The success mark; the receipt screen plays its animation whenever it comes into view. */
  readonly statusMark?: RefObject<Animation | null>;
}

const ignore = (): void => undefined;

/**
 * What the receipt screen shares with the components inside. A shared picture is drawn outside the screen and gets
 * these defaults.
 */
export const IntegratedReceiptContext = createContext<IntegratedReceiptRecord>({
  state: {},
  setState: ignore,
  showAllBills: ignore,
});
