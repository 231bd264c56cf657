export const intros = {
  otp: {
    title1: 'Instant password',
    title2: 'Without internet',
    title3: 'Safe',
    description1: 'Perform your banking operations without waiting for SMS',
    description2: 'Get your passwords wherever you are, also without internet',
    description3: 'Your passwords are made on your own phone and shown only to you',
  },
};
