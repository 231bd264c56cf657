export const tours = {
  otp: {
    text1: 'Get instant password',
    text2: 'No need for internet',
    text3: 'No need to install a new app',
  },
};
