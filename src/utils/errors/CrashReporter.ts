import { Platform } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Networking } from '#/network/Networking';
import { sessionCookie } from '#/network/services/request';
import { Services } from '#/network/Services';
import { exitApp, restartApp } from '#/platform/appLife';
import { buildConfig } from '#/platform/buildConfig';
import { reportNativeError, setErrorHandler } from '#/platform/errors';
import { fileAddress, listFiles, removeFile, writeFile } from '#/platform/files';
import { showSystemAlert } from '#/platform/systemAlert';
import { DateUtils } from '../dates/DateUtils';
import { asyncForEach } from '../GeneralUtils';

const FOLDER = 'crash';
/** After this many errors, the next one also asks for a restart. Any further errors are ignored. */
const MOST_ERRORS = 10;

type Crash = Pick<Error, 'name' | 'message' | 'stack'>;

const isCrash = (error: unknown): error is Crash => {
  const { name, message } = (error ?? {}) as Partial<Crash>;
  return Boolean(name || message);
};

const ignore = (): void => undefined;

/** Reports errors to the bank that nothing else has caught. Failures in here are ignored. */
export class CrashReporter {
  private static instance?: CrashReporter;
  private count = 0;
  private lastFileTime = 0;

  static getInstance(): CrashReporter {
    return (CrashReporter.instance ??= new CrashReporter());
  }

  init(): void {
    setErrorHandler((error) => this.jsExceptionHandler(error));
  }

  jsExceptionHandler(error: unknown): void {
    if (!isCrash(error)) return;
    if (this.count === MOST_ERRORS) this.askForRestart();
    if (this.count > MOST_ERRORS) return;
    this.count += 1;
    this.report(error).catch(ignore);
    System.getInstance().screenScope?.showWarning(i18n.crashReporter.message);
  }

  nativeExceptionHandler(description: string): Promise<void> {
    return this.report({ name: 'Error', message: '', stack: description });
  }

  /**
   * Sends the crash files on the device to the bank, in the background. A file that can't be sent stays for the next
   * time.
   */
  uploadFiles(): void {
    reportNativeError((description) => this.nativeExceptionHandler(description))
      .catch(ignore)
      .then(() => this.uploadSavedFiles())
      .catch(ignore);
  }

  getSavedCrashFiles(): Promise<string[]> {
    return listFiles(FOLDER);
  }

  /** Errors may come in the same millisecond, so the time in the file name is counted up to keep each name unique. */
  getCrashFileName(): string {
    this.lastFileTime = Math.max(Date.now(), this.lastFileTime + 1);
    return `crash.${this.lastFileTime}.txt`;
  }

  saveFile(path: string, text: string): Promise<void> {
    return writeFile(path, { text });
  }

  getErrorLogTemplate({ stack = '' }: Crash): string {
    const { deviceInfo, themeConfig } = System.getInstance();
    const time = DateUtils.toGregorianDate(DateUtils.now(), DateUtils.Formats.fullDate3);
    const { APP_VERSION_NAME, APP_TYPE } = buildConfig;
    const platform = Platform.OS === 'ios' ? 'ios' : 'android';
    return [
      `[FATAL_ERROR] [Crash Time: ${time}]`,
      `[Version: ${APP_VERSION_NAME}] [Platform: ${platform}] [AppType: ${APP_TYPE}] [Language: ${themeConfig.localeSetting.currentLocale}]`,
      `[Model: ${deviceInfo.model}] [OS version: ${deviceInfo.osVersion}] [Manufacturer: ${deviceInfo.manufacturer}]`,
      stack,
    ].join('\n');
  }

  /**
   * Reports an error to the bank, then saves a file with more details, which is uploaded later. If the report fails, no
   * file is saved.
   */
  private async report(error: Crash): Promise<void> {
    const { name: crashName, message: crashMessage, stack } = error;
    const body = { crashError: { name: crashName, message: crashMessage, stack }, crashName, crashMessage };
    await Networking.post('crashlytics/error', body, sessionCookie, 'never');
    await this.saveFile(`${FOLDER}/${this.getCrashFileName()}`, this.getErrorLogTemplate(error));
  }

  private async uploadSavedFiles(): Promise<void> {
    await asyncForEach(await this.getSavedCrashFiles(), async (name) => {
      const path = `${FOLDER}/${name}`;
      try {
        await Services.uploadCrashlyticsError(name, await fileAddress(path));
        await removeFile(path);
      } catch {
        // A crash file that couldn't be uploaded stays on the device for the next time.
      }
    });
  }

  private askForRestart(): void {
    const { title, messageForAlert, button } = i18n.crashReporter;
    showSystemAlert(title, messageForAlert, button, Platform.OS === 'ios' ? exitApp : restartApp);
  }
}
