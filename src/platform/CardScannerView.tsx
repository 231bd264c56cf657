import { useEffect, useRef } from 'react';
import {
  DeviceEventEmitter,
  Platform,
  requireNativeComponent,
  StyleSheet,
  type ViewProps,
} from 'react-native';
import { findNativeModule } from './nativeModule';

export interface CardScannerViewProps {
  /** Six-digit prefixes of the cards that may be read. */
  readonly banksIIN: readonly string[];
  readonly onCompleted: (cardNumber: string) => void;
  readonly onFailed: () => void;
}

/**
 * The module of the bank's supplier; its native part is not in this project. It tells the card number as text, by the
 * phone's own events.
 */
const scanner = findNativeModule<{ closeCamera(): void }>('CardScannerModule');

/** Only then is a customer offered to scan a card. */
export const canScanCards = scanner !== null;

const NativeScanner = scanner
  ? requireNativeComponent<ViewProps & { banksIIN: readonly string[] }>('CardScannerModule')
  : undefined;

/** A camera picture that fills its place until a card number has been read. */
export function CardScannerView({ banksIIN, onCompleted, onFailed }: CardScannerViewProps) {
  const latest = useRef({ onCompleted, onFailed });
  latest.current = { onCompleted, onFailed };
  // Once: its end closes the camera.
  useEffect(() => {
    if (!scanner) return undefined;
    const completed = DeviceEventEmitter.addListener('onCardScanCompleted', (cardNumber: string) =>
      latest.current.onCompleted(cardNumber),
    );
    const failed = DeviceEventEmitter.addListener('onCardScanFailed', () => latest.current.onFailed());
    return () => {
      completed.remove();
      failed.remove();
      // On Android it ends with its view.
      if (Platform.OS === 'ios') scanner.closeCamera();
    };
  }, []);
  return NativeScanner ? <NativeScanner style={StyleSheet.absoluteFill} banksIIN={banksIIN} /> : null;
}
