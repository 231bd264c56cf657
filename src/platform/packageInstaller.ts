import { applicationId } from 'expo-application';
import { fileAddress, openFile, removeFile } from './files';
import { download } from './http';
import { buildConfig } from './buildConfig';
import { findNativeModule } from './nativeModule';

/**
 * Where a new version of the Android app is downloaded to, if the bank itself distributes the app. No other app can
 * write to this folder, so the package can't be replaced between the check and the installation.
 */
const PACKAGE = 'update/QuillaBank.apk';
const PACKAGE_TYPE = 'application/vnd.android.package-archive';

/**
 * Facts about a package with a valid signature: its application ID and the SHA-256 digests of its signers'
 * certificates.
 */
interface PackageFacts {
  readonly applicationId: string;
  readonly certificates: readonly string[];
}

/** Native module in `modules/bank-phone`, only on Android. Rejects if the file isn't a signed package. */
interface PackageModule {
  readPackage(address: string): Promise<PackageFacts>;
  readInstalledApp(): Promise<PackageFacts>;
}

const findPackageModule = () => findNativeModule<PackageModule>('PackageModule');

/** True only if the bank itself distributes the app. App stores install their updates themselves. */
export const canInstallPackages = (): boolean =>
  buildConfig.INSTALLS_UPDATES === 'true' && findPackageModule() !== null;

const signersOf = ({ certificates }: PackageFacts): string => [...certificates].sort().join();

/**
 * Whether the package is this app, signed by the same signers. If that can't be checked, the package is not installed.
 */
async function isUpdateOfThisApp(): Promise<boolean> {
  const packages = findPackageModule();
  if (!packages) return false;
  const [update, installed] = await Promise.all([
    packages.readPackage(await fileAddress(PACKAGE)),
    packages.readInstalledApp(),
  ]);
  return (
    update.applicationId === applicationId &&
    update.certificates.length > 0 &&
    signersOf(update) === signersOf(installed)
  );
}

export interface PackageDownload {
  readonly onProgress: (fraction: number) => void;
  /** Cancels the download, which then rejects. */
  readonly signal: AbortSignal;
}

export const downloadPackage = (url: string, options: PackageDownload): Promise<void> =>
  download({ url, headers: { 'Content-Type': PACKAGE_TYPE }, path: PACKAGE, ...options });

/**
 * Opens the downloaded package in the phone's installer. If the package can't be used, deletes it and returns the
 * reason.
 */
export async function installPackage(): Promise<'opened' | 'untrusted' | 'no installer'> {
  const isTrusted = await isUpdateOfThisApp().catch(() => false);
  if (!isTrusted) {
    await removeFile(PACKAGE);
    return 'untrusted';
  }
  try {
    await openFile(PACKAGE, PACKAGE_TYPE);
    return 'opened';
  } catch {
    await removeFile(PACKAGE);
    return 'no installer';
  }
}
