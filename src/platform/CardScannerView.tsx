import { requireNativeView } from 'expo';
import { useEffect } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { findNativeModule } from './nativeModule';

export interface CardScannerViewProps {
  /** Six-digit prefixes of the cards that may be read. */
  readonly banksIIN: readonly string[];
  readonly onCompleted: (cardNumber: string) => void;
  readonly onFailed: () => void;
}

interface ScannerEvents {
  onCardScanCompleted: (event: { pan: string }) => void;
  onCardScanFailed: () => void;
}

/** The bank's own module; its native part is not in this project, and without it every scan fails at once. */
const scanner = findNativeModule<{ closeCamera(): void }, ScannerEvents>('CardScannerModule');
const NativeScanner = scanner
  ? requireNativeView<ViewProps & { banksIIN: readonly string[] }>('CardScannerModule')
  : undefined;

/** A camera picture that fills its place until a card number has been read. */
export function CardScannerView({ banksIIN, onCompleted, onFailed }: CardScannerViewProps) {
  useEffect(() => {
    if (!scanner) {
      onFailed();
      return;
    }
    const completed = scanner.addListener('onCardScanCompleted', ({ pan }) => onCompleted(pan));
    const failed = scanner.addListener('onCardScanFailed', onFailed);
    return () => {
      completed.remove();
      failed.remove();
      scanner.closeCamera();
    };
  }, [onCompleted, onFailed]);
  return NativeScanner ? <NativeScanner style={StyleSheet.absoluteFill} banksIIN={banksIIN} /> : null;
}
