import { ScreensName } from '#/app/ScreensName';
import { GeneralUtils } from '#/utils/GeneralUtils';
import {
  closeCamera,
  CustomCameraModalComponent,
  isCameraOpen,
  type ScanResult,
} from './CustomCameraModalComponent';

interface CodeReader {
  /** "qr" shows a square window, anything else a wide one; both read the same codes. */
  readonly scannerType?: string;
  /** Hears of each code once, and of further ones until the owner closes the camera. */
  readonly onBarCodeRead: (result: ScanResult) => void;
}

/** The camera as a reader of codes. */
export const QRCodeManager = {
  popQrScannerModal({ scannerType = 'qr', onBarCodeRead }: CodeReader): void {
    GeneralUtils.getCurrentScreen()?.navigateTo({
      screenName: ScreensName.cameraScreen,
      isModal: true,
      passProps: {
        innerView: () => (
          <CustomCameraModalComponent barcodeType={scannerType} onBarCodeRead={onBarCodeRead} />
        ),
      },
    });
  },

  isOpen: isCameraOpen,
  close: closeCamera,
} as const;
