import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseComponent, Loader } from '#/kit/ui';
import { AppConstants, DigitalSigningUtils, GeneralUtils, VibrationUtil } from '#/kit/utils';
import { sessionRecovery } from '#/network/SessionRecovery';
import { originOf } from '#/platform/originOf';
import { openUrl } from '#/platform/openUrl';
import { WebPage, type WebPageHandle } from '#/platform/WebPage';
import { whenInFront } from '#/platform/whenInFront';
import { describeSigningError, SigningError } from '#/security/certificates/SigningError';
import { askToSign } from '#/security/consent/askToSign';
import { SignServiceNames } from '#/security/SignServiceNames';
import { SmsRelay } from '#/security/SmsRelay';
import { QRCodeManager } from '#/ui/fields/QRCodeManager';
import { offerFile, savePicture, sharePicture } from './pagePictures';
import { configuredOrigins } from './trustedOrigins';

interface WebViewComponentProps {
  /** What screen readers call the page. */
  readonly title: string;
  readonly uri: { readonly uri: string; readonly form?: Readonly<Record<string, string>> };
  /** No other screen lies over its own. */
  readonly isInFront: () => boolean;
  /** At each page, whether it may ask the app for something. */
  readonly onPage?: (isTrusted: boolean) => void;
  readonly onError: () => void;
}

const ACTIONS = AppConstants.WEB_VIEW_ACTIONS;
const serviceName = SignServiceNames.pandrelSignApi;
/** Under the finger, when the page gets what it has asked for. */
const TICK = 5;
/** After a no, in milliseconds: a page that asks again and again would never let the customer go. */
const TIME_TO_LEAVE = 2000;
/** In letters. To draw more would hold up the whole app; what is longer comes as a PDF. */
const LONGEST_TEXT = 100_000;
/** So long another app takes to come up, in milliseconds. */
const CHANGE_OF_APP = 1000;

/** Settles when the customer is back. Nobody has asked him whether he wants to go there. */
async function leadOut(address: string): Promise<false> {
  await openUrl(address);
  await new Promise((resolve) => setTimeout(resolve, CHANGE_OF_APP));
  await whenInFront();
  return false;
}

/** Pages send what they like. What is no text is as good as missing. */
function readMessage(text: string): (field: string) => string {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    // No message for the app.
  }
  const fields = new Map<string, unknown>(Object.entries(message ?? {}));
  return (field) => {
    const value = fields.get(field);
    return typeof value === 'string' ? value : '';
  };
}

/** Nothing when the phone can't tell, which the customer has been told. */
const findCertificates = (): Promise<'some' | 'none' | undefined> =>
  new Promise((resolve) => {
    void DigitalSigningUtils.checkDigitalSigningCertificate({
      serviceName,
      handleEnrollModal: false,
      onExist: () => resolve('some'),
      onNotExist: () => resolve('none'),
      onError: () => resolve(undefined),
    });
  });

/** A provider's page. It gets what it asks for as long as it is the provider's, the store's or a configured widget's. */
export class WebViewComponent extends BaseComponent<WebViewComponentProps> {
  private readonly page = createRef<WebPageHandle>();
  private readonly trusted = new Set([originOf(this.props.uri.uri) ?? [], configuredOrigins()].flat());
  private readonly messages = new SmsRelay((text) => this.answer(text.replace(/[\r\n]/g, ' '), 'OTP'));
  private hasLoaded = false;
  private isScanning = false;
  private isBusy = false;
  private restsUntil = 0;
  private savesFrom = 0;
  private readonly leaving = new AbortController();

  override componentWillUnmount(): void {
    this.leaving.abort();
    this.messages.stop();
  }

  private readonly answer = (...values: string[]): void => this.page.current?.send(values, [...this.trusted]);

  onBackPress = (): void => this.answer('', 'USER_BACK_PRESS');

  private readonly onLoad = (address?: string): void => {
    const origin = originOf(address ?? '');
    // Providers may keep their pages elsewhere than where the bank's list leads.
    if (origin && !this.hasLoaded) this.trusted.add(origin);
    this.hasLoaded = true;
    this.props.onPage?.(origin !== undefined && this.trusted.has(origin));
  };

  private readonly onWebViewMessage = (text: string, origin?: string): void => {
    if (origin === undefined || !this.trusted.has(origin)) return;
    // It would close or cover the login that keeps an expired session from strangers.
    if (sessionRecovery.isAskingForLogin()) return;
    if (this.isCovered()) return;
    const read = readMessage(text);
    const action = read('action');
    if (action === ACTIONS.OPEN_CAMERA) this.openCamera();
    if (action === ACTIONS.SIGN_DOCUMENT) {
      void this.signDocument(read('dataToSign'), read('dataType').toLowerCase() === 'pdf');
    }
    if (action === ACTIONS.CLOSE_WEB_VIEW) GeneralUtils.getCurrentScreen()?.navigationPop();
    if (action === ACTIONS.SHARE_RECEIPT) void this.open(() => sharePicture(read('base64')));
    if (action === ACTIONS.DOWNLOAD_RECEIPT) void this.savePicture(read('base64'));
    if (action === ACTIONS.START_OTP) void this.messages.start();
    if (action === ACTIONS.END_OTP) this.messages.stop();
  };

  /** The page is in front again. */
  onShow(): void {
    // He has closed the camera without a code.
    if (this.isScanning) this.rest();
  }

  private rest(): void {
    this.restsUntil = performance.now() + TIME_TO_LEAVE;
  }

  /** By a screen on which the customer does something else: the page has nothing to close or to open there. */
  private isCovered(): boolean {
    // The camera is still there when the page hears what it has read.
    return !this.props.isInFront() && !QRCodeManager.isOpen();
  }

  /** One thing at a time: the answers don't name their questions, so what the page wants meanwhile is dropped. */
  private mayOpen(): boolean {
    const isBusy = this.isBusy || (this.isScanning && QRCodeManager.isOpen());
    return !isBusy && !this.isCovered() && performance.now() >= this.restsUntil;
  }

  /** What the page needs no answer to. @param show tells whether the customer wanted it. */
  private async open(show: () => Promise<boolean>): Promise<void> {
    if (!this.mayOpen()) return;
    this.isBusy = true;
    try {
      if (!(await show())) this.rest();
    } catch {
      // Nothing was opened. What the page has done wrong is no news for the customer.
    } finally {
      this.isBusy = false;
    }
  }

  /** Android lets pages save without asking the customer, and one could fill his phone. */
  private async savePicture(base64: string): Promise<void> {
    if (performance.now() < this.savesFrom) return;
    this.savesFrom = performance.now() + TIME_TO_LEAVE;
    await this.open(() => savePicture(base64));
  }

  private openCamera(): void {
    if (!this.mayOpen()) return;
    this.isScanning = true;
    QRCodeManager.popQrScannerModal({ onBarCodeRead: this.onBarcodeRead });
  }

  private readonly onBarcodeRead = ({ data }: { readonly data: string }): void => {
    // The camera goes on reading while it leaves.
    if (!this.isScanning) return;
    this.isScanning = false;
    VibrationUtil.vibrate(TICK);
    QRCodeManager.close();
    this.answer(data);
  };

  private async signDocument(content: string, isPdf: boolean): Promise<void> {
    if (!this.mayOpen()) return;
    if (!isPdf && content.length > LONGEST_TEXT) {
      this.showError(i18n.digitalSigning.errors.signError);
      this.rest();
      return;
    }
    this.isBusy = true;
    const agree = () => askToSign({ asker: this.props.title, content, isPdf }, this.leaving.signal);
    let isSigned = false;
    try {
      const certificates = await findCertificates();
      if (certificates === 'some') isSigned = await this.sign(content, isPdf, agree);
      // Whoever wants to sign is offered one.
      else if (certificates === 'none' && (await agree())) {
        await DigitalSigningUtils.checkDigitalSigningCertificate({ serviceName });
      }
    } finally {
      // He is told of each failure as well.
      if (!isSigned) this.rest();
      this.isBusy = false;
    }
  }

  private async sign(content: string, isPdf: boolean, agree: () => Promise<boolean>): Promise<boolean> {
    const leaving = this.leaving.signal;
    try {
      const [signature] = isPdf
        ? await DigitalSigningUtils.signPdf({ serviceName, data: [content], agree })
        : [await DigitalSigningUtils.sign({ serviceName, rawData: content, agree, leaving })];
      if (!signature) throw new Error('The certificate has signed nothing.');
      VibrationUtil.vibrate(TICK);
      this.answer(signature);
      return true;
    } catch (error) {
      // `sign` tells its failures itself, `signPdf` leaves them to the page.
      const isUntold = isPdf && !(error instanceof SigningError && error.code === 'userCanceled');
      if (isUntold) this.showError(describeSigningError(error) ?? i18n.digitalSigning.errors.signError);
      return false;
    }
  }

  override render(): ReactNode {
    const { title, uri, onError } = this.props;
    return (
      <WebPage
        ref={this.page}
        title={title}
        source={uri}
        scripts
        onMessage={this.onWebViewMessage}
        onLoad={this.onLoad}
        onFile={(file) => void this.open(() => offerFile(title, file, this.leaving.signal))}
        onLink={(address) => void this.open(() => leadOut(address))}
        onError={onError}
        renderLoading={() => (
          <View style={styles.loading}>
            <Loader loading width={60} height={40} />
          </View>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
