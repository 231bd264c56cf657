import { useEffect } from 'react';
import type { CardScannerViewProps } from './CardScannerView';
import { getDemoDevice } from './demoDevice';

export type { CardScannerViewProps };

export const canScanCards = true;

const READING_TIME = 600;

/**
 * Reads the card number that is set in the demo device (`demoDevice.ts`), which stands in for a phone. Fails if none is
 * set, or one of another bank.
 */
export function CardScannerView({ banksIIN, onCompleted, onFailed }: CardScannerViewProps) {
  useEffect(() => {
    const timer = setTimeout(() => {
      const { scannedCard } = getDemoDevice().state;
      if (banksIIN.includes(scannedCard.slice(0, 6))) onCompleted(scannedCard);
      else onFailed();
    }, READING_TIME);
    return () => clearTimeout(timer);
  }, [banksIIN, onCompleted, onFailed]);
  return null;
}
