export const otpNames = {
  zarvin: 'Zarvin OTP',
  nilab: 'Nilab OTP',
};
