export const otpScreenTitles = {
  zarvin: 'Zarvin OTP',
  nilab: 'Nilab OTP',
};
