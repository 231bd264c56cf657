import { Camera, type CameraType, CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

export interface CodeScannerProps {
  readonly position?: CameraType;
  /** Called again and again with the same code while the camera still sees it. */
  readonly onCode: (text: string) => void;
  /**
   * Called when the app may not use the camera, or the phone has none. If `canAskAgain` is false, the customer can
   * allow it only in the phone's settings.
   */
  readonly onRefused: (canAskAgain: boolean) => void;
}

/** Fills its parent with the camera's picture, and reads QR codes and the barcodes of bills. */
export function CodeScanner({ position = 'back', onCode, onRefused }: CodeScannerProps) {
  const [isGranted, setGranted] = useState(false);
  const refuse = useEffectEvent(onRefused);
  useEffect(() => {
    let isGone = false;
    // Asks once, on mount: after a refusal the page closes, and the phone must not ask again meanwhile.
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
      // On Android `data` is a shortened text for people. iPhones have no `raw`.
      onBarcodeScanned={({ data, raw = data }) => onCode(raw)}
    />
  );
}
