import { BiometricsUtils } from '#/utils/BiometricsUtils';

export const hasBiometricLogin = (): Promise<boolean> =>
  BiometricsUtils.isBiometricActivate().catch(() => false);
