export const otpScreenTitles = {
  zarvin: 'Zarvin OTP',
};
