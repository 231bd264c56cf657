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
  /** The screen plays it whenever it comes into view. */
  readonly statusMark?: RefObject<Animation | null>;
}

const ignore = (): void => undefined;

/** What the receipt screen shares with all that it shows. A receipt that is only a picture has the default. */
export const IntegratedReceiptContext = createContext<IntegratedReceiptRecord>({
  state: {},
  setState: ignore,
  showAllBills: ignore,
});
