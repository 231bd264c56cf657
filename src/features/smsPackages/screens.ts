import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { smartKestro } = ScreensName;

export const smsPackageScreens: ScreenTable = {
  [smartKestro.smartKestroScreen]: async () => (await import('./SmartKestroScreen')).SmartKestroScreen,
  [smartKestro.smartKestroAgreements]: async () =>
    (await import('./SmartKestroAgreements')).SmartKestroAgreements,
  [smartKestro.smartKestroSelectNewPackage]: async () =>
    (await import('./SmartKestroSelectNewPackage')).SmartKestroSelectNewPackage,
  [smartKestro.smartKestroPackageDetailScreen]: async () =>
    (await import('./SmartKestroPackageDetailScreen')).SmartKestroPackageDetailScreen,
  [smartKestro.smartKestroPackageConfirmationScreen]: async () =>
    (await import('./SmartKestroPackageConfirmationScreen')).SmartKestroPackageConfirmationScreen,
};
