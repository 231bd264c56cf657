import { Camera, type CameraType, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

export interface CodeScannerProps {
  readonly position?: CameraType;
  /** May report the same code again and again while it stays in view. */
  readonly onCode: (text: string) => void;
  /** The camera may not be used, or there is none. Some day the phone no longer asks, and only its settings help. */
  readonly onRefused: (canAskAgain: boolean) => void;
}

/** A camera picture that fills its place and reads QR codes and the barcodes of bills. */
export function CodeScanner({ position = 'back', onCode, onRefused }: CodeScannerProps) {
  const [isGranted, setGranted] = useState(false);
  const refuse = useEffectEvent(onRefused);
  useEffect(() => {
    let isGone = false;
    // Once, whatever the answer: it would otherwise ask again while its page leaves.
    Camera.requestCameraPermissionsAsync().then(
      ({ granted, canAskAgain }) => {
        if (isGone) return;
        if (granted) setGranted(true);
        else refuse(canAskAgain);
      },
      () => isGone || refuse(true),
    );
    return () => {
      isGone = true;
    };
  }, []);
  if (!isGranted) return null;
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing={position}
      barcodeScannerSettings={{ barcodeTypes: ['qr', 'ean13', 'code128'] }}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  );
}
