import { type CameraType, CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

export interface CodeScannerProps {
  readonly position?: CameraType;
  /** May report the same code again and again while it stays in view. */
  readonly onCode: (text: string) => void;
  /** The camera may not be used, or there is none. */
  readonly onRefused: () => void;
}

/** A camera picture that fills its place and reads QR codes and the barcodes of bills. */
export function CodeScanner({ position = 'back', onCode, onRefused }: CodeScannerProps) {
  const [permission, request] = useCameraPermissions();
  useEffect(() => {
    if (permission?.granted) return;
    if (permission && !permission.canAskAgain) onRefused();
    else if (permission) void request().then(({ granted }) => granted || onRefused());
  }, [permission, request, onRefused]);
  if (!permission?.granted) return null;
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing={position}
      barcodeScannerSettings={{ barcodeTypes: ['qr', 'ean13', 'code128'] }}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  );
}
