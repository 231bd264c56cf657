export const bankNote = {
  screenTitle: '  ',
  screenSubtitle: 'Bank notes',
  alertTitle: 'Bank Note',
  buttons: {
    readMore: 'Read more',
    close: 'Close',
  },
};
