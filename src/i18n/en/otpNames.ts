export const otpNames = {
  zarvin: 'Zarvin OTP',
};
