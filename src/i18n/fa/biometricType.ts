import type { biometricType as english } from '../en/biometricType';

export const biometricType: typeof english = {
  fingerPrint: 'اثر انگشت',
  faceId: 'تشخیص چهره',
};
