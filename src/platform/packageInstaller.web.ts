import type * as phone from './packageInstaller';

/** Browsers install no packages: a web page is always the newest version. */
export const downloadPackage: typeof phone.downloadPackage = async () => {
  throw new Error('A browser installs no packages.');
};

export const canInstallPackages: typeof phone.canInstallPackages = () => false;

export const installPackage: typeof phone.installPackage = async () => 'no installer';
