export const biometricType = {
  fingerPrint: 'Fingerprint',
  faceId: 'FaceID',
};
